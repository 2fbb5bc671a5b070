namespace Hexhold.BattleCore;

/// <summary>Requests share a search and its result only when both their ends match.</summary>
public readonly record struct PathKey(Vector2 From, Vector2 To)
{
    public override string ToString() => $"#{GetHashCode()}: {From}-->{To}";
}
