namespace Hexhold.Items;

/// <summary>The moments of a drop's animation.</summary>
public enum DropPlayableState
{
    Start,
    Time1,
    Time2,
    Time3,
    End,
}
