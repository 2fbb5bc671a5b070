/*
 * Floats a name with move, cancel and ok buttons over the hex now chosen. Creation zooms the
 * camera and subscribes to ClickGroundComplete and PopupConstructionSetData, which both end in
 * SetData; LateUpdate then keeps the popup over the stored hex. Cancel sends events for the zoom,
 * the path and the selection after closing, while ok just closes.
 */
namespace Hexhold.WorldScreens;

/// <summary>Follows the hex that is being chosen as the end of a caravan's path.</summary>
public sealed class PopupCaravanPath : PopupBase
{
    public static readonly Template<PopupCaravanPath> Template = new(Build);

    private const float ChoosingZoom = 100;

    private Label _labelBuildType = null!;
    private Button _buttonMove = null!;
    private SceneObject _buttonOkFail = null!;
    private Hex? _hex;

    /// <summary>
    /// The map has to stay in view while a hex is being chosen, so the popup sets no background and
    /// leaves the cameras on.
    /// </summary>
    public PopupCaravanPath() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void SetData(Hex hex)
    {
        _hex = hex;
        // The building's name comes first; a hex without a building shows the name of its base.
        _labelBuildType.Text = hex.data.buildData?.buildBase?.name ?? hex.hexBase.name;
    }

    public void SetData(Hex hex, BuildBase building, bool isRefused)
    {
        SetData(hex);
        // The refused panel lies over the ok button at the same spot and is solid, so while it
        // shows it takes the clicks meant for ok.
        _buttonOkFail.SetActive(isRefused);
    }

    public void ClickGroundComplete(Hex hex) => SetData(hex);

    public void StartMove()
    {
        _buttonMove.Interactable = false;
        BuildingEvents.BuildingConstructionMoveStart.Send();
    }

    public void ClickOk() => Close();

    public void ClickCancel()
    {
        Close();
        CameraEvents.CameraZoomUndo.Send();
        SquadEvents.SquadPathCancel.Send();
        WorldEvents.HUDMapAnimatorSelectHexOut.Send();
    }

    protected override void OnCreate()
    {
        _buttonOkFail.SetActive(false);
        CameraEvents.CameraZoom.Send(ChoosingZoom, false);
        WorldEvents.ClickGroundComplete.Subscribe(ClickGroundComplete);
        BuildingEvents.PopupConstructionSetData.Subscribe(SetData);
    }

    protected override void LateUpdate()
    {
        // The handle rests only while it is dragged.
        if (!Input.MouseHeld)
            _buttonMove.Interactable = true;
        // Until SetData brings a hex there is nothing to follow, and the popup stays where it is.
        if (_hex.IsAlive() && Camera.Main is { } camera)
            Object.Position = PopupManager.WorldToCanvasPosition(camera, _hex.Position).ToVector3();
    }

    private static PopupCaravanPath Build()
    {
        var root = new RectObject(nameof(PopupCaravanPath)).Sized(0, 0);
        var popup = root.Add<PopupCaravanPath>();
        popup._labelBuildType = root.AddValue("Name", "", TextStyle.Title, 640).At(0, 150);
        popup._buttonMove = root.AddRoundButton("Move", "icons/boot", null, 112, UIColor.Orange);
        // Bound to the press and not to a click, because the drag begins while the button is still
        // held.
        popup._buttonMove.Object.Add<PointerRelay>().Down += _ => popup.StartMove();
        root.AddRoundButton("Cancel", "icons/close", popup.ClickCancel, 112, UIColor.Red).At(-80, -140).OnEscape();
        root.AddRoundButton("Ok", "icons/check", popup.ClickOk, 112, UIColor.Blue).At(80, -140);
        var refused = root.AddPanel("Refused", "ui/round_grey", 120, 120).At(80, -140).Solid();
        refused.AddIcon("Icon", "icons/lock", 66);
        popup._buttonOkFail = refused;
        return popup;
    }
}
