/*
 * Marks a hex with a tinted glow and a shield icon, both set 30 above the overlay's origin. Init
 * only stores the hex, because the picture is the same for any hex.
 */
namespace Hexhold.WorldScreens;

/// <summary>A shield over a hex that a Fort protects.</summary>
public sealed class HUDHexFortProtection : HexInfoOverlay
{
    public static readonly Template<HUDHexFortProtection> Template = new(Build);

    public void Init(Hex hex) => _hex = hex;

    private static HUDHexFortProtection Build()
    {
        var (hud, root) = BuildOverlay<HUDHexFortProtection>();
        root.AddImage("Highlight", "ui/glow").Sized(220, 220).Tinted(Theme.Mist).At(0, 30);
        root.AddIcon("Shield", "icons/item_22", 110).At(0, 30);
        return hud;
    }
}
