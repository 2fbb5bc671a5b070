namespace Hexhold.Bosses;

/// <summary>Whether a mark is put on a target or taken off.</summary>
public enum HighlightAction
{
    Add,
    Remove,
}
