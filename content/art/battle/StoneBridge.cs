/*
 * Draws a stone bridge in three layers: the dark of the opening with a shadow beside it, the
 * roadway with the far parapet, and the near face with its own parapet. Arch supplies one outline
 * to the dark fill, the cut in the face and the ring of stones, so the three stay aligned when the
 * opening changes. Parapet serves both edges.
 */
namespace Hexhold.Art;

/// <summary>The road runs on between low parapets, over one arch.</summary>
internal sealed class StoneBridge(FieldPlan field, FieldPlan.Patch deck) : Bridge(field, deck)
{
    private double Foot => Near.Y + Height;

    protected override Drawing Underside() =>
        Brushes.Shadow(Near.Right, Foot - 1, 13, 5, .35)
        + Fill($"M{Arch()}", Vertical(Alpha(DeepShade, .9), Alpha(DeepShade, .3)));

    protected override Drawing Deck() => Roadway() + Parapet(Far, 6);

    protected override Drawing Front()
    {
        var stone = Shade(Stone, .24);
        // The outline runs along the top to the right, down, then back through the arch. Arch must
        // therefore start at its right foot, or the line to it would cross the opening.
        Shape face =
            $"M{Near.Left} {Near.Y}Q{Near.Middle} {Near.Y - 2 * Hump} {Near.Right} {Near.Y}V{Foot}L{Arch()}H{Near.Left}Z";
        Shape ring = $"M{Arch()}";
        // Blocks are 10 by 5 on steps of 11 and 6, which leaves joints of 1. Odd rows shift by
        // half a step, and the clip trims what overhangs the face.
        Drawing Course(int row) =>
            Repeat(
                12,
                i => Fill(Box(Near.Left - 6 + i * 11 + row % 2 * 5.5, Near.Y - 7 + row * 6, 10, 5, 1), Vary(stone))
            );
        return Fill(face, Shade(stone, .25))
            + Clip(face, Repeat(5, Course) + Stroke(ring, Shade(stone, .35), 10) + Dashed(ring, Stone, 8, 5.5, 1.2))
            + Stroke(face, LineOf(Stone), 1.2)
            + Parapet(Near, 8);
    }

    /// <summary>The dirt of the road, through which old cobbles show, with a kerb along either parapet.</summary>
    private Drawing Roadway()
    {
        const int rows = 11;
        const int columns = 9;
        Drawing Cobble(int row, int column)
        {
            var color = Vary(Mix(Road, Stone, .35), .07);
            var place = On((column + .5 * (row % 2)) / columns, (row + .5) / rows);
            return Solid(Box(0, 0, Between(8.5, 10), 6, 2.4), color, 1, Shade(color, .14)).At(place);
        }
        Drawing Kerb(double far, double near) =>
            Repeat(
                6,
                i => Solid(Piece(i / 6.0, (i + 1) / 6.0, far, near), Vary(Light(Stone, .1), .06), .8, Shade(Stone, .35))
            );
        // Cobbles are likeliest at the sides: the chance is about .09 in row 4 but above 1 in rows
        // 0 and 10.
        return Dust()
            + Repeat(rows, row => Repeat(columns, i => When(Chance(Pow((row - 4.3) / 4, 2) + .08), Cobble(row, i))))
            + Kerb(.02, .08)
            + Kerb(.78, .86)
            + Fill(Far.Strip(0, -4), Dusk, .2);
    }

    /// <summary>The edge of the opening, from its right foot to its left one.</summary>
    private string Arch()
    {
        // The result has no leading command, so that callers can put M or L before it. A cubic
        // curve gets three quarters of the way to its controls: with Near.Y 0 and Height 30 the
        // top is at 6, not -2.
        var (left, right, crown) = (Near.Middle - Opening, Near.Middle + Opening, Near.Y - 2);
        return $"{right} {Foot}C{right - 9} {crown} {left + 9} {crown} {left} {Foot}";
    }

    private static Drawing Parapet(Edge edge, double height)
    {
        Drawing Joint(double x) => Stroke($"M{x} {edge.Y - edge.Rise(x)}v{-height}", Shade(Stone, .5), .8);
        Drawing Post(double x) =>
            Solid(Box(x - 4.5, edge.Y - height - 3, 9, height + 5, 1), Cylinder(Stone), 1.1)
            + Solid(Box(x - 6, edge.Y - height - 7, 12, 5, 2), Light(Stone), 1.1, LineOf(Stone));
        // The count is cut down to a whole number, so the last joint stays at least 1 short of the
        // right end.
        return Solid(edge.Strip(height, 0), Shade(Stone, .16), 1.1)
            + Repeat((int)((edge.Right - edge.Left) / 11), i => Joint(edge.Left + 10 + i * 11))
            + Solid(edge.Strip(height + 3.5, height - .5), Light(Stone), 1.1, LineOf(Stone))
            + Post(edge.Left)
            + Post(edge.Right);
    }
}
