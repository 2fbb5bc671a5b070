namespace Hexhold.WorldScreens;

/// <summary>A building's capacity and speed, with the way to its upgrade.</summary>
public sealed class UIPanelUpgrade : Component
{
    internal Label _labelStoreMax = null!;
    internal Label _labelSpeedProduce = null!;
    internal SceneObject _buttonUpgrade = null!;
    private Hex? _hex;

    public void Init(Hex hex)
    {
        _hex = hex;
        var building = hex.buildMap!;
        var isLimited = building.storeMax >= 0;
        _buttonUpgrade.SetActive(isLimited);
        _labelStoreMax.Text = isLimited ? Numerals.Of(building.storeMax) : Texts.Get("Map.Unlimited");
        _labelSpeedProduce.Text = Numerals.Of(building.buildData.buildLevel.GetParamValue(ParamType.ProduceSpeed));
    }

    public void ShowPopupUpgrade()
    {
        if (_hex is { CanBeUpgraded: true })
            PopupManager.ShowPopup<PopupBuildUpgrade>().Init(_hex, false);
    }
}
