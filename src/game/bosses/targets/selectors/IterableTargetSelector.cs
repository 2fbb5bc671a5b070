/*
 * Remembers one current target and a list of those already used. GetTarget keeps returning the
 * current one; MoveNext puts it on the used list and picks another, until ResetTarget forgets
 * both. Subclasses supply the preference through FindTarget, usually by way of Choose.
 */
namespace Hexhold.Bosses;

/// <summary>Works through another selector's targets, best first, and keeps to each until told to move on.</summary>
public abstract class IterableTargetSelector : SingleTargetSelector
{
    public MultiTargetSelector multiTargetSelector = null!;

    private readonly List<ICombatUnitPresenter> _usedTargets = new(10);
    private ICombatUnitPresenter? _currentTarget;

    public override bool HasTargets() => multiTargetSelector.HasTargets();

    /// <summary>
    /// The Where is lazy, so a FindTarget that calls ResetTarget before enumerating sees the used
    /// units again. A null result is not kept: the next call searches anew.
    /// </summary>
    public override ICombatUnitPresenter? GetTarget() =>
        _currentTarget ??= FindTarget(multiTargetSelector.GetTargets().Where(unit => !_usedTargets.Contains(unit)));

    /// <summary>
    /// Returns null once every candidate is used, though HasTargets, which asks only the source,
    /// may still be true.
    /// </summary>
    public ICombatUnitPresenter? MoveNext()
    {
        if (_currentTarget != null)
            _usedTargets.Add(_currentTarget);
        _currentTarget = null;
        return GetTarget();
    }

    public void ResetTarget()
    {
        _currentTarget = null;
        _usedTargets.Clear();
    }

    protected abstract ICombatUnitPresenter? FindTarget(IEnumerable<ICombatUnitPresenter> candidates);

    /// <summary>The first candidate, or the last one that has replaced the choice before it.</summary>
    protected static T? Choose<T>(IEnumerable<T> candidates, Func<T, T, bool> isReplacedBy)
        where T : class =>
        candidates.Aggregate(
            (T?)null,
            (chosen, later) => chosen == null || isReplacedBy(chosen, later) ? later : chosen
        );

    protected static int Warriors(SquadPresenter squad) => squad.concreteModel?.warriorsCount.Value ?? 0;

    protected static bool IsNearer(Component unit, Component other, Component to) =>
        Vector3.DistanceSquared(unit.Position, to.Position) < Vector3.DistanceSquared(other.Position, to.Position);
}
