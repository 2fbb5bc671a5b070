/*
 * A start event marks the hexes that accept the building, places a board on one of them and opens
 * the popup. A move event then begins a drag, during which LateUpdate takes the board to the hex
 * under the pointer and tells the popup, until the mouse is released. The end event clears what
 * was placed under the areas object.
 */
namespace Hexhold.WorldMap;

/// <summary>Shows where a chosen building may go and lets the player drag its board from hex to hex.</summary>
public sealed partial class BuildingConstruction : Component
{
    internal SceneObject _rootAreas = null!;
    /// <summary>
    /// Set when construction starts. LateUpdate may rely on it, because a drag needs a living board
    /// and the board is made in that same step.
    /// </summary>
    private MapHex _currentMapHex = null!;
    private Hex? _currentHex;
    private BuildBase? _buildBase;
    private List<Hex> _listHex = [];
    private bool _isProjectMove;
    private AreaBuildBoard? _areaBuild;

    protected override void OnCreate()
    {
        BuildingEvents.BuildingConstructionStart.Subscribe(BuildingConstructionStart);
        BuildingEvents.BuildingConstructionMoveStart.Subscribe(BuildingConstructionMoveStart);
        BuildingEvents.BuildingConstructionEnd.Subscribe(BuildingConstructionEnd);
    }

    protected override void LateUpdate()
    {
        if (!_isProjectMove)
            return;

        var hex = _currentMapHex.SelectHex(MapHexBasis.GetPosition(InputManager.CurrentPoint), false);
        // Work is done only when the pointer reaches another hex; off the map the board stays
        // where it was. The board may also have been removed in the middle of a drag, hence the
        // check that it is alive.
        if (hex != null && hex != _currentHex && _buildBase != null && _areaBuild.IsAlive())
        {
            _currentHex = hex;
            var fail = !Accepts(hex, _buildBase);
            _areaBuild.SetData(hex, _buildBase, fail);
            BuildingEvents.PopupConstructionSetData.Send(hex, _buildBase, fail);
        }
        if (!Input.MouseHeld)
            SetMoving(false);
    }

    private static bool Accepts(Hex hex, BuildBase building) =>
        hex.IsBelongToHuman()
        && hex.buildStatus == BuildStatus.None
        && DataManager.CheckBuildByHex(building.type, hex.data.type);

    private static Hex? NearestToCamera(List<Hex> hexes) =>
        hexes.MinBy(hex => Vector3.Distance(hex.Position, CameraManager.currentPosition));

    private void BuildingConstructionStart(BuildBase building)
    {
        // Read before HexUnselect is sent, since that event may clear the selection.
        var selected = World.HexSelected;
        _buildBase = building;
        _currentMapHex = WorldStatic.CurrentMapHex!;
        _listHex = _currentMapHex.hexs.FindAll(hex => Accepts(hex, building));

        HexEvents.HexUnselect.Send();
        // Clears what an earlier start left behind. It must come before the new markers, which go
        // under the same object and would be removed with the rest.
        BuildingConstructionEnd();
        foreach (var site in _listHex)
            SiteMarker.Instantiate(site.Position, _rootAreas);

        var fail = _listHex.Count == 0;
        // The selected hex is preferred if it accepts the building, then the accepting hex nearest
        // the camera. If none accepts, the board still needs a place, so it goes to the hex at the
        // camera or the nearest of all, shown as refused. MinBy gives null for an empty list,
        // which lets the chain go on.
        _currentHex =
            _listHex.Find(hex => hex == selected)
            ?? NearestToCamera(_listHex)
            ?? WorldStatic.GetHexByPosition(CameraManager.currentPosition)
            ?? NearestToCamera(_currentMapHex.hexs)!;

        CameraEvents.CameraTarget.Send(_currentHex.Object);
        _areaBuild = AreaBuildBoard.Template.Instantiate(_rootAreas);
        _areaBuild.SetData(_currentHex, building, fail);
        PopupManager.ShowPopup<HUDHexConstruction>(false).SetData(_currentHex, building, fail);
    }

    private void BuildingConstructionMoveStart()
    {
        if (_areaBuild.IsAlive())
            SetMoving(true);
    }

    private void BuildingConstructionEnd() => Lib.RemoveObjects(_rootAreas);

    private void SetMoving(bool isMoving) =>
        _isProjectMove = InputManager.isFreeze = InputManager.isMouseDown = isMoving;
}
