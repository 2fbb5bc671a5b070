/*
 * Tints the squad through its presenter's squadUnit; the base class slows it and counts freezes.
 */
namespace Hexhold.Units;

/// <summary>Freezes a squad.</summary>
public sealed class SquadFreezeBuffAdapter : FreezeBuffAdapter<SquadMoveSpeedBuffAdapter, SquadAttackSpeedBuffAdapter>
{
    protected override void SetTint(bool isFrozen) =>
        Object.Require<SquadPresenter>().squadUnit.ApplyFx(MaterialFXTypes.Freeze, isFrozen);
}
