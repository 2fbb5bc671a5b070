/*
 * Keeps a dictionary from each target to the area that marks it. AddHighLight makes an area from
 * the template chosen by key and lets the subclass place it, while RemoveHighLight and Clear
 * forget areas and have them fade away. Disabling the component clears it too.
 */
namespace Hexhold.Bosses;

/// <summary>Marks targets on the field, one mark a target.</summary>
public abstract class Highlighter<TTarget> : Component
    where TTarget : notnull
{
    internal StringToAbilitySelectionAreaDictionary _templates = new();

    private readonly Dictionary<TTarget, AbilitySelectionArea> _selectedPositions = [];

    public int Count => _selectedPositions.Count;

    /// <summary>
    /// Built on first use and then kept, so templates must be in place before the first mark; later
    /// changes to them are not picked up.
    /// </summary>
    private Dictionary<string, SimpleSceneObjectFactory<AbilitySelectionArea>> _factories =>
        field ??= _templates.dictionary.ToDictionary(
            entry => entry.Key,
            entry => new SimpleSceneObjectFactory<AbilitySelectionArea>(entry.Value)
        );

    public void AddHighLight(TTarget target, string selectionAreaKey)
    {
        // A target marked again loses its old area at once, without the fade, so that two never
        // overlap. This comes before the key is checked, so an unknown key throws and leaves the
        // target unmarked.
        if (_selectedPositions.Remove(target, out var previous))
            previous.DestroyArea();
        if (!_factories.TryGetValue(selectionAreaKey, out var factory))
            throw new KeyNotFoundException("Can't find factory with key: " + selectionAreaKey);
        var area = AbilitySelectionArea.Create(factory);
        area.FadeOut();
        SetSelectionAreaPosition(area, target);
        _selectedPositions[target] = area;
    }

    /// <summary>
    /// The key plays no part in the removal, since a target has one mark at most. A target without
    /// a mark is ignored.
    /// </summary>
    public void RemoveHighLight(TTarget target, string? selectionAreaKey = null)
    {
        if (_selectedPositions.Remove(target, out var area))
            Dismiss(area);
    }

    public void Clear()
    {
        foreach (var area in _selectedPositions.Values)
            Dismiss(area);
        _selectedPositions.Clear();
    }

    protected abstract void SetSelectionAreaPosition(AbilitySelectionArea area, TTarget target);

    // A character that leaves the field takes its marks along.
    protected override void OnDisable() => Clear();

    private static void Dismiss(AbilitySelectionArea area)
    {
        // An area may already be destroyed or inactive by now, for instance when the scene is torn
        // down, and is then left alone.
        if (area.IsAlive() && area.Object.IsActive)
            area.fadeAndDestroyAction?.Invoke();
    }
}
