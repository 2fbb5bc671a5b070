namespace Hexhold.WorldScreens;

/// <summary>Follows the hex that is being chosen as the end of a caravan's path.</summary>
public sealed class PopupCaravanPath : PopupBase
{
    private const float ChoosingZoom = 100;

    internal Button _buttonMove = null!;
    internal SceneObject _buttonOkFail = null!;
    private Hex? _hex;

    public PopupCaravanPath() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void SetData(Hex hex) => _hex = hex;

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

    protected override void Update()
    {
        if (_hex.IsAlive() && Camera.Main is { } camera)
            Object.Position = PopupManager.WorldToCanvasPosition(camera, _hex.Position).ToVector3();
    }
}
