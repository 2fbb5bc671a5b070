/*
 * Runs the HUD and carries the player between the map and the town, which is loaded as an additive
 * scene. A click starts a coroutine: Leave moves the camera and draws the curtain, InitTown or
 * InitMap swaps the scene and the lists of controls, and Arrive lifts the curtain in the
 * completion callback. The FastSwitch methods skip the timed departure. IsSwitching holds off
 * presses from the start of a switch until the scene is ready.
 */
namespace Hexhold.WorldMap;

/// <summary>The heads-up display of the map and the town, and the switch between the two.</summary>
public sealed partial class HUDCanvas : Component
{
    /// <summary>
    /// Zooms are distances from the map, so ZOOM_MAX is the smaller number: near is 40, far is 160,
    /// and the middle zoom of 100 lies halfway between.
    /// </summary>
    private const float NearZoom = InputManager.ZOOM_MAX;
    private const float MiddleZoom = 100;
    private const float FarZoom = InputManager.ZOOM_MIN;
    /// <summary>
    /// Paces both waits in Leave and both fades of the curtain, so a departure takes 2 * 0.5 = 1
    /// second. Changing it keeps them in step.
    /// </summary>
    private const float SwitchStepSeconds = 0.5f;
    private static readonly Vector2Int TownCentre = new(16, 16);

    /// <summary>Heroes bought in the town, who step onto the map when the player returns to it.</summary>
    public readonly List<Squad> purchasedHeroes = [];

    private readonly List<SceneObject> _listWorldUI = [];
    private readonly List<SceneObject> _listTownUI = [];
    private AlphaGroup _canvasGroup = null!;
    private SceneObject _shield = null!;
    private Animator _animFade = null!;
    private Animator _animHUD = null!;
    private SceneObject _panelUserNormal = null!;
    private SceneObject _panelUserVip = null!;

    public bool isHeroPurchasedInTown => purchasedHeroes.Count > 0;

    /// <summary>Whether a switch between the map and the town is under way.</summary>
    public bool IsSwitching
    {
        // The shield's active state is itself the flag; no separate field has to be kept in line
        // with it.
        get => _shield.ActiveSelf;
        private set
        {
            _canvasGroup.BlocksRaycasts = !value;
            _shield.SetActive(value);
        }
    }

    public void InitUserPanel()
    {
        _panelUserNormal.SetActive(!GameManager.User.vip);
        _panelUserVip.SetActive(GameManager.User.vip);
    }

    public void ClickOnTown()
    {
        // Placing a building belongs to the map, so it is called off before the map is left.
        CancelPlacement();
        HexEvents.HexUnselect.Send();
        UIEvents.PopupOpen.Send();
        StartRoutine(SwitchToTown());
    }

    public void ClickOnMap()
    {
        HexEvents.HexUnselect.Send();
        StartRoutine(SwitchToMap());
    }

    public void FastSwitchToTown(bool showSplashScreen, Action? onSceneLoaded)
    {
        HexEvents.HexUnselect.Send();
        InitTown(showSplashScreen, onSceneLoaded);
    }

    public void FastSwitchToMap(Action? onCompleted)
    {
        HexEvents.HexUnselect.Send();
        // Starts the fade without waiting for it, unlike Leave. The callback must call Arrive, or
        // the curtain would stay down.
        Depart(FarZoom);
        InitMap(
            true,
            () =>
            {
                Arrive(NearZoom);
                onCompleted?.Invoke();
            }
        );
    }

    public void InitTown(bool showSplashScreen, Action? onSceneLoaded)
    {
        // Already true when Leave ran first; the fast path and direct calls rely on it being set
        // here.
        IsSwitching = true;
        EnableMapUI(false);
        SceneLoader.LoadScene(SceneType.Town, TownScene.Name, showSplashScreen, true, OnLoaded, additive: true);

        void OnLoaded()
        {
            IsSwitching = false;
            EnableTownUI(true);
            // Sends MapLayers.Town. The controls and the layer are set before the caller's
            // callback runs, and the tutorial hears last, when the town is fully in place.
            WorldEvents.WorldLayerSet.Send(1);
            onSceneLoaded?.Invoke();
            TutorSceneLoader.SendMessage_TownIsReady();
        }
    }

    public void InitMap(bool showSplashScreen, Action? onCompleted)
    {
        IsSwitching = true;
        EnableTownUI(false);
        SceneLoader.UnloadTownAsync(showSplashScreen, OnUnloaded);

        void OnUnloaded()
        {
            IsSwitching = false;
            EnableMapUI(true);
            // Sends MapLayers.World before the callback, so PlacePurchasedHeroes runs with the
            // town unloaded and the map's layer announced.
            WorldEvents.WorldLayerSet.Send(0);
            onCompleted?.Invoke();
            TutorSceneLoader.SendMessage_MapIsReady();
        }
    }

    public void EnableMapUI(bool enable) => _listWorldUI.ForEach(item => item.SetActive(enable));

    public void EnableTownUI(bool enable) => _listTownUI.ForEach(item => item.SetActive(enable));

    public void ShowOptions() => PopupManager.ShowPopup<PopupOptionsTown>(false);

    public void ClickBuilding() =>
        PopupManager.ShowPopup<PopupBuildingList>(false).Init(null, (int)BuildingGroup.Management);

    public void ClickCrafting() => PopupManager.ShowPopup<PopupCraft>(false).Init();

    public void TestEconomy() => PopupManager.ShowPopup<PopupEconomy>(false).Init();

    public void OpenShop(int kitIndex) => PopupShopNew.Open(kitIndex);

    public void OpenQuests() => PopupDailyTasks.Open();

    /// <summary>
    /// Only adds, despite its name, and only while a Town exists in the scene; a hero bought on the
    /// map is not queued here.
    /// </summary>
    public void ToggleHeroPurchase(Squad squad)
    {
        if (Scenes.Find<Town>() != null)
            purchasedHeroes.Add(squad);
    }

    /// <summary>
    /// Only subscribes, and touches none of the fields that Build fills in after adding this
    /// component.
    /// </summary>
    protected override void OnCreate()
    {
        WorldEvents.HUDMapAnimatorSelectHexIn.Subscribe(MakeRoomForPopup);
        WorldEvents.HUDMapAnimatorSelectHexOut.Subscribe(ComeBack);
        ProfileEvents.VipBought.Subscribe(InitUserPanel);
        HeroEvents.InventoryHeroPurchased.Subscribe(ToggleHeroPurchase);
        ShopEvents.ResetKit.Subscribe(SwitchSpecial);
    }

    protected override void OnStart()
    {
        InitUserPanel();
        CreateSpecials();
        // Sent last, so that listeners receive a HUD whose player plate and offers are already set
        // up.
        WorldEvents.WorldHUDCanvasInited.Send(this);
    }

    protected override void Update() => MainPanelSpecialTimer();

    /// <summary>
    /// Does nothing when no placement popup is found.
    /// </summary>
    private static void CancelPlacement() => PopupManager.GetPopup<HUDHexConstruction>()?.ClickCancel();

    private void MakeRoomForPopup() => _animHUD.SetBool("select_hex", true);

    private void ComeBack() => _animHUD.SetBool("select_hex", false);

    private IEnumerator SwitchToTown()
    {
        // The camera dives towards the town's hex and reappears high above the town; SwitchToMap
        // does the reverse, rising from the town and coming down over the map. The root hex must
        // exist, since Leave reads its position.
        yield return Leave(WorldStatic.GetRootHex()!, NearZoom);
        InitTown(true, () => Arrive(FarZoom));
    }

    private IEnumerator SwitchToMap()
    {
        yield return Leave(WorldStatic.CurrentMapHex!.GetHex(TownCentre, -1)!, FarZoom);
        InitMap(
            true,
            () =>
            {
                Arrive(NearZoom);
                PlacePurchasedHeroes();
            }
        );
    }

    /// <summary>
    /// The first half second glides to the middle zoom over the given hex; the second goes on to
    /// the final zoom while the curtain closes. The caller swaps scenes only after both.
    /// </summary>
    private IEnumerator Leave(Hex over, float toZoom)
    {
        IsSwitching = true;
        CameraEvents.CameraZoom.Send(MiddleZoom, false);
        CameraEvents.CameraTargetPoint.Send(over.Position);
        yield return Wait.Seconds(SwitchStepSeconds);
        Depart(toZoom);
        yield return Wait.Seconds(SwitchStepSeconds);
    }

    private void Depart(float toZoom)
    {
        CameraEvents.CameraZoom.Send(toZoom, false);
        _animFade.SetBool("fade", true);
    }

    private void Arrive(float fromZoom)
    {
        // The order matters: the first call jumps to the starting distance, the second glides from
        // there to the middle. Swapped, the camera would end at fromZoom.
        CameraEvents.CameraZoom.Send(fromZoom, true);
        CameraEvents.CameraZoom.Send(MiddleZoom, false);
        _animFade.SetBool("fade", false);
    }

    private void PlacePurchasedHeroes()
    {
        foreach (var squad in purchasedHeroes)
        {
            // A hex is picked anew for each squad. When none is found the squad is not moved, but
            // it is still saved.
            if (WorldStatic.PickHexBesideTown() is { } hex)
                squad.Teleport(hex);
            DataManager.HexMapStorage.SaveSquad(squad);
        }
        // Emptied after placing, so the next return doesn't move the same heroes again and
        // isHeroPurchasedInTown turns false.
        purchasedHeroes.Clear();
    }
}
