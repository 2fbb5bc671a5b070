/*
 * Turns hex, camera and targeting events into the position, colour and visibility of a set of
 * markers. Selecting a hex places the selection mark, the reach and the arrow together, and a
 * separate event shows the reach. Targeting runs from SelectTargetBegin to SelectTargetEnd: in
 * between, LateUpdate follows the pointer from cell to cell, and Aim and HexTargetOn judge each
 * new cell with the predicate given at the start.
 */
namespace Hexhold.WorldMap;

/// <summary>Draws the map's hex markers: selection, reach, drag target and highlights.</summary>
public sealed partial class VisualTools : Component
{
    private const int OwnColor = 0;
    private const int RefusedColor = 1;
    private const int TargetColor = 2;

    internal SceneObject _hexSelect = null!;

    /// <summary>Its first child marks a reach of one hex, its second a reach of three.</summary>
    internal SceneObject _hexVillageSelect = null!;
    internal SceneObject _hexTarget = null!;
    internal ArrowDirect _arrowDirect = null!;
    private SceneObject _hexHighlightHolder = null!;
    private Predicate<Hex> _accepts = _ => false;
    private bool _showArrowDirect;
    private Vector2Int _currentPoint;

    protected override void OnCreate()
    {
        // Both handlers are called directly, so that the markers start hidden before the first
        // event.
        HexUnselected();
        SelectTargetEnd();
        CameraEvents.InputCameraLayerSet.Subscribe(MoveToLayer);
        HexEvents.HexSelected.Subscribe(HexSelected);
        HexEvents.HexUnselected.Subscribe(HexUnselected);
        HexEvents.HexHighlighted.Subscribe(HexHighlighted);
        HexEvents.HexUnhighlighted.Subscribe(HexUnhighlighted);
        WorldEvents.SelectTargetBegin.Subscribe(SelectTargetBegin);
        WorldEvents.SelectTargetEnd.Subscribe(SelectTargetEnd);
        HexEvents.HexRadiusShow.Subscribe(HexRadiusShow);
        HexEvents.HexRadiusHide.Subscribe(HexRadiusHide);
    }

    protected override void LateUpdate()
    {
        if (!_showArrowDirect)
            return;
        if (!Input.MouseHeld)
        {
            // This class listens to its own event: SelectTargetEnd clears the flag and hides arrow
            // and target, while other listeners learn of the release too.
            WorldEvents.SelectTargetEnd.Send();
            return;
        }
        var cell = MapHexBasis.GetPosition(InputManager.CurrentPoint);
        // Aims only when the cell changes, so HexTargetChanged is not sent again each frame while
        // the pointer rests on one hex.
        if (cell != _currentPoint)
            Aim(cell);
    }

    private static bool IsOpenToPlayer(Hex hex) => !hex.data.isImpassable && hex.IsBelongToHuman();

    private static void Tint(SceneObject marker, Color color)
    {
        foreach (var renderer in marker.GetAllInChildren<Renderer>(includeInactive: true))
            renderer.Color = color;
    }

    private void MoveToLayer(float height, Vector3 point) => Object.Position = new Vector3(160, height, 128);

    private void HexSelected(Hex hex)
    {
        if (hex != null)
        {
            // The reach and arrow move along even while hidden, so HexRadiusShow needs no position
            // of its own.
            _hexSelect.Position = _hexVillageSelect.Position = _arrowDirect.Object.Position = hex.Position;
            Tint(_hexSelect, GameSettings.GetHexColorSelect(IsOpenToPlayer(hex) ? OwnColor : RefusedColor));
        }
        // A null hex fails the pattern too, which hides the mark.
        _hexSelect.SetActive(hex is { buildType: not (BuildType.Village or BuildType.Store) });
    }

    private void HexUnselected()
    {
        _hexSelect.SetActive(false);
        HexRadiusHide();
    }

    private void HexRadiusShow(int radius)
    {
        _hexVillageSelect.SetActive(true);
        // A radius other than 1 or 3 shows neither area.
        _hexVillageSelect.Children[0].SetActive(radius == 1);
        _hexVillageSelect.Children[1].SetActive(radius == 3);
    }

    private void HexRadiusHide() => _hexVillageSelect.SetActive(false);

    private void SelectTargetBegin(Vector3 startPoint, Predicate<Hex> accepts)
    {
        _accepts = accepts;
        InputManager.isMouseDown = true;
        _showArrowDirect = true;
        _arrowDirect.On(startPoint);
        // Aims at once at the start cell, which also replaces the cell left over from the previous
        // drag.
        Aim(MapHexBasis.GetPosition(startPoint));
    }

    private void SelectTargetEnd()
    {
        _showArrowDirect = false;
        _arrowDirect.Off();
        _hexTarget.SetActive(false);
    }

    private void Aim(Vector2Int cell)
    {
        // Stored even when the cell has no hex, so that an empty cell is looked up once and not in
        // each frame.
        _currentPoint = cell;
        HexTargetOn(WorldStatic.GetHexByPosition(cell));
    }

    private void HexTargetOn(Hex? hex)
    {
        _hexTarget.SetActive(hex != null);
        // Off the map the arrow keeps its last colour, and no target change is sent.
        if (hex == null)
            return;

        // The caller's rule comes first; an active tutorial can only narrow it further.
        var isAllowed = _accepts(hex) && (!Tutor.isTutorActive || TutorGameAgent.IsAllowedTargetHex(hex.position));
        _arrowDirect.Color = GameSettings.GetHexColorSelect(isAllowed ? TargetColor : RefusedColor);
        _hexTarget.Position = hex.Position;
        Tint(_hexTarget, _arrowDirect.Color);
        HexEvents.HexTargetChanged.Send(hex);
    }

    private void HexHighlighted(IEnumerable<Hex> hexes)
    {
        _hexHighlightHolder.SetActive(true);
        var markers = _hexHighlightHolder.Children;
        var used = 0;
        foreach (var hex in hexes)
        {
            // Markers of earlier highlights are reused first. With two children and three hexes,
            // only the third is instantiated.
            var marker = used < markers.Count ? markers[used] : HighlightMarker.Instantiate(_hexHighlightHolder);
            used++;
            marker.SetActive(true);
            marker.Position = hex.Position;
            PopupManager.ShowPopup<HUDHexInfoEconomy>(true).Init(hex);
        }
    }

    private void HexUnhighlighted()
    {
        foreach (var marker in _hexHighlightHolder.Children)
            marker.SetActive(false);
        PopupManager.ClosePopups<HUDHexInfoEconomy>();
        _hexHighlightHolder.SetActive(false);
    }
}
