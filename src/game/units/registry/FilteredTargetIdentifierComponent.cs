namespace Hexhold.Units;

/// <summary>A target search around its own object that filters on behalf of a unit.</summary>
public abstract class FilteredTargetIdentifierComponent<T> : TargetIdentifierComponent<T>
    where T : class
{
    internal CombatUnitPresenter _attacker = null!;
    internal TargetFilterBase _targetFilter = null!;

    protected override void OnEnable() =>
        instance.BindPositionTo(Object).SetTargetFilter(_targetFilter, _attacker.token);
}
