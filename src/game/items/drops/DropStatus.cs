namespace Hexhold.Items;

/// <summary>The stages of a flight.</summary>
public enum DropStatus
{
    None,
    Prepare,
    Move,
    MoveEnd,
    Complete,
}
