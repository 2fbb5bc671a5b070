namespace Hexhold.Bosses;

/// <summary>Ranks the nearer unit greater, which makes a target processor pick the nearest.</summary>
public sealed class NearestUnitComparer : CombatUnitComparer<ICombatUnitPresenter>
{
    protected override int CompareHook(ICombatUnitPresenter x, ICombatUnitPresenter y) =>
        SquaredDistance(y).CompareTo(SquaredDistance(x));

    private float SquaredDistance(ICombatUnitPresenter unit) =>
        Vector2.DistanceSquared(unit.token.position, Position.XY);
}
