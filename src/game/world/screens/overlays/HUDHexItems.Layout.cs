namespace Hexhold.WorldScreens;

public sealed partial class HUDHexItems
{
    public static readonly Template<HUDHexItems> Template = new(Build);

    private static HUDHexItems Build()
    {
        var (hud, root) = BuildOverlay<HUDHexItems>();
        root.Add<TutorMarkedObject>();
        hud._rootRes = root.AddRect("Needs").At(0, 112);
        hud._itemStore = UIHexItemStore.AddTo(root).At(-56, 220);
        return hud;
    }
}
