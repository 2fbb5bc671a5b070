namespace Hexhold.WorldMap;

/// <summary>Heroes and caravans on the map.</summary>
public static class SquadEvents
{
    public static readonly GameEvent<Hex, int?> CaravanToSelectHex = new(EventName.CaravanToSelectHex);
    public static readonly GameEvent<Squad> SquadDestroy = new(EventName.SquadDestroy);
    public static readonly GameEvent SquadInventoryChanged = new(EventName.SquadInventoryChanged);
    public static readonly GameEvent<Squad, List<Item>> SquadInventoryConfirm = new(EventName.SquadInventoryConfirm);
    public static readonly GameEvent<Squad, Vector3> SquadMove = new(EventName.SquadMove);
    public static readonly GameEvent<int, IReadOnlyList<Vector3>> SquadMoveByPath = new(EventName.SquadMoveByPath);
    public static readonly GameEvent<Squad> SquadMoveEnd = new(EventName.SquadMoveEnd);
    public static readonly GameEvent<Hex> SquadMoveStart = new(EventName.SquadMoveStart);
    public static readonly GameEvent SquadPathCancel = new(EventName.SquadPathCancel);
    public static readonly GameEvent<Squad> SquadSelect = new(EventName.SquadSelect);
    public static readonly GameEvent<Squad> SquadSelected = new(EventName.SquadSelected);
    public static readonly GameEvent SquadUnitAmountChanged = new(EventName.SquadUnitAmountChanged);
    public static readonly GameEvent SquadUnselect = new(EventName.SquadUnselect);
}
