namespace Hexhold.Units;

/// <summary>Changes how often a hero strikes.</summary>
public sealed class HeroAttackSpeedBuffAdapter : BuffAdapter<HeroModel>
{
    public override BuffType buffType => BuffType.AttackSpeed;

    protected override void Change(HeroModel model, float share) => model.attackPace.Add(share);
}
