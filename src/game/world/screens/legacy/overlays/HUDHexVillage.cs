namespace Hexhold.WorldScreens;

/// <summary>Over a village: what it is good for. Selecting a hex closes it.</summary>
public sealed class HUDHexVillage : HUDHex
{
    public static readonly Template<HUDHexVillage> Template = new(Build);

    public override void Init(Hex hex) => _hex = hex;

    private static HUDHexVillage Build()
    {
        var (hud, root) = BuildOverlay<HUDHexVillage>();
        root.AddCallout("Advice", "Map.Village.Callout", 400, 100).Rect.Parent!.At(0, -120);
        return hud;
    }
}
