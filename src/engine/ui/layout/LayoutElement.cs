namespace Hexhold.Engine;

/// <summary>Tells a layout group what an element wants. Negative values say nothing.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>Leaves the element where it was put.</summary>
    public bool Ignore { get; set; }

    public float PreferredWidth { get; set; } = -1;

    public float PreferredHeight { get; set; } = -1;

    /// <summary>The element's share of the spare width.</summary>
    public float FlexibleWidth { get; set; } = -1;

    /// <summary>The element's share of the spare height.</summary>
    public float FlexibleHeight { get; set; } = -1;
}
