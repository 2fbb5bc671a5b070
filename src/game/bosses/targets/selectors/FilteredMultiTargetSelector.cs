/*
 * Asks the source selector afresh on each call and keeps, in the source's order, the targets that
 * the filter and its pre-filters accept.
 */
namespace Hexhold.Bosses;

/// <summary>Another selector's targets, narrowed by a filter.</summary>
public sealed class FilteredMultiTargetSelector : MultiTargetSelector
{
    internal MultiTargetSelector _multiTargetSelector = null!;
    internal CombatUnitPresenter _attacker = null!;
    internal TargetFilterBase _targetFilter = null!;

    /// <summary>
    /// Cleared and refilled by each GetTargets call, HasTargets included, so a returned list holds
    /// only until the next one.
    /// </summary>
    private readonly List<ICombatUnitPresenter> _targets = [];

    public override IReadOnlyList<ICombatUnitPresenter> GetTargets()
    {
        _targets.Clear();
        var candidates = _multiTargetSelector.GetTargets();
        for (var i = 0; i < candidates.Count; i++)
            if (_targetFilter.CanUseTarget(_attacker, candidates[i]))
                _targets.Add(candidates[i]);
        return _targets;
    }
}
