/*
 * Puts a list of renderers on a configured layer and can put them back from a snapshot of their
 * first state.
 */
namespace Hexhold.UI;

/// <summary>Moves renderers to another sorting layer, and back.</summary>
public sealed class SortingLayerChanger : Component
{
    internal List<Renderer> _renderers = [];
    internal SortingLayer _sortingLayer;
    internal bool _changeSortingOrder;
    internal int _sortingOrder;

    private (Renderer Renderer, SortingLayer Layer, int Order)[]? _initial;

    /// <summary>
    /// Taken once only, so a repeated ChangeLayer does not record the changed layer as the one to
    /// restore. Before the first snapshot, RestoreLayer does nothing.
    /// </summary>
    public void Init() =>
        _initial ??= [.. _renderers.Where(r => r.IsAlive()).Select(r => (r, r.SortingLayer, r.SortingOrder))];

    public void ChangeLayer()
    {
        Init();
        foreach (var renderer in _renderers)
            Place(renderer, _sortingLayer, _sortingOrder);
    }

    public void RestoreLayer()
    {
        foreach (var (renderer, layer, order) in _initial ?? [])
            Place(renderer, layer, order);
    }

    private void Place(Renderer renderer, SortingLayer layer, int order)
    {
        if (!renderer.IsAlive())
            return;
        renderer.SortingLayer = layer;
        // The flag governs both directions, so an order that was not changed is not restored
        // either.
        if (_changeSortingOrder)
            renderer.SortingOrder = order;
    }
}
