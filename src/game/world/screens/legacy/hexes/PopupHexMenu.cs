namespace Hexhold.WorldScreens;

/// <summary>A small menu that follows a hex on screen.</summary>
public sealed class PopupHexMenu : PopupBase
{
    internal Label _labelBuildType = null!;
    internal SceneObject _buildTrue = null!;
    internal SceneObject _buildFalse = null!;
    private Hex _hex = null!;

    public PopupHexMenu() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void Init(Hex hex)
    {
        _hex = hex;
        var building = hex.data.buildData?.buildBase;
        _buildTrue.SetActive(building != null);
        _buildFalse.SetActive(building == null);
        _labelBuildType.Text = building?.name ?? hex.hexBase.name;
    }

    public void HexBuilding()
    {
        CloseAndSend(EventName.HexUnselect);
        PopupManager.ShowPopup<PopupHex>().Init(_hex, false);
    }

    public void BuildAction() => CloseAndSend(EventName.TownBuildSelect, _hex);

    public void HeroInfo() => Close();

    public void HeroMove() => CloseAndSend(EventName.SquadMoveStart, _hex);

    protected override void OnCreate()
    {
        OnCloseStart.Subscribe(_ => PopupManager.ClosePopups<PopupHex>());
        EventDispatcher.Subscribe(EventName.SquadSelected, Close);
    }

    protected override void Update()
    {
        if (_hex.IsAlive() && Camera.Main is { } camera)
            Object.Position = PopupManager.WorldToCanvasPosition(camera, _hex.Position).ToVector3();
    }

    private void CloseAndSend(EventName name, params object[] args)
    {
        Close();
        EventDispatcher.SendEvent(name, args);
    }
}
