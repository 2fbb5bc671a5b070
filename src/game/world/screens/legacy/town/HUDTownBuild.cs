/*
 * Shows a building's level on a small badge in the town. Init needs two things: the hex, which
 * gives the level, and a scene object, which gives the position and decides how long the overlay
 * is needed. A later change of level appears when BuildInfoUpdate is called.
 */
namespace Hexhold.WorldScreens;

/// <summary>A HUD panel that follows one town building with its level.</summary>
public sealed class HUDTownBuild : HexOverlay
{
    public static readonly Template<HUDTownBuild> Template = new(Build);

    private Label _labelLevel = null!;
    private SceneObject? _targetFollow;

    // The town hides the forward HUD layer, which holds the map's overlays.
    public HUDTownBuild() => _attributes.IsBack = true;

    /// <summary>
    /// Without a live town context the base camera is used.
    /// </summary>
    private protected override Camera? ViewCamera => TownSceneContext.instance.OrNull()?.townCamera ?? base.ViewCamera;

    public HUDTownBuild Init(Hex hex, SceneObject targetFollow)
    {
        (_hex, _targetFollow) = (hex, targetFollow);
        BuildInfoUpdate();
        return this;
    }

    /// <summary>
    /// A missing hex or building reads as level 0.
    /// </summary>
    public void BuildInfoUpdate() => _labelLevel.Text = Numerals.Of(_hex?.buildMap?.level ?? 0);

    private protected override bool IsNeeded(Hex hex) => _targetFollow.IsAlive();

    /// <summary>
    /// This needs a live target, which is what IsNeeded tests for.
    /// </summary>
    private protected override Vector3 PointOver(Hex hex) => _targetFollow!.Position;

    private static HUDTownBuild Build()
    {
        var (hud, root) = BuildOverlay<HUDTownBuild>();
        hud._labelLevel = root.AddPanel("Badge", "ui/badge_level", 64, 64)
            .At(-84, 30)
            .AddValue("Level", "", TextStyle.Light, 50)
            .At(0, 2);
        return hud;
    }
}
