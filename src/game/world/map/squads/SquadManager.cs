/*
 * Builds squads from SquadData and keeps them in one static list. Init must run first: it resets
 * the list, subscribes to the events and loads the save. Heroes, caravans and loaded records all
 * pass through CreateSquadInstance, which registers a squad but does not save it. Caravans also
 * get a list of tasks, which NextTask works through one by one. Squads and their heroes draw their
 * IDs from the shared counter lastObjID, which loading raises above the IDs in use.
 */
namespace Hexhold.WorldMap;

/// <summary>The registry of all squads and caravans: it makes, loads, saves and removes them.</summary>
public sealed partial class SquadManager : MapHexBasis
{
    internal const float HeroLift = 0.5f;
    private static SquadManager? _instance;

    /// <summary>In the order they were made or loaded.</summary>
    public static List<Squad> squads = [];

    internal Template<Squad> _prefSquad = null!;
    internal SceneObject _rootSquads = null!;

    /// <summary>
    /// Keeps the manager once found and searches the scenes again when the kept one is gone; throws
    /// if there is none.
    /// </summary>
    public static SquadManager instance =>
        _instance =
            _instance.OrNull()
            ?? Scenes.Find<SquadManager>()
            ?? throw new InvalidOperationException("No world is loaded");

    /// <summary>Where a squad stands on its hex, so that friend and foe on one hex stand apart.</summary>
    public static Vector3 SquadPositionOffset(int playerID) =>
        playerID > Owners.Human ? new Vector3(-2, 0, -3.4f) : new Vector3(2.4f, 0, -3.8f);

    public static Squad CreateSquad(SquadData squadData) => instance.CreateSquadInstance(squadData);

    public static Squad CaravanCreate(Hex hexOut, Hex hexIn, int itemBaseID, int amount) =>
        CaravanCreate(hexOut, hexIn, [new ItemDataView(itemBaseID, amount, 0)]);

    public static Squad CaravanCreate(Hex hexOut, Hex hexIn, List<ItemDataView> listItems)
    {
        // With lastObjID at 40 the caravan gets ID 41 and its hero 42, since the argument is
        // counted up before PrepareCaravan runs.
        var caravan = PrepareCaravan(++lastObjID, hexOut, hexIn, listItems);
        // Saved before NextTask, which takes the first step out of the list, so the record holds
        // all the steps.
        DataManager.HexMapStorage.SaveSquad(caravan);
        caravan.NextTask();
        hexIn.AddCaravan(caravan);
        return caravan;
    }

    /// <summary>Sends everything that a building has made to a collecting Town, Store or Fort.</summary>
    public static void CreateCaravanCollector(Hex hexRes, Hex hexTarget) =>
        // The number issued last is always a hero's, so no squad has it.
        PrepareCaravan(lastObjID, hexRes, hexTarget, hexRes.buildMap?.storeContainer.GetItemDataView() ?? [])
            .NextTask();

    /// <summary>Lets the caravans deliver that would have arrived in a time that the world has missed.</summary>
    public static void BringCaravansIn(double seconds)
    {
        // FindAll gives a copy, so a caravan that arrives and is removed from squads does not
        // break the loop.
        foreach (var caravan in squads.FindAll(squad => squad.HeroBaseID == HeroIds.Caravan))
            caravan.ArriveWithin(seconds);
    }

    public static void SaveAllSquadsToStorage() => DataManager.HexMapStorage.SaveAllSquads(squads, MapLayers.World);

    public void Init()
    {
        _instance = this;
        // The list is static and would otherwise carry the squads of an earlier world into this
        // one.
        squads = [];
        SubscribeCommands();
        LoadAllSquadsFromStorage();
    }

    /// <summary>
    /// Puts a squad into the scene and the registry. The data object is kept, not copied, so later
    /// changes of position reach it. Saving is left to the caller.
    /// </summary>
    public Squad CreateSquadInstance(SquadData squadData)
    {
        var squad = _prefSquad.Instantiate(_rootSquads);
        squad.data = squadData;
        squad.ID = squadData.ID;
        squad.position = new Vector2Int(squadData.posX, squadData.posY);
        // Item records from which no item can be made are skipped here.
        squad.items.AddRange(squadData.items.Select(DataManager.CreateItem).OfType<Item>());
        if (squadData.heroData is { } heroData)
        {
            squad.hero = squad.Object.AddChild("Hero").Add<Hero>();
            squad.hero.Object.LocalPosition = new Vector3(0, HeroLift, 0);
            squad.hero.SetData(heroData);
            squad.speedMove = squad.hero.heroBase.GetParamValue(ParamType.MoveSpeed);
        }

        // isActive counts for the human player only; squads of other owners are shown whatever it
        // says.
        if (squadData.playerID != Owners.Human || squadData.isActive)
        {
            squad.Object.Position = GetPosition(squad.position) + SquadPositionOffset(squadData.playerID);
            squad.Object.Rotation = Maths.Euler(0, 180, 0);
        }
        else
        {
            squad.Object.SetActive(false);
        }
        // Without its collider the squad can't be hit by a tap.
        if (squad.HeroBaseID is HeroIds.Untappable or HeroIds.Caravan)
            squad.GetInChildren<SphereCollider>(includeInactive: true)?.Destroy();
        squads.Add(squad);
        return squad;
    }

    public Squad CreateHero(int posX, int posY, HeroData heroData, int playerID, bool isActive)
    {
        var record = new SquadData
        {
            ID = ++lastObjID,
            playerID = playerID,
            posX = posX,
            posY = posY,
            isActive = isActive,
            heroData = heroData,
        };
        // The squad takes its number first and the hero the next one, as in PrepareCaravan.
        // CreateCaravanCollector relies on this order when it reuses the last number.
        heroData.ID = ++lastObjID;
        return CreateSquadInstance(record);
    }

    public Squad? FindSquad(int squadDataID, int playerID) =>
        squads.Find(squad => squad.data.ID == squadDataID && squad.data.playerID == playerID);

    /// <summary>
    /// Returns a new list, so a caller may destroy squads while walking it.
    /// </summary>
    public List<Squad> GetSquadsForPlayer(int playerID) => squads.FindAll(squad => squad.data.playerID == playerID);

    public void LoadAllSquadsFromStorage()
    {
        // Copied to a list because LoadSquad may delete corrupt records from the same storage.
        var records = DataManager
            .HexMapStorage.LoadAllSquadProgressData(MapLayers.World)
            .OfType<SquadProgressData>()
            .ToList();
        var loaded = records.Select(LoadSquad).OfType<Squad>().ToList();
        // Finishes before any task runs, so that whatever a task creates gets a free number: a
        // squad 57 with hero 58 makes 59 the next ID.
        foreach (var squad in loaded)
            lastObjID = Math.Max(lastObjID, Math.Max(squad.ID, squad.hero.ID));
        foreach (var squad in loaded)
        {
            // The target hex learns of the caravan again. This must precede NextTask, which takes
            // the Move step out of the list if it is first. A caravan past that step is not
            // announced.
            squad
                .tasks.Find(task => task is { type: SquadTaskType.Move, hexTarget: not null })
                ?.hexTarget?.AddCaravan(squad);
            squad.NextTask();
        }
    }

    /// <summary>
    /// Makes the caravan at its source without starting or saving it. Two kinds of cargo give six
    /// steps: load, load, travel, unload, unload, destroy.
    /// </summary>
    private static Squad PrepareCaravan(int number, Hex source, Hex target, List<ItemDataView> cargo)
    {
        var caravan = CreateSquad(
            new SquadData
            {
                ID = number,
                indexMap = source.indexMap,
                posX = source.position.X,
                posY = source.position.Y,
                heroData = new HeroData(HeroIds.Caravan) { ID = ++lastObjID },
            }
        );
        caravan.tasks.AddRange([
            .. cargo.Select(row => new SquadTask(SquadTaskType.LoadResource, row.baseID, row.amount)),
            new SquadTask(source.indexMap == MapLayers.World ? SquadTaskType.Move : SquadTaskType.Teleport, target),
            .. cargo.Select(row => new SquadTask(SquadTaskType.UnloadResource, row.baseID, row.amount)),
            new SquadTask(SquadTaskType.DestroySquad),
        ]);
        return caravan;
    }

    private static void Discard(SquadProgressData record, string reason)
    {
        Log.Error($"Corrupt Squad progress found: {record}. it will be deleted because: {reason}");
        // Called while the record is still in storage; the deletion follows.
        DataManager.HexMapStorage.KeepCopy(reason);
        DataManager.HexMapStorage.DeleteSquadByID(record.ID, MapLayers.World);
    }

    /// <summary>
    /// The checks all come before CreateSquadInstance, so a rejected record leaves nothing in the
    /// scene or in squads.
    /// </summary>
    private Squad? LoadSquad(SquadProgressData record)
    {
        // A known hero with a level that its base does not have is rejected too.
        if (DataManager.GetHeroBase(record.heroData.baseID)?.GetLevel(record.heroData.level) is null)
        {
            Discard(record, "squad has an unknown hero");
            return null;
        }
        // Caravan owner and caravan hero must come together: a caravan hero owned by the human
        // player is discarded, and so is another hero under the caravan owner.
        if (
            record.playerID is not (Owners.Caravan or Owners.Human or Owners.Enemy)
            || (record.playerID == Owners.Caravan) != (record.heroData.baseID == HeroIds.Caravan)
        )
        {
            Discard(record, "squad has an impossible owner");
            return null;
        }
        List<SquadTask> tasks;
        // One corrupt task costs the whole squad, since the remaining steps would not make sense
        // without it.
        try
        {
            tasks = record.tasks.ConvertAll(task => new SquadTask(task));
        }
        catch (InvalidDataException exception)
        {
            Discard(record, "squad has corrupt task");
            Log.Error(exception.Message);
            return null;
        }

        var squad = CreateSquadInstance(new SquadData(record));
        squad.tasks.AddRange(tasks);
        // An unknown unit is skipped and the squad kept, unlike an unknown hero.
        foreach (var pocket in record.pocketUnits)
            if (DataManager.GetUnitBase(pocket.baseID) is not null)
                squad.AddUnit(pocket.baseID, 1, pocket.amount);
        return squad;
    }
}
