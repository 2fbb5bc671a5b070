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

    public PopupCaravanPath() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void SetData(Hex hex)
    {
        _hex = hex;
        _labelBuildType.Text = hex.data.buildData?.buildBase?.name ?? hex.hexBase.name;
    }

    public void SetData(object[] args)
    {
        SetData((Hex)args[0]);
        _buttonOkFail.SetActive((bool)args[2]);
    }

    public void ClickGroundComplete(object[] args) => SetData((Hex)args[0]);

    public void StartMove()
    {
        _buttonMove.Interactable = false;
        EventDispatcher.SendEvent(EventName.BuildingConstructionMoveStart);
    }

    public void ClickOk() => Close();

    public void ClickCancel()
    {
        Close();
        EventDispatcher.SendEvent(EventName.CameraZoomUndo);
        EventDispatcher.SendEvent(EventName.SquadPathCancel);
        EventDispatcher.SendEvent(EventName.HUDMapAnimatorSelectHexOut);
    }

    protected override void OnCreate()
    {
        _buttonOkFail.SetActive(false);
        EventDispatcher.SendEvent(EventName.CameraZoom, ChoosingZoom);
        EventDispatcher.Subscribe(EventName.ClickGroundComplete, ClickGroundComplete);
        EventDispatcher.Subscribe(EventName.PopupConstructionSetData, SetData);
    }

    protected override void LateUpdate()
    {
        // The handle rests only while it is dragged.
        if (!Input.MouseHeld)
            _buttonMove.Interactable = true;
        if (_hex.IsAlive() && Camera.Main is { } camera)
            Object.Position = PopupManager.WorldToCanvasPosition(camera, _hex.Position).ToVector3();
    }

    private static PopupCaravanPath Build()
    {
        var root = new RectObject(nameof(PopupCaravanPath)).Sized(0, 0);
        var popup = root.Add<PopupCaravanPath>();
        popup._labelBuildType = root.AddValue("Name", "", TextStyle.Title, 640).At(0, 150);
        popup._buttonMove = root.AddRoundButton("Move", "icons/boot", null, 112, UIColor.Orange);
        popup._buttonMove.Object.Add<PointerRelay>().Down += _ => popup.StartMove();
        root.AddRoundButton("Cancel", "icons/close", popup.ClickCancel, 112, UIColor.Red).At(-80, -140).OnEscape();
        root.AddRoundButton("Ok", "icons/check", popup.ClickOk, 112, UIColor.Blue).At(80, -140);
        var refused = root.AddPanel("Refused", "ui/round_grey", 120, 120).At(80, -140).Solid();
        refused.AddIcon("Icon", "icons/lock", 66);
        popup._buttonOkFail = refused;
        return popup;
    }
}
