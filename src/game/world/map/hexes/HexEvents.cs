namespace Hexhold.WorldMap;

/// <summary>Single hexes of the map.</summary>
public static class HexEvents
{
    public static readonly GameEvent<Hex> HexCollectItems = new(EventName.HexCollectItems);
    public static readonly GameEvent<Hex> HexCollectUnits = new(EventName.HexCollectUnits);
    public static readonly GameEvent<Hex> HexDataSave = new(EventName.HexDataSave);
    public static readonly GameEvent<IEnumerable<Hex>> HexHighlighted = new(EventName.HexHighlighted);
    public static readonly GameEvent HexRadiusHide = new(EventName.HexRadiusHide);
    public static readonly GameEvent<int> HexRadiusShow = new(EventName.HexRadiusShow);
    public static readonly GameEvent<Hex> HexSeized = new(EventName.HexSeized);
    public static readonly GameEvent<Hex> HexSelected = new(EventName.HexSelected);
    public static readonly GameEvent<int, Hex, int> HexSetPlayerAfterBattle = new(EventName.HexSetPlayerAfterBattle);
    public static readonly GameEvent<Hex?> HexStoreChanged = new(EventName.HexStoreChanged);
    public static readonly GameEvent<Hex> HexTargetChanged = new(EventName.HexTargetChanged);
    public static readonly GameEvent HexUnhighlighted = new(EventName.HexUnhighlighted);
    public static readonly GameEvent HexUnselect = new(EventName.HexUnselect);
    public static readonly GameEvent HexUnselected = new(EventName.HexUnselected);
}
