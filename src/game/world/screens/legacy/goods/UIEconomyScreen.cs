namespace Hexhold.WorldScreens;

/// <summary>Highlights a set of producing hexes on the map until the player does anything else.</summary>
public sealed partial class UIEconomyScreen : PopupBase
{
    public UIEconomyScreen() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void Init(List<Hex> hexes)
    {
        Log.Info($"Highlighting {hexes.Count} hexes");
        EventDispatcher.SendEvent(EventName.HexHighlighted, [.. hexes]);
        EventDispatcher.SendEvent(EventName.HexUnselected);
        PopupManager.ClosePopups<HUDHex>();
        EventDispatcher.Subscribe(EventName.HexSelected, CloseEconomyScreen);
        EventDispatcher.Subscribe(EventName.PopupOpen, CloseEconomyScreen);
    }

    public void CloseEconomyScreen()
    {
        PopupManager.ClosePopups<UIEconomyScreen>();
        EventDispatcher.SendEvent(EventName.HexUnhighlighted);
    }

    public void BackToEconomyPopup()
    {
        CloseEconomyScreen();
        PopupManager.ShowPopup<PopupEconomy>().Init();
    }
}
