namespace Hexhold.Units;

/// <summary>Changes how often a squad strikes.</summary>
public sealed class SquadAttackSpeedBuffAdapter : BuffAdapter<SquadModel>
{
    public override BuffType buffType => BuffType.AttackSpeed;

    protected override void Change(SquadModel model, float share) => model.attackPace.Add(share);
}
