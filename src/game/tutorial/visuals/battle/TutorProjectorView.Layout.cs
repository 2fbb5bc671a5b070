/*
 * Builds the projector's objects: a faint additive beam and a round spot that doubles as a mask
 * cutout, both handed to the view component, which is added last.
 */
namespace Hexhold.Tutoring;

public sealed partial class TutorProjectorView
{
    private static readonly Vector2 SpotSize = new(9.5f, 8.4f);

    public static readonly Template<TutorProjectorView> Template = new(Build);

    private static TutorProjectorView Build()
    {
        var root = new SceneObject("Tutor Projector");
        var beam = root.AddChild("Beam")
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprites.Get("ui/tutor_beam"),
                    Material = Material.Additive,
                    Alpha = 0.17f,
                    SortingLayer = SortingLayer.FX,
                }
            );

        // Buildings rise from their position, so the light is centred a little above it.
        var spot = TutorMaskCutout.AddTo(root, "Spot", isRound: true, seenBy: new CameraSelector()).At(0, 0.9f);
        // Brings the sprite to SpotSize whatever its own size: one 4.75 wide is scaled by 2. The
        // view records this scale and the beam's alpha of 0.17 as what thickness 1 and brightness
        // 1 look like.
        spot.Object.LocalScale = (SpotSize / spot.Sprite!.WorldSize).ToVector3(1);
        spot.Object.Add(new TutorMaskUpdater { _position = true });
        return root.Add(new TutorProjectorView { _beam = beam, _spot = spot });
    }
}
