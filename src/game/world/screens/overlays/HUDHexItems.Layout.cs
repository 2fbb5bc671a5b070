/*
 * Lays out an overlay for goods over a hex: a root for the needs, the store's bubble above it and
 * a bobbing pointer on top, which starts hidden.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexItems
{
    public static readonly Template<HUDHexItems> Template = new(Build);

    private static HUDHexItems Build()
    {
        var (hud, root) = BuildOverlay<HUDHexItems>();
        root.Add<TutorMarkedObject>();
        hud._rootRes = root.AddRect("Needs").At(0, 96);
        hud._itemStore = UIHexItemStore.AddTo(root).At(0, 190);
        hud._cue = root.AddImage("Cue", "ui/pointer").At(0, 320).Hidden().Object;
        hud._cue.Add<Bobbing>();
        return hud;
    }
}
