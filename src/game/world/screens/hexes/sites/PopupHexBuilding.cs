namespace Hexhold.WorldScreens;

/// <summary>A building under construction, with its timer and the ways to hurry it.</summary>
public sealed partial class PopupHexBuilding : PopupHexSite
{
    private SpeedUpPanel _speedUp = null!;
    private SceneObject _buttonStore = null!;

    private protected override bool ShowsOutput => true;

    public override void Init(Hex hex, bool showStore)
    {
        OpenSite(hex, showStore, HexOverlay.Find<HUDHexBuilding>(hex));
        _buttonStore.SetActive(hex.storeAmount > 0);
        _speedUp.Init(hex, countsDays: false);
    }
}
