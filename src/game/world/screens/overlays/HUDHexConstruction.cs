/*
 * Guides the placing of a new building. Each proposed hex arrives through SetData, by event or
 * direct call, together with whether it is refused. ClickOk and ClickCancel both close the
 * overlay, end the construction mode and undo the zoom that OnCreate asked for; only ClickOk sends
 * the building to the hex.
 */
namespace Hexhold.WorldScreens;

/// <summary>The handle and the two buttons with which a new building is placed.</summary>
public sealed partial class HUDHexConstruction : HexOverlay
{
    private const float PlacementZoom = 100;

    private Label _labelBuildType = null!;
    private Label _labelAdvice = null!;
    private SceneObject _buttonOkFail = null!;
    private BuildBase _buildBase = null!;

    /// <summary>Whether the building may not stand on the proposed hex.</summary>
    public bool IsRefused => _buttonOkFail.ActiveSelf;

    public void SetData(Hex hex, BuildBase buildBase, bool fail)
    {
        _hex = hex;
        _buildBase = buildBase;
        _buttonOkFail.SetActive(fail);
        _labelBuildType.Text = buildBase.name;
        var terrains = string.Join(", ", DataManager.GetHexsByBuild(buildBase.type).Select(terrain => terrain.name));
        // A refusal names the terrains on which this type of building may stand.
        _labelAdvice.Text = fail ? Texts.Format("Map.Place.Refused", terrains) : Texts.Get("Map.Place.Advice");
    }

    public void StartMove() => BuildingEvents.BuildingConstructionMoveStart.Send();

    public void ClickOk()
    {
        // Nothing happens without a hex, on a refused one, or on one that RequireCleared turns
        // down; the overlay then stays open for another choice.
        if (_hex is not { } hex || IsRefused || !HexRules.RequireCleared(hex))
            return;
        // Closes before the events go out, because the ground click below can select the hex and
        // so call ClickCancel, which gives up once IsClosing is true.
        Close();
        BuildingEvents.SetBuildOnHex.Send(hex, _buildBase.type, 1);
        BuildingEvents.BuildingConstructionEnd.Send();
        WorldEvents.ClickGround.Send(hex.Position);
        CameraEvents.CameraTarget.Send(hex.Object);
        CameraEvents.CameraZoomUndo.Send();
    }

    public void ClickCancel()
    {
        // Confirming selects the hex, which must not count as calling the placement off.
        if (IsClosing)
            return;
        Close();
        BuildingEvents.BuildingConstructionEnd.Send();
        CameraEvents.CameraZoomUndo.Send();
    }

    protected override void OnCreate()
    {
        // Enters the overlay in the list that Find searches.
        base.OnCreate();
        _buttonOkFail.SetActive(false);
        CameraEvents.CameraZoom.Send(PlacementZoom, false);
        BuildingEvents.PopupConstructionSetData.Subscribe(SetData);
        // Selecting a hex during placement calls it off.
        HexEvents.HexSelected.Subscribe(ClickCancel);
    }
}
