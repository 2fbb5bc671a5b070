namespace Hexhold.Workbench;

/// <summary>One action of a player. A death during the act may lose it as a whole; a later one must not.</summary>
/// <param name="Aftermath">What the player does once the action is safe, such as closing its popup.</param>
internal sealed record Deed(string Name, Action Act, Action? Aftermath = null)
{
    /// <summary>The deed before it has earned it, so after any death it is done by <see cref="Sitting.CatchUp"/>.</summary>
    public bool IsOwed { get; init; }

    /// <summary>It does in many saves what no player could, so no kill aims at it.</summary>
    public bool IsShortcut { get; init; }

    /// <summary>For a rating fight, once it is fought: the score that a death during it leaves.</summary>
    public Func<int>? ForfeitScore { get; init; }
}
