namespace Hexhold.WorldScreens;

public sealed partial class HUDHexItems
{
    public static readonly Template<HUDHexItems> Template = new(Build);

    private static HUDHexItems Build()
    {
        var (hud, root) = BuildOverlay<HUDHexItems>();
        root.Add<TutorMarkedObject>();
        hud._rootRes = root.AddRect("Needs").At(0, 96);
        hud._itemStore = UIHexItemStore.AddTo(root).At(-72, 122);
        hud._itemStore.Object.LocalScale = new Vector3(0.88f);
        return hud;
    }
}
