/*
 * Paints each kind of battle building as one sprite per grade and side, along with a scaffold, two
 * lairs and a hammer. A table pairs a building type with the function that draws it from a grade
 * and a colour, and Sprites crosses that table with the grades and sides. The drawing itself is
 * put off: a sprite holds a lambda that seeds the random numbers by grade, draws, and then
 * enlarges the result.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Architecture;
using static Hexhold.Art.BattleArt;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The buildings that are fought over, in three grades and each side's colour.</summary>
internal sealed class BattleBuildings : IPainter
{
    /// <summary>
    /// Enlarges finished drawings, so the building methods work in coordinates 1.24 times smaller
    /// than drawing units: x = 40 lands at 49.6.
    /// </summary>
    private const double Size = 1.24;

    private static readonly Frame Room = Frame.Standing(216, 184, 70);

    /// <summary>
    /// The enum member's name, in lower case, becomes part of the sprite's name, so renaming a
    /// member renames its sprites. Ruin ignores the grade and sets its own seed, which gives a side
    /// the same ruin at all grades.
    /// </summary>
    private static readonly (BuildType Type, Func<int, Color, Drawing> Draw)[] Kinds =
    [
        (BuildType.Barracks, Garrison.Barracks),
        (BuildType.Archery, Garrison.Archery),
        (BuildType.Stable, Garrison.Stable),
        (BuildType.Tower, Garrison.Watchtower),
        (BuildType.Trebushet, Garrison.Trebuchet),
        (BuildType.Castle, Settlements.Castle),
        (BuildType.House, Homestead),
        (BuildType.Mill, Mill),
        (BuildType.Ruin, (_, side) => Seeded(4, () => Ruin(side))),
    ];

    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. from kind in Kinds
            from look in Enumerable.Range(1, Looks)
            from side in Sides
            select BattleSprite(
                $"{kind.Type.ToString().ToLowerInvariant()}_{look}_{side.Name}",
                Room,
                () => Seeded(look, () => kind.Draw(look, side.Color)).Scaled(Size)
            ),
            BattleSprite("scaffolding", Room, () => Markers.Scaffolding().Scaled(Size)),
            BattleSprite("cemetery", Room, () => Lairs.Cemetery().Scaled(Size)),
            BattleSprite("den", Room, () => Lairs.BearsDen().Scaled(Size)),
            BattleSprite(
                "hammer",
                Frame.Standing(28, 30, 8),
                () => (Rod("M0 4V-18", Wood, 3) + Cel(Box(-9, -25, 18, 10, 2), Steel, 2, 1)).Inked(1)
            ),
        ];

    /// <summary>
    /// The main house is 17 high at grade 1, 21 at grade 2 and 25 at grade 3. Grade 2 adds the
    /// plank house, and grade 3 the tower as well.
    /// </summary>
    private static Drawing Homestead(int look, Color side) =>
        Lot(
            look,
            When(look > 1, House(-9, -8, 18, 16, 13, side, Fabric.Planks).At(-25, -8))
                + When(look == 3, Tower(22, -14, 7, 38, side))
                + House(-15, -12, 32, 24, 13 + look * 4, side, chimney: true)
                + Well().At(-26, 19)
                + Barrel().At(33, 12)
                + Sack().At(25, 19)
                + Flag(side, 24).At(8, 29)
        );

    /// <summary>
    /// The crop field grows from 34 by 17 at grade 1 to 42 by 23 at grade 3. It is added after the
    /// lot, so it lies over it.
    /// </summary>
    private static Drawing Mill(int look, Color side) =>
        Lot(
            look,
            When(look > 1, House(-9, -8, 18, 16, 12, side, Fabric.Planks).At(-25, -14))
                + Windmill(side, 24 + look * 4, Light(side, .6)).At(19, -6)
        )
        + Field(-18, 6, 30 + look * 4, 14 + look * 3)
        + (Haystack().At(41, 11) + When(look == 3, Haystack().At(31, 20, .8)) + Flag(side, 24).At(-38, 2)).Inked(1);

    /// <summary>Broken walls round an empty floor: a plot to build on. The flag tells whose it is.</summary>
    private static Drawing Ruin(Color side)
    {
        var masonry = Fabric.Ashlar with { Color = "#cfc4b0" };
        Drawing Wall(double x, double y, double width, double depth, double height) =>
            Block(x, y, width, depth, height, masonry);
        var floor =
            Solid(Slab(-19, -17, 38, 34), "#c4b294", .8)
            + Stroke(
                Line(Iso(-6, -17), Iso(-6, 17))
                    + Line(Iso(7, -17), Iso(7, 17))
                    + Line(Iso(-19, -5), Iso(19, -5))
                    + Line(Iso(-19, 7), Iso(19, 7)),
                "#9c8a70",
                .6
            );
        // What is added later covers what came before, so the far wall comes first and the near
        // corner last. Along the far wall the heights drop from 24 to 17 and 9, then a gap
        // follows.
        var walls =
            Wall(-19, -17, 6, 6, 24)
            + Wall(-13, -17, 10, 5, 17)
            + Wall(-3, -17, 9, 5, 9)
            + Wall(-19, -11, 5, 10, 15)
            + Wall(-19, -1, 5, 8, 7)
            + Wall(13, -17, 6, 6, 13)
            + Wall(-19, 11, 6, 6, 10)
            + Rod(Line(Iso(-10, -13, 17), Iso(3, -2)), Beam, 2.4)
            + Wall(14, 8, 5, 9, 4)
            + Wall(6, 12, 8, 5, 3);
        var rubble =
            AtEach([(-9, 17), (27, 12), (33, 5)], () => Nature.Rock("#cfc4b0").Scaled(Between(.3, .45)))
            + Nature.Tuft().At(-22, 12)
            + Nature.Tuft().At(14, 22);
        return Yard(44, 25) + floor + (walls + Flag(side, 30).At(8, 4, 1.15)).Inked(1.2) + rubble;
    }
}
