/*
 * Passes the signed share from BuffAdapter on to the building model's attackPace, for AttackSpeed
 * buffs.
 */
namespace Hexhold.Units;

/// <summary>Changes how often a building shoots.</summary>
public sealed class BuildingAttackSpeedBuffAdapter : BuffAdapter<BuildingModel>
{
    public override BuffType buffType => BuffType.AttackSpeed;

    protected override void Change(BuildingModel model, float share) => model.attackPace.Add(share);
}
