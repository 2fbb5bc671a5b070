/*
 * Subtracts garrison sizes, so 3 warriors against 8 gives -5 and the first building ranks ahead.
 */
namespace Hexhold.Units;

/// <summary>Buildings with smaller garrisons come first.</summary>
public sealed class BuildingWarriorsComparer : CombatUnitComparer<BuildingPresenterProxy>
{
    protected override int CompareHook(BuildingPresenterProxy x, BuildingPresenterProxy y) =>
        x.warriorsAmount.Value - y.warriorsAmount.Value;
}
