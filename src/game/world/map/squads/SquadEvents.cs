namespace Hexhold.WorldMap;

/// <summary>Heroes and caravans on the map.</summary>
public static class SquadEvents
{
    /// <summary>Where the goods lie, and their base id; without one the player chooses.</summary>
    public static readonly GameEvent<Hex, int?> CaravanToSelectHex = new(EventName.CaravanToSelectHex);
    public static readonly GameEvent<Squad> SquadDestroy = new(EventName.SquadDestroy);
    public static readonly GameEvent SquadInventoryChanged = new(EventName.SquadInventoryChanged);

    /// <summary>What the squad takes; negative amounts it leaves.</summary>
    public static readonly GameEvent<Squad, List<Item>> SquadInventoryConfirm = new(EventName.SquadInventoryConfirm);

    /// <summary>The squad and its goal.</summary>
    public static readonly GameEvent<Squad, Vector3> SquadMove = new(EventName.SquadMove);

    /// <summary>The squad's id and its way.</summary>
    public static readonly GameEvent<int, IReadOnlyList<Vector3>> SquadMoveByPath = new(EventName.SquadMoveByPath);
    public static readonly GameEvent<Squad> SquadMoveEnd = new(EventName.SquadMoveEnd);
    public static readonly GameEvent<Hex> SquadMoveStart = new(EventName.SquadMoveStart);
    public static readonly GameEvent SquadPathCancel = new(EventName.SquadPathCancel);
    public static readonly GameEvent<Squad> SquadSelect = new(EventName.SquadSelect);
    public static readonly GameEvent<Squad> SquadSelected = new(EventName.SquadSelected);
    public static readonly GameEvent SquadUnitAmountChanged = new(EventName.SquadUnitAmountChanged);
    public static readonly GameEvent SquadUnselect = new(EventName.SquadUnselect);
}
