/*
 * Provides static channels, shared by all map layers, that let hexes and their handlers signal
 * each other without direct references. A sender passes the payload named by the type argument to
 * Send, and handlers register with Subscribe. Because a signal is not tied to one layer, a handler
 * has to check for itself whether the hex concerns it.
 */
namespace Hexhold.WorldMap;

/// <summary>Single hexes of the map.</summary>
public static class HexEvents
{
    /// <summary>
    /// MapHex responds only if the hex is a Town or a Store.
    /// </summary>
    public static readonly GameEvent<Hex> HexCollectItems = new(EventName.HexCollectItems);
    /// <summary>
    /// MapHex responds only if the hex is a Fort or a Town.
    /// </summary>
    public static readonly GameEvent<Hex> HexCollectUnits = new(EventName.HexCollectUnits);
    public static readonly GameEvent<Hex> HexDataSave = new(EventName.HexDataSave);
    public static readonly GameEvent<IEnumerable<Hex>> HexHighlighted = new(EventName.HexHighlighted);
    public static readonly GameEvent HexRadiusHide = new(EventName.HexRadiusHide);

    /// <summary>In hexes.</summary>
    public static readonly GameEvent<int> HexRadiusShow = new(EventName.HexRadiusShow);
    public static readonly GameEvent<Hex> HexSeized = new(EventName.HexSeized);
    /// <summary>
    /// SelectHex sends this only when the cell has a hex and its caller asked for the selection to
    /// show.
    /// </summary>
    public static readonly GameEvent<Hex> HexSelected = new(EventName.HexSelected);

    /// <summary>The layer, the hex and its new owner.</summary>
    public static readonly GameEvent<int, Hex, int> HexSetPlayerAfterBattle = new(EventName.HexSetPlayerAfterBattle);

    /// <summary>The hex, or none if any may have changed.</summary>
    public static readonly GameEvent<Hex?> HexStoreChanged = new(EventName.HexStoreChanged);
    public static readonly GameEvent<Hex> HexTargetChanged = new(EventName.HexTargetChanged);
    public static readonly GameEvent HexUnhighlighted = new(EventName.HexUnhighlighted);
    public static readonly GameEvent HexUnselect = new(EventName.HexUnselect);
    public static readonly GameEvent HexUnselected = new(EventName.HexUnselected);
}
