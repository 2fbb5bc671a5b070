namespace Hexhold.Engine;

/// <summary>The side from which a filled image grows.</summary>
public enum FillOrigin
{
    /// <summary>Left, bottom or top, for a horizontal, vertical or radial fill.</summary>
    Default,
    Left,
    Right,
    Bottom,
    Top,
}
