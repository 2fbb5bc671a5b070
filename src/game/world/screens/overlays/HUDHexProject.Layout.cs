/*
 * Builds the project overlay: an empty root that BuildMarkers fills, and a callout with advice.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexProject
{
    public static readonly Template<HUDHexProject> Template = new(Build);

    private SceneObject _advice = null!;

    private static HUDHexProject Build()
    {
        var (hud, root) = BuildOverlay<HUDHexProject>();
        hud._rootRes = root.AddRect("Needs").At(0, 160);
        // Keeps the whole callout, not just its label, since Init moves it and Refresh switches
        // it.
        hud._advice = root.AddCallout("Advice", "Map.Project.Callout", 400, 100).Rect.Parent!;
        return hud;
    }
}
