using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The marks that people leave on the land: the enemy's camps and the realm's roads.</summary>
internal sealed class Outposts : IPainter
{
    private const int Variants = 3;

    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Enumerable
                .Range(0, Variants)
                .Select(i => MapSprite($"world/outpost_{i}", Frame.Standing(90, 70, 20), () => Camp(i))),
            MapSprite("world/road", Frame.Centred(144, 40), Road, 1.75) with
            {
                KeepsMargins = true,
            },
        ];

    private static Drawing Camp(int variant)
    {
        var shelter = variant switch
        {
            0 => Tent(Red, flag: true).At(-6, -2, .72).Inked(1.1) + Sentry().At(13, 6),
            1 => Architecture.Tower(0, 0, 7, 21, flag: Red).At(4, -3, .9).Inked(1.1) + Sentry().At(-11, 6),
            _ => (Palisade(27, 13, PI * 1.1, PI * 1.9).Scaled(.7) + Tent(Red, flag: true).At(-3, 0, .62)).Inked(1.1)
                + Campfire().At(14, 6, .75),
        };
        return Yard(21, 11) + shelter;
    }

    private static Drawing Sentry() =>
        (Shadow(2, 0, 11, 4) + Soldiers.Swordsman(new Pose(Motion.Idle, 0, false), Red)).Scaled(.52);

    /// <summary>From one hex's centre to the next, seen from above. It has no edge line, so that stretches join.</summary>
    private static Drawing Road()
    {
        var course = Sample([(-60, 0), (-28, -5), (28, 5), (60, 0)]);
        var track = Line(course);
        return Stroke(track, "#c4bc68", 17).Blurred(2, .55)
            + Stroke(track, Dirt, 12)
            + Stroke(track, Light(Dirt, .4), 4.5, .7)
            + AtEach(course.Select(place => place + Polar(Between(0, Tau), 4)), () => Fill(Circle(0, 0, 1), "#b8945c"));
    }
}
