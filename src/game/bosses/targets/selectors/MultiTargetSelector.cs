namespace Hexhold.Bosses;

/// <summary>Offers all of a character's possible targets.</summary>
public abstract class MultiTargetSelector : TargetSelector
{
    public abstract IReadOnlyList<ICombatUnitPresenter> GetTargets();

    public override bool HasTargets() => GetTargets().Count > 0;
}
