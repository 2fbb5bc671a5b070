/*
 * Builds the scene objects of the cooldown panel in code. The template makes one dial for each
 * attack, stores it in the blackboard under the attack's name, adds the rage bar, and gives all of
 * this to a new controller. The controller later looks up a cooldown by each of those names, so
 * they must match the cooldown keys.
 */
namespace Hexhold.Bosses;

public sealed partial class BossCooldownUIController
{
    /// <summary>
    /// A step of 50 leaves a gap of 4 between dials 46 wide.
    /// </summary>
    private const float DialSize = 46;
    private const float DialStep = 50;
    private const float RageBarWidth = 168;

    /// <summary>A row of dials over a rage bar, floating so many scene units above the boss's feet.</summary>
    public static Template<BossCooldownUIController> TemplateFor(
        IReadOnlyList<(string Name, string Icon)> attacks,
        float height
    ) =>
        new(() =>
        {
            var root = new RectObject("BossCooldowns");
            var dials = root.Add<CooldownUIBlackboard>();
            // Centres the row on the panel: three dials land at -50, 0 and 50, and two at -25 and
            // 25. With no attacks only the rage bar is built.
            for (var i = 0; i < attacks.Count; i++)
                dials[attacks[i].Name] = AddDial(root, attacks[i].Name, attacks[i].Icon)
                    .At((i - (attacks.Count - 1) / 2f) * DialStep, 14);

            var track = root.AddImage("RageTrack", "ui/pill_dark").Sized(RageBarWidth, 12).At(0, -17);
            track.BorderScale = 0.4f;
            var fill = track.Rect.AddRect("Rage").Stretch(3).Add(new Image { Color = Color.Hex("#ff9a1f") });
            // The controller shows rage by setting FillAmount, which needs an image of the Filled
            // type.
            fill.Type = ImageType.Filled;
            return root.Add(
                new BossCooldownUIController
                {
                    _cooldownUIBlackboard = dials,
                    _rageFill = fill,
                    _height = height,
                }
            );
        });

    private static BossCooldownUI AddDial(RectObject parent, string name, string icon)
    {
        var dial = parent.AddRect(name).Sized(DialSize, DialSize);
        var blaze = dial.AddImage("Blaze", "ui/glow").Stretch(-22).Tinted(Color.Hex("#ff3a12"));
        dial.AddImage("Rim", "ui/round_navy").Stretch();
        dial.AddIcon("Icon", icon, DialSize * 0.6f);
        var shadow = dial.AddImage("Shadow", "ui/circle")
            .Stretch(4)
            .Tinted(Color.Black.WithAlpha(0.65f))
            .Filled(FillMethod.Radial360, 1f);
        // BossCooldownUI drives these two: it shrinks the shadow's fill with the remaining wait
        // and switches the whole blaze object on in rage.
        return dial.Add(new BossCooldownUI { _shadowImage = shadow, _rageParticles = blaze.Object });
    }
}
