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
        _labelAdvice.Text = fail ? Texts.Format("Map.Place.Refused", terrains) : Texts.Get("Map.Place.Advice");
    }

    public void SetData(object[] args) => SetData((Hex)args[0], (BuildBase)args[1], (bool)args[2]);

    public void StartMove() => EventDispatcher.SendEvent(EventName.BuildingConstructionMoveStart);

    public void ClickOk()
    {
        if (_hex is not { } hex || IsRefused || !HexRules.RequireCleared(hex))
            return;
        Close();
        EventDispatcher.SendEvent(EventName.SetBuildOnHex, hex, _buildBase.type, 1);
        EventDispatcher.SendEvent(EventName.BuildingConstructionEnd);
        EventDispatcher.SendEvent(EventName.ClickGround, hex.Position);
        EventDispatcher.SendEvent(EventName.CameraTarget, hex.Object);
        EventDispatcher.SendEvent(EventName.CameraZoomUndo);
    }

    public void ClickCancel()
    {
        // Confirming selects the hex, which must not count as calling the placement off.
        if (IsClosing)
            return;
        Close();
        EventDispatcher.SendEvent(EventName.BuildingConstructionEnd);
        EventDispatcher.SendEvent(EventName.CameraZoomUndo);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonOkFail.SetActive(false);
        EventDispatcher.SendEvent(EventName.CameraZoom, PlacementZoom);
        EventDispatcher.Subscribe(EventName.PopupConstructionSetData, SetData);
        EventDispatcher.Subscribe(EventName.HexSelected, ClickCancel);
    }
}
