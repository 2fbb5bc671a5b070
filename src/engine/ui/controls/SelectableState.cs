namespace Hexhold.Engine;

/// <summary>What a control should look like.</summary>
public enum SelectableState
{
    Normal,
    Hovered,
    Pressed,
    Disabled,
}
