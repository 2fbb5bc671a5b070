/*
 * Sorts a clicked hex into impassable, foreign or own and opens the matching screen. HUDHexInfo,
 * the menu for own hexes, derives from this class and overrides Init, so opening it does not sort
 * the hex a second time.
 */
namespace Hexhold.WorldScreens;

/// <summary>Decides which screen a clicked hex gets, and closes at once.</summary>
public class HUDHex : HexOverlay
{
    internal static readonly Template<HUDHex> Dispatcher = new(() => new RectObject(nameof(HUDHex)).Add<HUDHex>());

    public virtual void Init(Hex hex)
    {
        _hex = hex;
        // Asked before ownership, so an impassable hex gets its own popup whoever holds it.
        if (hex.data.isImpassable)
        {
            PopupManager.ClosePopups<HUDHexInfo>();
            PopupManager.ShowPopup<PopupHexImpassable>().Init(hex);
        }
        else if (!hex.IsBelongToHuman())
        {
            PopupManager.ClosePopups<HUDHexInfo>();
            PopupManager.ShowPopup<PopupHexEnemy>().Init(hex, false);
        }
        else
        {
            PopupManager.ClosePopups<HUDHexVillage>();
            // An own hex in the Destroy state gets no menu.
            if (hex.buildStatus != BuildStatus.Destroy)
                PopupManager.ShowPopup<HUDHexInfo>().Init(hex);
        }
        Close();
    }
}
