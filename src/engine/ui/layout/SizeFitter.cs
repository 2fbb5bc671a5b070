namespace Hexhold.Engine;

/// <summary>Sizes its rectangle to what its label or layout group prefers.</summary>
public sealed class SizeFitter : Component
{
    public bool Horizontal { get; set; }

    public bool Vertical { get; set; }

    internal bool Fits(int axis) => Enabled && (axis == Layout.X ? Horizontal : Vertical);
}
