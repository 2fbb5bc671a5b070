namespace Hexhold.Bosses;

/// <summary>Accepts whatever its pre-filter accepts.</summary>
public sealed class SummonerTargetFilter : TargetFilterBase
{
    public override bool CanUse(ICombatUnitPresenter attacker, ICombatUnitPresenter target) => true;
}
