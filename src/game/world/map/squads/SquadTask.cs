namespace Hexhold.WorldMap;

/// <summary>One step of a squad's errand.</summary>
public sealed class SquadTask(SquadTaskType type, int itemBaseID = 0, int amount = 0)
{
    public SquadTaskType type = type;
    public int itemBaseID = itemBaseID;
    public int amount = amount;
    public Hex? hexTarget;

    public SquadTask(SquadTaskType type, Hex hexTarget)
        : this(type) => this.hexTarget = hexTarget;

    /// <exception cref="InvalidDataException">The step's target is not on the map.</exception>
    public SquadTask(SquadTaskProgressData record)
        : this(record.type, record.itemBaseID, record.amount)
    {
        if (record.mapID < 0)
            return;
        hexTarget =
            WorldStatic.instance?.GetHex(record.mapID, record.targetHex.X, record.targetHex.Y)
            ?? throw new InvalidDataException(
                $"Failed to create SquadTask. Hex not found: map={record.mapID}, pos={record.targetHex}"
            );
    }

    /// <summary>Performs the step. One that ends at once runs the next; a move waits for the arrival.</summary>
    public void Run(Squad squad)
    {
        var hex = WorldStatic.GetHexMap(squad.data.indexMap)?.GetHex(squad.position);
        switch (type)
        {
            case SquadTaskType.LoadResource when hex is not null:
                Load(squad, hex);
                break;
            case SquadTaskType.UnloadResource when hex is not null:
                Unload(squad, hex);
                break;
            case SquadTaskType.Teleport when hexTarget is not null:
                squad.Teleport(hexTarget);
                break;
            case SquadTaskType.LoadUnit:
                break;
            case SquadTaskType.Move when hexTarget is not null:
                squad.MoveToHex(hexTarget);
                return;
            case SquadTaskType.DestroySquad:
                squad.Destroy();
                return;
            default:
                return;
        }
        squad.NextTask();
    }

    /// <summary>Saves the hex and the town's stock, which any load or unload may have changed.</summary>
    public static void Save(Hex hex)
    {
        hex.Save();
        GlobalStoreController.Save();
    }

    // In both directions the giver is saved before the taker: a crash between the two never doubles goods.
    private void Load(Squad squad, Hex hex)
    {
        var taken = hex.IsDepot
            ? GlobalStoreController.Withdraw(itemBaseID, amount)
            : hex.buildMap?.TakeItem(itemBaseID, amount);
        Save(hex);
        if (taken is not null)
            squad.AddItem(taken.baseID, taken.amount);
        squad.SaveStepDone();
        hex.UpdateStore();
        HexEvents.HexStoreChanged.Send(hex);
    }

    private void Unload(Squad squad, Hex hex)
    {
        amount = Math.Min(amount, squad.GetItem(itemBaseID).amount);
        squad.RemoveItem(itemBaseID, amount);
        squad.SaveStepDone();

        if (hex.buildStatus != BuildStatus.Project && (hex.IsDepot || hex.buildType == BuildType.Fort))
            GlobalStoreController.Deposit(itemBaseID, amount);
        else if (amount > 0)
            hex.PutItem(itemBaseID, amount);
        hex.ReturnUnnecessaryItems();
        Save(hex);
        HexEvents.HexStoreChanged.Send(hex);
    }
}
