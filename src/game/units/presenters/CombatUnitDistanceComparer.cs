/*
 * Compares squared distances, which rank as the plain ones do; distanceTarget must be set first.
 */
namespace Hexhold.Units;

/// <summary>Units nearer to <see cref="distanceTarget"/> come first.</summary>
public sealed class CombatUnitDistanceComparer : CombatUnitComparer<ICombatUnitPresenter>
{
    public CombatUnitPresenter distanceTarget = null!;

    /// <summary>
    /// Sign keeps fractions: 0.25 less 0.5 gives -1, where a cast to int would give 0.
    /// </summary>
    protected override int CompareHook(ICombatUnitPresenter x, ICombatUnitPresenter y) =>
        Math.Sign(SquaredDistance(x) - SquaredDistance(y));

    private float SquaredDistance(ICombatUnitPresenter unit) =>
        Vector3.DistanceSquared(unit.transform.Position, distanceTarget.Position);
}
