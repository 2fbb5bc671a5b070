/*
 * Paints the backdrop of the cell battle, a sprite of each troop and fixture for both sides, two
 * effects and four icons. Pieces draws the same set for either side and takes a function that
 * turns it: blue stays as drawn and red is mirrored, so the two face each other. Troops come from
 * Soldiers as squads of three, while the fixtures are drawn here or borrowed from Garrison.
 */
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>The field of the cell battle's replay, with its troops and fixtures, and the fixtures' icons.</summary>
internal sealed class CellBattleArt : IPainter
{
    private const double Width = 808;
    private const double Height = 285;
    /// <summary>
    /// The height of the road in the picture, measured from the top edge. Bushes and rocks are
    /// placed clear of the road by hand, so they have to move with it.
    /// </summary>
    private const double Road = 200;

    /// <summary>How far under the middle of its sprite a troop stands.</summary>
    private const double Feet = 21;

    /// <summary>
    /// One pose shared by all troops, so the sprites are still pictures.
    /// </summary>
    private static readonly Pose Standing = new(Motion.Idle, 0, false);

    public IEnumerable<SpriteArt> Sprites() =>
        [
            new("pictures/cell_field", Frame.FromCorner(Width, Height), Field, 2),
            .. Pieces("blue", Blue, drawing => drawing),
            .. Pieces("red", Red, drawing => drawing.Flipped()),
            new("cellbattle/hit", Frame.Centred(64, 64), Hit, 3),
            new("cellbattle/arrows", Frame.Centred(72, 72), Arrows, 2.5),
            Symbols.Icon("army_tower", () => Tower(0, 0, 14, 30).At(0, 19, 1.1)),
            Symbols.Icon("army_wall", () => Bastion(-15, -4, 32, 8, 20, Fabric.Ashlar).At(0, 13, 1.3)),
            Symbols.Icon("army_trap", () => Trap().At(0, 9, 1.05, 0)),
            Symbols.Icon("army_trebuchet", () => Garrison.Trebuchet(1, Blue).At(0, 17, .68)),
        ];

    /// <summary>
    /// The side's name ends up in the sprite names, as in cellbattle/archer_red, while the colour
    /// goes to the drawing functions that use one. The trap has no colour, so its two sprites
    /// differ only by the mirroring.
    /// </summary>
    private static IEnumerable<SpriteArt> Pieces(string side, Color color, Func<Drawing, Drawing> facing)
    {
        // The drawing is turned round its own origin before it is lowered by Feet, so a new piece
        // should stand centred on x = 0 to keep its place on both sides.
        SpriteArt Piece(string kind, Func<Drawing> draw) =>
            new($"cellbattle/{kind}_{side}", Frame.Centred(100, 100), () => facing(draw()).At(0, Feet), 3);
        return
        [
            Piece("pikeman", () => Squad(() => Soldiers.Swordsman(Standing, color), 11)),
            Piece("archer", () => Squad(() => Soldiers.Archer(Standing, color), 11)),
            Piece("cavalry", () => Squad(() => Soldiers.Cavalry(Standing, color), 19).Scaled(.92)),
            Piece("tower", () => Shadow(5, 1, 20, 8) + Tower(0, 0, 13, 34, color).Inked()),
            Piece("wall", () => Wall(color)),
            Piece("trap", () => Trap().Inked(1)),
            Piece("trebuchet", () => Garrison.Trebuchet(1, color).Scaled(.7)),
        ];
    }

    /// <summary>
    /// The places run from the farthest to the nearest, so that a nearer soldier covers those
    /// behind. The soldier comes as a function because it is drawn anew, with its own shadow, at
    /// each place.
    /// </summary>
    private static Drawing Squad(Func<Drawing> soldier, double shadow) =>
        AtEach([(-13, -9), (13, -1), (-15, 8)], () => Shadow(2, 0, shadow, 4) + soldier());

    /// <summary>
    /// Three blocks at (3, -13), (0, 0) and (-3, 13), far to near, make a wall that runs towards
    /// the viewer. The flag shares x = 3 with the farthest block.
    /// </summary>
    private static Drawing Wall(Color side) =>
        Shadow(3, 2, 16, 12)
        + Repeat(3, i => Bastion(-5, -5, 11, 11, 17, Fabric.Ashlar).At(3 - i * 3, -13 + i * 13)).Inked()
        + Flag(side).Inked(.6).At(3, -31);

    /// <summary>A pit with sharpened stakes.</summary>
    private static Drawing Trap() =>
        Solid(Oval(0, 0, 27, 13), Dirt)
        + Solid(Oval(0, 0, 23, 10), Gloom)
        + AtEach(
            [(-9, -3), (8, -3), (-17, 3), (0, 2), (17, 3), (-8, 8), (9, 8)],
            () => Cel("M-3 0V-10L0 -20L3 -10V0Q0 2 -3 0Z", Wood, 2, 1)
        );

    /// <summary>
    /// The points reach 29 from the centre, which leaves room for the outline within the frame's
    /// 32.
    /// </summary>
    private static Drawing Hit() =>
        Solid(Star(0, 0, 29, 12, 8), Gold, 1.5, Orange) + Fill(Star(0, 0, 18, 8, 8), Sunlight);

    /// <summary>They point up.</summary>
    private static Drawing Arrows() =>
        AtEach(
            [(-13, 8), (13, 4), (0, -6)],
            () =>
                Rod("M0 22V-16", Wood) + Solid("M0 -26L4 -15H-4Z", Steel) + Solid("M0 13L4 18V24L0 20L-4 24V18Z", Cream)
        );

    /// <summary>
    /// Two staggered rows of trees, the nearer drawn second, close off the top. The road runs from
    /// x = -20 to 830, past both sides, so its ends are cut away by the rounded clip.
    /// </summary>
    private static Drawing Field() =>
        Clip(
            Box(0, 0, Width, Height, 10),
            Meadow(Width, Height).At(Width / 2, Height / 2)
                + Roads(
                    [
                        [(-20, Road + 3), (200, Road), (404, Road + 2), (610, Road), (830, Road + 3)],
                    ],
                    24
                )
                + Repeat(26, i => Pine(Pick(Needles)).At(i * 32 + Between(-8, 8), Between(20, 32), Between(.9, 1.1)))
                + Repeat(
                    17,
                    i =>
                        (Chance(.5) ? Oak(Pick(Leaves)) : Pine(Pick(Needles))).At(
                            i * 50 + Between(-12, 12),
                            Between(44, 56)
                        )
                )
                + AtEach([(290, 96), (505, 88), (60, 268), (742, 272)], () => Bush(Pick(Leaves), Chance(.5)))
                + AtEach([(420, 104), (170, 274), (640, 270)], () => Rock())
        );
}
