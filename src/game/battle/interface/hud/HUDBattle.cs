namespace Hexhold.BattleInterface;

/// <summary>
/// The canvas of the radial menus: follows the selected building, and opens its menu when a tap on it is released.
/// </summary>
public sealed class HUDBattle : Component
{
    /// <summary>A press that moves farther than this many pixels is a drag.</summary>
    private const float DragDistance = 50f;

    private static readonly Template[] Windows =
    [
        UIMenuConstruction.Template,
        UIMenuBuffs.Template,
        DevTools.UIDebugInfo.Template,
    ];
    private static HUDBattle? _instance;

    /// <summary>A menu was dismissed during this press, so its release opens no other.</summary>
    public static bool menuClosed;

    internal bool clearOnStart;

    private Camera _cam = null!;
    private BuildingPresenterProxy? _selectBuild;
    private Vector2 _mousePosition;
    private bool _move;
    private bool _down;

    public static HUDBattle? instance => _instance = _instance.OrNull() ?? Scenes.Find<HUDBattle>();

    // The overlay would cover what a lesson points at, and the lesson's mask would keep it from being closed.
    private static bool IsDebugKeyHeld => Input.ControlHeld && !Tutor.isTutorActive;

    /// <summary>Opens a window on the HUD; null when the HUD has no template of that type.</summary>
    public static T? Load<T>(bool single)
        where T : Component
    {
        if (single && Scenes.Find<T>() is { } open)
            return open;
        return Array
            .Find(Windows, template => template.RootType == typeof(T))
            ?.InstantiateObject(instance?.Object)
            .Require<T>();
    }

    public static void Close<T>()
        where T : Component => Close(instance?.GetInChildren<T>());

    public static void Close(Component? window)
    {
        window.OrNull()?.Object.SetActive(false);
        window.OrNull()?.Object.Destroy();
    }

    /// <summary>Where a point of the field lies on the HUD, from its centre.</summary>
    public static Vector3 GetScreenPosition(Vector3 worldPosition) =>
        instance is { } hud
            ? hud.Rect.ScreenToLocal(hud._cam.WorldToScreenPoint(worldPosition).XY).ToVector3()
            : Vector3.Zero;

    protected override void OnCreate()
    {
        _cam = Camera.Main!;
        menuClosed = false;
        if (clearOnStart)
            Lib.RemoveObjects(Object);
        BattleEvents.BuildSelect.Subscribe(BuildSelect);
        BattleEvents.BuildUnSelect.Subscribe(BuildUnSelect);
    }

    protected override void LateUpdate()
    {
        if (!Input.MouseHeld && !Input.MouseUp)
            return;
        if (Input.MouseDown && IsDebugKeyHeld)
            ProbeForDebugInfo();

        if (TutorGameAgent.IsRaycastLocationValid(Input.MousePosition, _cam) && !Helper.IsOverUI())
            FollowPress();
        if (Input.MouseUp)
            _down = menuClosed = false;
    }

    public void BuildSelect(IBuildingPresenter building)
    {
        if (Helper.IsOverUI() || building is not BuildingPresenterImplementation selected)
            return;
        if (IsDebugKeyHeld)
            ShowDebugInfoBuild(selected);
        _selectBuild = selected.parentProxy;
    }

    public void BuildUnSelect() => _selectBuild = null;

    public void ShowMenu(BuildingPresenterProxy? proxy)
    {
        if (!proxy.IsAlive() || !TutorGameAgent.IsAllowedBuildingMenu())
            return;
        BattleEvents.UIMenuClose.Send();
        var position = GetScreenPosition(proxy.Position);
        if (proxy.buildingType == BuildType.Ruin && proxy.TryGetFactory(out var factory))
        {
            if (!factory.isAlreadyBuilding)
                Load<UIMenuConstruction>(true)?.SetData(factory, position);
        }
        else if (!proxy.hasUserBuff && proxy.concreteModel != null)
            Load<UIMenuBuffs>(false)?.SetData(proxy, position);
    }

    public void ShowDebugInfoBuild(BuildingPresenterImplementation building) =>
        Load<DevTools.UIDebugInfo>(true)?.SetData(building);

    public void ShowDebugInfoHero(HeroPresenter hero) => Load<DevTools.UIDebugInfo>(true)?.SetData(hero);

    private void FollowPress()
    {
        if (Input.MouseDown)
            (_down, _move, _mousePosition) = (true, false, Input.MousePosition);
        if (!_down || _move)
            return;
        if (Vector2.Distance(Input.MousePosition, _mousePosition) > DragDistance)
        {
            _move = true;
            BattleEvents.UIMenuClose.Send();
        }
        else if (Input.MouseUp && !menuClosed)
            OnTap();
    }

    private void OnTap()
    {
        if (_selectBuild.OrNull() is not { } building)
        {
            Close<RadialMenu>();
            return;
        }
        ShowMenu(building);
        if (building.TryGetFactory(out var factory))
            factory.StopMoveSquad();
    }

    private void ProbeForDebugInfo()
    {
        if (!Physics.Raycast(_cam.ScreenPointToRay(Input.MousePosition), out var hit))
            return;
        if (hit.Object.GetInParent<BuildingPresenterImplementation>() is { } building)
            ShowDebugInfoBuild(building);
        else if (hit.Object.GetInParent<HeroPresenter>() is { } hero)
            ShowDebugInfoHero(hero);
    }
}
