/*
 * Carries what a registry search reads: a centre that subclasses set, a radius, masks, a limit,
 * and a list that can take the results. A mask left at zero matches no token.
 */
namespace Hexhold.Units;

/// <summary>The terms of one search of the registry.</summary>
public abstract class AbstractTargetIdentifier
{
    private int _searchLimit;

    protected AbstractTargetIdentifier(Type targetType, float searchRadius, int capacity)
    {
        // Just two target types are accepted; IBuffable narrows the search to tokens that hold a
        // buffable.
        searchBuffable = targetType == typeof(IBuffable);
        if (!searchBuffable && targetType != typeof(ICombatUnitPresenter))
            throw new NotSupportedException("Type not supported: " + targetType);

        this.searchRadius = searchRadius;
        this.capacity = capacity;
        foundUnitTokens = new(capacity);
    }

    public Vector2 position_READONLY { get; protected set; }
    public float searchRadius { get; set; }
    public PlayerMask searchPlayerMask { get; set; }
    public CombatUnitMask searchCombatUnitMask { get; set; }
    public bool searchBuffable { get; }
    public int capacity { get; }
    public List<CombatUnitToken> foundUnitTokens { get; }

    /// <summary>The search stops at this many tokens; below 1 means the capacity.</summary>
    public int searchLimit
    {
        get => _searchLimit >= 1 ? _searchLimit : capacity;
        // With capacity 10, setting 25 stores 10, 3 stays 3, and 0 or less reads back as 10.
        set => _searchLimit = Math.Min(capacity, value);
    }
}
