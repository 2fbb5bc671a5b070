namespace Hexhold.Bosses;

/// <summary>The units round the attacker that pass a filter.</summary>
public sealed class AreaMultiTargetSelector : MultiTargetSelector
{
    internal CombatUnitIdentifier _targetIdentifier = null!;
    internal CombatUnitPresenter _attacker = null!;
    internal TargetFilterBase _targetFilter = null!;

    // Bound on first use: the tree may ask in the very frame in which its character appears.
    private TargetIndentifier<ICombatUnitPresenter> Search =>
        field ??= _targetIdentifier.instance.BindPositionTo(_attacker.token).SetTargetFilter(_targetFilter);

    public override IReadOnlyList<ICombatUnitPresenter> GetTargets() => Search.targets;
}
