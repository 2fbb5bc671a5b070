/*
 * Builds the overlay's objects, with the fan of inputs below the store bubble.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexItems
{
    private const float BubbleHeight = 160;

    /// <summary>The Town is taller than any other building.</summary>
    private const float TownBubbleHeight = 196;

    public static readonly Template<HUDHexItems> Template = new(Build);

    private static HUDHexItems Build()
    {
        var (hud, root) = BuildOverlay<HUDHexItems>();
        // NameTutorialMarkers looks for this marker on the root and logs an error without it.
        root.Add<TutorMarkedObject>();
        hud._rootRes = root.AddRect("Needs").At(0, 96);
        hud._itemStore = UIHexItemStore.AddTo(root).At(0, BubbleHeight);
        return hud;
    }
}
