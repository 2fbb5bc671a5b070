/*
 * OnCreate prepares the scene context, gathers the building views and calls Init, which hands each
 * view its town hex and the context. A click travels from screen point to ray, to collider, to the
 * BuildTown above it, which decides what to open. The HUD canvas is hidden when the town is
 * enabled and shown again when it is destroyed.
 */
namespace Hexhold.WorldMap;

/// <summary>The root of the town scene: binds the building views to the town's hexes and passes clicks to them.</summary>
public sealed class Town : Component
{
    internal TownSceneContext _context = null!;
    private BuildTown[] _builds = [];

    public void Init()
    {
        // Without a living world the views get neither hex nor context.
        if (!WorldStatic.instance.IsAlive())
            return;
        foreach (var view in _builds)
        {
            view.Init(WorldStatic.GetTownHex(view._buildType));
            view.Init(_context);
        }
    }

    /// <summary>The object of the click shape under a screen point.</summary>
    public SceneObject? RaycastBuildingClickCollider(Vector2 screenPoint) =>
        Physics.Raycast(_context.townCamera.ScreenPointToRay(screenPoint), out var hit, 1 << _context.layerBuildings)
            ? hit.Object
            : null;

    public bool IsPointerOverClickableTownObject(Vector2 screenPoint) =>
        RaycastBuildingClickCollider(screenPoint) != null;

    public bool TryClickOnBuilding(Vector2 screenPoint)
    {
        var view = RaycastBuildingClickCollider(screenPoint)?.GetInParent<BuildTown>();
        view?.OnBuildingClicked();
        // True means a building was hit, even if the view ignored the click, for instance because
        // the tutorial forbids it.
        return view != null;
    }

    protected override void OnCreate()
    {
        _context.Init();
        _context.isUserInputEnabled = true;
        Time.Scale = 1;
        // The search starts at the parent, so views beside this object are found too. It must
        // precede Init, which walks this array.
        _builds = [.. Object.Parent!.GetAllInChildren<BuildTown>()];
        Init();
    }

    protected override void OnEnable() => ShowHexOverlays(false);

    protected override void OnDestroy() => ShowHexOverlays(true);

    private static void ShowHexOverlays(bool isShown)
    {
        if (PopupManager.instance.IsAlive())
            PopupManager.canvasHUD.SetActive(isShown);
    }
}
