/*
 * Collects the units around a point that pass a filter, and reuses the result within a frame. A
 * caller first binds a position and sets a filter, in chainable calls; reading targets then runs
 * Search if the frame or a setting has changed. Search settles the position and the masks, has the
 * battle's grid look up units by them, and passes what was found through Accepts into one reused
 * list. Without both a position and a filter the search throws.
 */
namespace Hexhold.Units;

/// <summary>A unit's search for targets around a point, made at most once a frame.</summary>
public sealed class TargetIndentifier<T>(float searchRadius, int capacity = TargetIndentifier<T>.DEFAULT_CAPACITY)
    : AbstractTargetIdentifier(typeof(T), searchRadius, capacity)
    where T : class
{
    public const int DEFAULT_CAPACITY = 32;

    private readonly List<T> _filteredTargets = new(capacity);
    private int _lastFrame = -1;
    /// <summary>
    /// Raised by each bind and filter call, so that a change in mid-frame is not answered with the
    /// list found under the old settings.
    /// </summary>
    private bool _isSettingsChanged;
    private FilterType _useFilter;
    private TargetFilterFunc<T>? _filterFunc;
    private TargetFilterBase? _targetFilter;
    private PositionType _usePosition;
    private SceneObject? _ownerTransform;
    /// <summary>
    /// Has two uses: the unit to follow under OwnerToken, and the unit on whose behalf a
    /// TargetFilter judges. Binding the position to another token therefore changes both.
    /// </summary>
    private CombatUnitToken? _ownerToken;

    private enum FilterType
    {
        NotInitialized,
        MaskOnly,
        FilterFunc,
        TargetFilter,
    }

    private enum PositionType
    {
        NotInitialized,
        Fixed,
        OwnerTransform,
        OwnerToken,
    }

    /// <summary>This frame's targets. The list is reused: do not keep it.</summary>
    public List<T> targets
    {
        get
        {
            if (_lastFrame != Time.Frame || _isSettingsChanged)
                Search();
            return _filteredTargets;
        }
    }

    public TargetIndentifier<T> BindPositionTo(Vector2 fixedPosition)
    {
        // Kept as the position itself, since Search has no other source for a fixed point; under
        // the other bindings it is overwritten at each search.
        position_READONLY = fixedPosition;
        return UsePosition(PositionType.Fixed);
    }

    public TargetIndentifier<T> BindPositionTo(SceneObject ownerTransform)
    {
        _ownerTransform = ownerTransform;
        return UsePosition(PositionType.OwnerTransform);
    }

    public TargetIndentifier<T> BindPositionTo(CombatUnitToken ownerToken)
    {
        _ownerToken = ownerToken;
        return UsePosition(PositionType.OwnerToken);
    }

    public TargetIndentifier<T> SetTargetFilter(PlayerMask searchPlayerMask, CombatUnitMask searchCombatUnitMask)
    {
        this.searchPlayerMask = searchPlayerMask;
        this.searchCombatUnitMask = searchCombatUnitMask;
        return UseFilter(FilterType.MaskOnly);
    }

    public TargetIndentifier<T> SetTargetFilter(
        TargetFilterFunc<T> filterFunc,
        PlayerMask searchPlayerMask,
        CombatUnitMask searchCombatUnitMask
    )
    {
        _filterFunc = filterFunc;
        // The mask overload selects MaskOnly, so FilterFunc has to be selected after it, or the
        // function would never be asked.
        return SetTargetFilter(searchPlayerMask, searchCombatUnitMask).UseFilter(FilterType.FilterFunc);
    }

    /// <summary>Filters as the owner would; an identifier without a position yet follows that owner.</summary>
    public TargetIndentifier<T> SetTargetFilter(TargetFilterBase targetFilter, CombatUnitToken? ownerToken = null)
    {
        _targetFilter = targetFilter;
        UseFilter(FilterType.TargetFilter);
        if (ownerToken is null)
            return this;

        // With a fixed point or a scene object already bound, that position stays and the owner
        // only serves the filter.
        if (_usePosition == PositionType.NotInitialized)
            return BindPositionTo(ownerToken);
        // Following one unit while filtering for another is refused; giving the same owner again
        // is allowed.
        if (_usePosition == PositionType.OwnerToken && _ownerToken != ownerToken)
            throw new InvalidOperationException("Owner token is already set");
        _ownerToken = ownerToken;
        return this;
    }

    /// <summary>A development aid: joins the centre of the last search to all that it found.</summary>
    public void DrawGizmo()
    {
        // The dice are put back: looking at a battle must not change it.
        var dice = Rng.State;
        var color = new Color(Rng.Value, Rng.Value, Rng.Value);
        Rng.State = dice;
        foreach (var token in foundUnitTokens)
            DebugLine.Draw(position_READONLY.ToVector3(), token.position.ToVector3(), color);
    }

    private TargetIndentifier<T> UsePosition(PositionType type)
    {
        _usePosition = type;
        _isSettingsChanged = true;
        return this;
    }

    private TargetIndentifier<T> UseFilter(FilterType type)
    {
        _useFilter = type;
        _isSettingsChanged = true;
        return this;
    }

    private void Search()
    {
        _isSettingsChanged = false;
        _lastFrame = Time.Frame;
        _filteredTargets.Clear();
        position_READONLY = _usePosition switch
        {
            PositionType.Fixed => position_READONLY,
            PositionType.OwnerToken => _ownerToken!.position,
            PositionType.OwnerTransform => _ownerTransform!.Position.XY,
            _ => throw new InvalidOperationException("Position binding not set"),
        };
        // Before the grid lookup, which is handed this object and its settings.
        UpdateMasks();

        BattleManager.units.FindTargetsUsingGrid(this, foundUnitTokens);
        foreach (var token in foundUnitTokens)
        {
            // T has to fit whichever of the two searchBuffable picks, or the cast throws.
            var target = searchBuffable ? (T)token.buffable_READONLY! : (T)token.presenter;
            if (Accepts(target, token))
                _filteredTargets.Add(target);
        }
    }

    private void UpdateMasks()
    {
        if (_useFilter == FilterType.NotInitialized)
            throw new InvalidOperationException("Filter not set");
        // The other filter types keep the masks that were given to SetTargetFilter.
        if (_useFilter != FilterType.TargetFilter)
            return;
        if (_ownerToken is null)
            throw new InvalidOperationException("Set owner token before using TargetFilter");

        // Asked anew at each search, so a change of the owner's player shows in the next result.
        searchPlayerMask = _targetFilter!.GetTargetPlayerMask(_ownerToken.player_READONLY);
        searchCombatUnitMask = _targetFilter.GetTargetCombatUnitMask();
    }

    /// <summary>
    /// The masks have done their part in the grid lookup, so MaskOnly accepts whatever comes back.
    /// A TargetFilter compares presenters even when the listed target is the unit's buffable.
    /// </summary>
    private bool Accepts(T target, CombatUnitToken token) =>
        _useFilter switch
        {
            FilterType.FilterFunc => _filterFunc!(target),
            FilterType.TargetFilter => _targetFilter!.CanUseTarget(_ownerToken!.presenter, token.presenter),
            _ => true,
        };
}
