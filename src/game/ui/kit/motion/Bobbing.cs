namespace Hexhold.UI;

/// <summary>Lets a pointer hop up and down on the spot.</summary>
public sealed class Bobbing : Component
{
    private const float Height = 22;
    private const float HopsPerSecond = 1.4f;

    private Vector2 _rest;

    protected override void OnCreate() => _rest = Rect.AnchoredPosition;

    protected override void Update() =>
        Rect.AnchoredPosition =
            _rest + Vector2.UnitY * Height * MathF.Abs(MathF.Sin(Time.Unscaled * HopsPerSecond * MathF.PI));
}
