/*
 * Sends the given hexes to be highlighted, then closes and sends the unhighlight event once a hex
 * is selected or a popup opens. The back button takes the same way out before it shows the economy
 * popup.
 */
namespace Hexhold.WorldScreens;

/// <summary>Highlights a set of producing hexes on the map until the player does anything else.</summary>
public sealed partial class UIEconomyScreen : PopupBase
{
    public UIEconomyScreen() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void Init(List<Hex> hexes)
    {
        Log.Info($"Highlighting {hexes.Count} hexes");
        HexEvents.HexHighlighted.Send(hexes);
        HexEvents.HexUnselected.Send();
        PopupManager.ClosePopups<HUDHex>();
        HexEvents.HexSelected.Subscribe(CloseEconomyScreen);
        UIEvents.PopupOpen.Subscribe(CloseEconomyScreen);
    }

    public void CloseEconomyScreen()
    {
        PopupManager.ClosePopups<UIEconomyScreen>();
        HexEvents.HexUnhighlighted.Send();
    }

    public void BackToEconomyPopup()
    {
        // This goes first, so the highlight is dropped before the economy popup opens.
        CloseEconomyScreen();
        PopupManager.ShowPopup<PopupEconomy>().Init();
    }
}
