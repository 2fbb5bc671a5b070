/*
 * Pairs two squads with their squared distance, so that a set or a dictionary treats A with B and
 * B with A as one entry.
 */
namespace Hexhold.BattleAI;

/// <summary>Two squads that stand close together, in either order.</summary>
public readonly record struct SquadSelection(SquadPresenter firstSquad, SquadPresenter secondSquad, float sqrDistance)
{
    /// <summary>
    /// The distance takes no part, so a pair measured again still equals its earlier self.
    /// </summary>
    public bool Equals(SquadSelection other) =>
        (firstSquad == other.firstSquad && secondSquad == other.secondSquad)
        || (firstSquad == other.secondSquad && secondSquad == other.firstSquad);

    /// <summary>
    /// XOR ignores order, as Equals requires: ids 5 and 9 give 12 either way round.
    /// </summary>
    public override int GetHashCode() => firstSquad.Id ^ secondSquad.Id;
}
