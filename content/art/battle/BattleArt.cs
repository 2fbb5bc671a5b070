namespace Hexhold.Art;

/// <summary>The scale of the battlefield: 24 drawing units and 36 pixels to a world unit.</summary>
internal static class BattleArt
{
    public const double UnitsPerWorldUnit = 24;
    public const double Scale = 1.5;
    public const double PixelsPerUnit = UnitsPerWorldUnit * Scale;

    public static SpriteArt BattleSprite(string name, Frame frame, Func<Drawing> draw, double sharpness = 1) =>
        new($"battle/{name}", frame, draw, Scale * sharpness) { PixelsPerUnit = PixelsPerUnit * sharpness };
}
