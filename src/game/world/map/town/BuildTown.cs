/*
 * Init binds a hex and draws its building; BuildStatusChanged redraws it from the current level's
 * templates whenever the building status or the language changes. OnBuildingClicked picks a popup
 * from the building's type, level and status. The scene context comes through the other Init,
 * which must have run before a HUD position is asked for.
 */
namespace Hexhold.WorldMap;

/// <summary>The view of one town building: draws its level and opens the right popup when it is clicked.</summary>
public sealed class BuildTown : Component
{
    internal BuildType _buildType;
    private Hex? _hex;
    private TownSceneContext? _context;
    private BuildGraphicTemplate? _buildGraphicTemplate;
    private BuildGraphicTemplate? _upgradeGraphicTemplate;

    public BuildData? Data => _hex.OrNull()?.buildMap?.buildData;

    public void Init(Hex? hex)
    {
        _hex = hex;
        BuildStatusChanged();
    }

    public void Init(TownSceneContext context) => _context = context;

    public void BuildStatusChanged()
    {
        // Without a building the graphic already shown stays in place.
        if (_hex.OrNull()?.buildMap is not { } building)
            return;

        Remove(_buildGraphicTemplate);
        Remove(_upgradeGraphicTemplate);
        var level = building.buildData.buildLevel;
        _buildGraphicTemplate = Draw(level.mapTemplate);
        // The construction graphic is drawn over the building only during construction; otherwise
        // the field is cleared, since its old graphic has just been removed.
        _upgradeGraphicTemplate = building.status == BuildStatus.Building ? Draw(level.constructionTemplate) : null;

        if (building.level < 1)
        {
            // The Unlock parameter is the number of seized hexes required: with 5, the building
            // lights up at 5 and stays dark at 4.
            var hexesNeeded = building.buildData.buildBase.GetParamValue(ParamType.Unlock);
            _buildGraphicTemplate?.SetReadyUnlock(hexesNeeded <= HexTools.GetSeizedHexCount());
        }
    }

    public Vector2 GetAnchoredPositionForHUD(RectObject parent) =>
        GetAnchoredPositionForHUD(parent, _buildGraphicTemplate?.hudPivot);

    /// <summary>Where a point of this building lies in an interface rectangle.</summary>
    public Vector2 GetAnchoredPositionForHUD(RectObject parent, SceneObject? pivot) =>
        parent.ScreenToLocal(_context!.townCamera.WorldToScreenPoint((pivot ?? Object).Position).XY);

    public void OnBuildingClicked()
    {
        if (!TutorGameAgent.CanClickTownBuilding(_buildType))
            return;
        // Castle and market open popups of their own that take no hex, so they work even when no
        // building is bound.
        if (_buildType == BuildType.Castle)
            PopupManager.ShowPopup<PopupHeroInventory>(false).Init();
        else if (_buildType == BuildType.Market)
            PopupShopNew.Open();
        else if (_hex?.buildMap is { } building)
            OpenPopup(_hex, building);
    }

    protected override void OnCreate()
    {
        // Picks up a graphic already placed in the scene, so that the first redraw replaces it
        // instead of drawing over it.
        _buildGraphicTemplate = GetInChildren<BuildGraphicTemplate>();
        BuildingEvents.BuildStatusChanged.Subscribe(BuildStatusChanged);
        UIEvents.LanguageChanged.Subscribe(BuildStatusChanged);
    }

    private static void Remove(BuildGraphicTemplate? graphic)
    {
        if (!graphic.IsAlive())
            return;
        graphic.Object.SetActive(false);
        graphic.Object.Destroy();
    }

    private BuildGraphicTemplate? Draw(Template? template) =>
        template?.InstantiateObject(Object).Get<BuildGraphicTemplate>();

    private void OpenPopup(Hex hex, BuildMap building)
    {
        // Level 0 is tested first, so it leads to the lock popup whatever the status. A higher
        // level with a status not listed here opens nothing.
        if (building.level == 0)
            OpenFocused<PopupTownBuildLock>().Init(hex);
        else if (building.status == BuildStatus.Building)
            OpenFocused<PopupTownBuilding>().Init(hex);
        else if (building.status is BuildStatus.Idle or BuildStatus.Produce or BuildStatus.Overflow)
            OpenFocused<PopupTownBuild>().Init(hex);
    }

    private T OpenFocused<T>()
        where T : PopupBase
    {
        _context?.FocusVignetteOnBuilding(this);
        var popup = PopupManager.ShowPopup<T>(false);
        // The context is checked again on closing, because the town scene may be gone by then.
        popup.OnCloseStart.Subscribe(_ => _context.OrNull()?.UnfocusVignetteOnBuilding());
        return popup;
    }
}
