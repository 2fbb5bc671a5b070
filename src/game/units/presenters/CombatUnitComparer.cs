namespace Hexhold.Units;

/// <summary>Ranks units, for attackers that pick the best of several targets.</summary>
public abstract class CombatUnitComparer : CompareAdapter<ICombatUnitPresenter>;

/// <summary>Ranks units of one type; with a chained comparer a unit comes first only when both say so.</summary>
public abstract class CombatUnitComparer<T> : CombatUnitComparer
    where T : class, ICombatUnitPresenter
{
    internal CombatUnitComparer? _anotherComparer;

    public override int Compare(ICombatUnitPresenter? x, ICombatUnitPresenter? y)
    {
        if (x is not T first || y is not T second)
            throw new ArgumentException($"Invalid arguments: {x} or {y}");

        var verdict = CompareHook(first, second);
        return _anotherComparer is null ? verdict : (verdict & _anotherComparer.Compare(x, y)) | 1;
    }

    protected abstract int CompareHook(T x, T y);
}
