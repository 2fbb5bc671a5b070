/*
 * Holds the map layers, the world clock and the current selection. OnCreate subscribes the
 * handlers and announces the world; Init prepares layers, squads and enemy heroes, then calls
 * ProcessLastBattleResult, which either returns to a battle or begins the catch-up. TimeMachineEnd
 * settles the battle, saves and sets isInitialized, and from then on LateUpdate moves the clock.
 * Later saves can be asked for with SaveWithFrame and are carried out when SaveVault commits.
 */
namespace Hexhold.WorldMap;

/// <summary>The root of the world scene: it brings the map up, runs its clock, selects hexes and saves it all.</summary>
public sealed partial class World : WorldStatic
{
    /// <summary>
    /// Multiplied by the layer index to get the camera's height: layer 1 gives -200, which is where
    /// WorldScene places the town, so the two constants must change together.
    /// </summary>
    private const float LayerHeightStep = -200;
    private static readonly Vector3 WorldAnchor = new(70, 0, 48);
    private static readonly Vector3 TownAnchor = new(160, 0, 128);

    /// <summary>The world time in seconds.</summary>
    public static double timeGame;

    /// <summary>
    /// Indexed directly by the MapLayers values, so the order of the layers matters.
    /// </summary>
    internal List<MapHex> _hexMaps = [];
    public int indexHexMap;
    public SquadManager squadManager = null!;
    public EnemyHeroManager enemyHeroManager = null!;

    /// <summary>The first catch-up has ended, and the clock runs.</summary>
    public bool isInitialized;
    private TimeMachine _timeMachine = null!;
    /// <summary>
    /// Set by SaveWithFrame and cleared by the next full save. A request made before the first
    /// catch-up ends stays set until the save in TimeMachineEnd.
    /// </summary>
    private bool _isSaveDue;

    /// <summary>
    /// Static, so a new World does not reset it.
    /// </summary>
    public static Hex? HexSelected
    {
        get => field.OrNull();
        set;
    }

    public void Init()
    {
        _hexMaps.ForEach(layer => layer.Init());
        SetCurrentHexMap(MapLayers.World);
        // Gives out the village buffs before StartProduce sets production going. It does not save
        // here, as isInitialized is still false.
        BuildStatusChanged();
        _hexMaps.ForEach(layer => layer.StartProduce());
        foreach (var hex in GetHexes(MapLayers.World))
            if (
                hex.IsDepot
                || (
                    hex.buildStatus != BuildStatus.None
                    && hex.buildMap?.buildData.buildLevel.GetItemBaseProduce() is not null
                )
            )
                HUDHexItems.ShowOver(hex);

        // The previous world's squad is destroyed by now, but its record still tells which hero led.
        var previousHero = User.LastHeroBaseID;
        squadManager.Init();
        SetLoadedOrDefaultSquadsForUser();
        var owned = GameManager.User.heroSquads.FindAll(squad => squad.data.isActive);
        // Falls back to the first active squad, which is the one with the lowest ID because
        // heroSquads is sorted, and to null when none is active.
        User.CurrentHero = owned.Find(squad => squad.HeroBaseID == previousHero) ?? owned.FirstOrDefault();

        enemyHeroManager = new EnemyHeroManager(squadManager);
        enemyHeroManager.LoadHeroesFromStorage(GetHexes(MapLayers.World));
        // Has to come last: a restarted battle leaves at once with User.CurrentHero and looks up
        // the hex's guardian in enemyHeroManager, and both are set just above.
        ProcessLastBattleResult();
    }

    /// <summary>
    /// Runs at the end of a catch-up, the first and later ones alike. The battle is settled before
    /// the save, so the hex's new owner is stored with the rest, and isInitialized is set before
    /// WorldInited, so listeners find the clock allowed to run.
    /// </summary>
    public void TimeMachineEnd()
    {
        foreach (var hex in GetHexes(MapLayers.World))
        {
            if (hex.buildStatus == BuildStatus.Building)
                HUDHexBuilding.ShowOver(hex);
            else if (hex.buildStatus == BuildStatus.Project)
                HUDHexProject.ShowOver(hex);
        }
        BuildStatusChanged();
        SettleBattle();
        Log.Info("TimeMachineEnd - SaveAllHexesAndSquadsToStorage");
        SaveAllHexesAndSquadsToStorage();
        isInitialized = true;
        WorldEvents.WorldInited.Send();
        TutorSceneLoader.SendMessage_MapIsReady();
    }

    /// <summary>Gives the player the stored heroes, and the default of every hero that is not among them.</summary>
    public void SetLoadedOrDefaultSquadsForUser()
    {
        var squads = squadManager.GetSquadsForPlayer(Owners.Human);
        var defaults = DataManager.DataSettings.userDefault.GetDefaultHeroSquads();
        foreach (var start in defaults)
        {
            // Squads created in this loop join the same list, so a second default for the same
            // hero is skipped as well as one that was stored.
            if (start.heroData is not { } hero || squads.Exists(squad => squad.HeroBaseID == hero.baseID))
                continue;
            var squad = squadManager.CreateHero(start.posX, start.posY, hero, Owners.Human, start.isActive);
            start.units.ForEach(unit => squad.AddUnit(unit.baseID, unit.level, unit.amount));
            start.items.ForEach(item => squad.AddItem(item.baseID, item.GetAmount()));
            squads.Add(squad);
        }

        // The store hands records out in no particular order, and the screens list the heroes in this one.
        GameManager.User.heroSquads = [.. squads.OrderBy(squad => squad.ID)];
    }

    /// <summary>
    /// An index outside the list is ignored and the current layer stays.
    /// </summary>
    public void SetCurrentHexMap(int index)
    {
        if (index < 0 || index >= _hexMaps.Count)
            return;
        indexHexMap = index;
        CurrentMapHex = _hexMaps[index];
        CameraEvents.InputCameraLayerSet.Send(
            index * LayerHeightStep,
            index == MapLayers.Town ? TownAnchor : WorldAnchor
        );
    }

    /// <summary>
    /// Gives null for a layer index out of range, negative ones included, as well as for a cell
    /// without a hex.
    /// </summary>
    public Hex? GetHex(int indexMap, int column, int row, int playerID = Owners.Any) =>
        _hexMaps.ElementAtOrDefault(indexMap)?.GetHex(new Vector2Int(column, row), playerID);

    public void HexSelect(int column, int row)
    {
        HexSelected = CurrentMapHex?.SelectHex(new Vector2Int(column, row), showSelect: true);
        if (HexSelected is null)
            HexEvents.HexUnselected.Send();
        else
            HexEvents.HexSelected.Send(HexSelected);
    }

    public void HexSelect(Vector3 point)
    {
        var cell = GetPosition(point);
        HexSelect(cell.X, cell.Y);
    }

    /// <summary>
    /// Also the handler of HexEvents.HexUnselect, which asks for this; HexUnselected, sent from
    /// here, reports that it is done.
    /// </summary>
    public void HexUnselect()
    {
        HexSelected = null;
        HexEvents.HexUnselected.Send();
        CloseHexPopups();
    }

    public void ClickGround(Vector3 point)
    {
        if (!Object.IsActive || (Tutor.isTutorActive && !TutorGameAgent.IsClickableHex(point)))
            return;
        // Read before HexSelect overwrites it, as the test for a second click compares the two.
        var before = HexSelected;
        HexSelect(point);

        // Only an own hex has a menu that a second click puts away; any other opens its sheet again.
        var opensSheet = HexSelected is { } clicked && (!clicked.IsBelongToHuman() || clicked.data.isImpassable);
        // A second click on an own passable hex unselects it, and so does a second click on empty
        // ground, where both values are null. A second click on an enemy hex goes on to open the
        // popup again.
        if (HexSelected == before && !opensSheet)
            HexUnselect();
        else if (HexSelected is { } hex)
            PopupManager.ShowPopup<HUDHex>(false).Init(hex);
        else
            CloseHexPopups();
    }

    /// <summary>Saves the world as this frame ends. The bag is saved as it changes, and what it paid for must follow.</summary>
    public void SaveWithFrame() => _isSaveDue = true;

    public void SaveAllHexesAndSquadsToStorage()
    {
        _isSaveDue = false;
        // With a restart pending, ProcessLastBattleResult has left for the battle without starting
        // the catch-up, so this half-prepared world is not written to storage.
        if (_hexBattleResult is { isRestart: true })
            return;
        SaveAllHexes();
        SquadManager.SaveAllSquadsToStorage();
        enemyHeroManager.SaveAllHeroesToStorage();
    }

    protected override void OnCreate()
    {
        // Set first, while WorldSceneLoaded is sent last, so its listeners find the instance in
        // place and the handlers subscribed.
        instance = this;
        _timeMachine = Object.GetOrAdd<TimeMachine>();
        CombiMesh.Clear();
        SaveVault.Committing += SaveIfDue;
        WorldEvents.TimeMachineEnd.Subscribe(TimeMachineEnd);
        WorldEvents.ClickGround.Subscribe(ClickGround);
        HexEvents.HexUnselect.Subscribe(HexUnselect);
        BuildingEvents.SetBuildOnHex.Subscribe(SetBuildOnHex);
        BuildingEvents.BuildDestroy.Subscribe(BuildDestroy);
        ShopEvents.BuyItems.Subscribe(BuyItems);
        ShopEvents.SellItems.Subscribe(SellItems);
        WorldEvents.WorldLayerSet.Subscribe(SetCurrentHexMap);
        HexEvents.HexSetPlayerAfterBattle.Subscribe(HexSetPlayerAfterBattle);
        BuildingEvents.BuildStatusChanged.Subscribe(BuildStatusChanged);
        WorldEvents.SceneBattleLoad.Subscribe(SceneBattleLoad);
        BuildingEvents.TownBuildUpgrade.Subscribe(TownBuildUpgrade);
        WorldEvents.WorldSceneLoaded.Send(this);
    }

    protected override void LateUpdate()
    {
        if (!isInitialized)
            return;
        // Scaled by multiSpeed: at 2, a frame of 0.02 seconds moves the world by 0.04. The layers
        // all get the same new time.
        timeGame += Time.Delta * DataManager.gameSettings.multiSpeed;
        foreach (var layer in _hexMaps)
            layer.UpdateMap(timeGame);
    }

    protected override void OnDestroy()
    {
        // Undoes the subscription made in OnCreate; otherwise a later commit could still call into
        // a destroyed world.
        SaveVault.Committing -= SaveIfDue;
        base.OnDestroy();
    }

    protected override void FixedUpdate() => enemyHeroManager.Update();

    private static void CloseHexPopups()
    {
        PopupManager.ClosePopups<HUDHex>();
        PopupManager.ClosePopups<PopupHex>();
    }

    // The first catch-up ends with a save of its own.
    private void SaveIfDue()
    {
        if (_isSaveDue && isInitialized)
            SaveAllHexesAndSquadsToStorage();
    }

    private void SaveAllHexes() => _hexMaps.ForEach(layer => layer.SaveAllHexesToStorage());
}
