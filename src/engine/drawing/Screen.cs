namespace Hexhold.Engine;

/// <summary>The one virtual screen. Its points are counted from the bottom-left corner, y up.</summary>
public static class Screen
{
    public const int Width = 1920;
    public const int Height = 1080;

    public static Vector2 Size => new(Width, Height);

    public static Rect Rect => new(0, 0, Width, Height);

    /// <summary>Draws things whose world coordinates are screen points.</summary>
    internal static Matrix4x4 Projection { get; } = Camera.FlatProjection(Size / 2, Height / 2f);
}
