using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The marks that people leave on the land: the enemy's camps and the realm's roads.</summary>
internal sealed class Outposts : IPainter
{
    private const int Ranks = 6;

    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Enumerable
                .Range(0, Ranks)
                .Select(i => MapSprite($"world/outpost_{i}", Frame.Standing(110, 84, 24), () => Camp(i))),
            MapSprite("world/road", Frame.Centred(144, 29), Road, 1.75) with
            {
                KeepsMargins = true,
            },
        ];

    /// <summary>From a lone tent to a stone keep, with more sentries the stronger it is.</summary>
    private static Drawing Camp(int rank)
    {
        var shelter = rank switch
        {
            0 => Tent(Red, flag: true).At(-4, -2, .62),
            1 => Tent(Red).At(11, -7, .5) + Tent(Red, flag: true).At(-8, -1, .68),
            2 => Palisade(30, 14, PI, Tau).Scaled(.8) + Tent(Red).At(11, -4, .5) + Tent(Red, flag: true).At(-7, 0, .72),
            3 => Palisade(30, 14, PI, Tau).Scaled(.8) + Architecture.Tower(0, 0, 8, 25, flag: Red).At(0, -2),
            4 => Keep(12) + Architecture.Tower(0, 0, 7, 26, roof: Red).At(13, 1),
            _ => Architecture.Tower(0, 0, 8, 34, roof: Red, flag: Red).At(0, -9)
                + Keep(15)
                + AtEach([(-17, 1), (17, 1)], () => Architecture.Tower(0, 0, 6, 22, roof: Red)),
        };
        Point[] posts = [(14, 8), (-15, 9), (0, 13)];
        return Yard(19 + 2 * rank, 10 + rank) + shelter.Inked(1.1) + AtEach(posts.Take(1 + rank / 2), Sentry);
    }

    private static Drawing Keep(double height) =>
        Architecture.Bastion(
            -9,
            -9,
            18,
            18,
            height,
            Fabric.Ashlar,
            left: Architecture.Banner(6, -height + 1, Red, 6, 9)
        );

    private static Drawing Sentry() =>
        (Shadow(2, 0, 11, 4) + Soldiers.Swordsman(new Pose(Motion.Idle, 0, false), Red)).Scaled(.52);

    /// <summary>From one hex's centre to the next, seen from above. It has no edge line, so that stretches join.</summary>
    private static Drawing Road()
    {
        var course = Sample([(-60, 0), (-28, -4), (28, 4), (60, 0)]);
        var track = Line(course);
        return Stroke(track, "#c4bc68", 15).Blurred(1.5, .55)
            + Stroke(track, Dirt, 12)
            + Stroke(track, Light(Dirt, .4), 4.5, .7)
            + AtEach(course.Select(place => place + Polar(Between(0, Tau), 4)), () => Fill(Circle(0, 0, 1), "#b8945c"));
    }
}
