/*
 * Shows free and owned builders as a pair, and the buy button while fewer are owned than the
 * settings have entries for. OnStart subscribes the update to its events and then runs it once for
 * the first display.
 */
namespace Hexhold.WorldScreens;

/// <summary>The player's free builders, and the way to hire another.</summary>
public sealed class UIViewerBuilders : Component
{
    internal Label _valueText = null!;
    internal SceneObject _buttonBuy = null!;

    public void BuildersUpdate()
    {
        var owned = GameManager.User.builders;
        // With 3 owned and 2 building points the text is 1/3; with 4 points it is 0/3, not a
        // negative number.
        _valueText.Text = $"{Math.Max(0, owned - WorldStatic.GetBuildingPoints())}/{owned}";
        _buttonBuy.SetActive(owned < DataManager.DataSettings.forgeSettings.builders.Count);
    }

    public void ShowShop() => PopupManager.ShowPopup<PopupBuyBuilders>().Init(false);

    protected override void OnStart()
    {
        WorldEvents.WorldInited.Subscribe(BuildersUpdate);
        ShopEvents.BuildersChanged.Subscribe(BuildersUpdate);
        BuildingEvents.BuildStatusChanged.Subscribe(BuildersUpdate);
        BuildersUpdate();
    }
}
