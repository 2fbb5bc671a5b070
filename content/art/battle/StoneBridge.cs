namespace Hexhold.Art;

/// <summary>The road runs on between low parapets, over one arch.</summary>
internal sealed class StoneBridge(FieldPlan field, FieldPlan.Patch deck) : Bridge(field, deck)
{
    private double Foot => Near.Y + Height;

    /// <summary>The opening's edge.</summary>
    private string Arch
    {
        get
        {
            var (start, end, crown) = (Near.Middle - Opening, Near.Middle + Opening, Near.Y - 2);
            return $"{end} {Foot}C{end - 9} {crown} {start + 9} {crown} {start} {Foot}";
        }
    }

    protected override Drawing Underside() =>
        Brushes.Shadow(Near.Right, Foot - 1, 13, 5, .35)
        + Fill("M" + Arch, Vertical(Alpha("#143056", .9), Alpha("#143056", .3)));

    protected override Drawing Deck() => Roadway() + Parapet(Far, 6);

    protected override Drawing Front()
    {
        var stone = Shade(Stone, .24);
        Shape face =
            $"M{Near.Left} {Near.Y}Q{Near.Middle} {Near.Y - 2 * Hump} {Near.Right} {Near.Y}V{Foot}L{Arch}H{Near.Left}Z";
        Shape ring = "M" + Arch;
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

    /// <summary>Cobbles in the dirt of the road, and a footway of slabs along either parapet.</summary>
    private Drawing Roadway()
    {
        Drawing Stones(double far, double near, double size, double fray, Color color)
        {
            List<Drawing> stones = [];
            var end = 1 + Between(-.5, 1) * fray;
            for (var left = Between(-1, .5) * fray; left < end - .03; )
            {
                var right = Min(left + size * Between(.75, 1.25), end);
                stones.Add(Solid(Piece(left, right, far, near), Vary(color, .07), .8, Shade(color, .2)));
                left = right;
            }
            return Layers(stones);
        }
        var slab = Light(Stone, .1);
        return Fill(Floor, Road)
            + Repeat(6, row => Stones(.165 + row * .092, .25 + row * .092, .11, .08, Mix(Road, Stone, .35)))
            + Stones(.02, .15, .2, 0, slab)
            + Stones(.73, .95, .2, 0, slab)
            + Fill(Piece(0, 1, .15, .18) + Piece(0, 1, .72, .735), Dusk, .25)
            + Slopes()
            + Fill(Far.Strip(0, -5), Dusk, .2);
    }

    private static Drawing Parapet(Edge edge, double height)
    {
        Drawing Joint(double x) => Stroke($"M{x} {edge.Y - edge.Rise(x)}v{-height}", Shade(Stone, .5), .8);
        Drawing Post(double x) =>
            Solid(Box(x - 4.5, edge.Y - height - 3, 9, height + 5, 1), Cylinder(Stone), 1.1)
            + Solid(Box(x - 6, edge.Y - height - 7, 12, 5, 2), Light(Stone), 1.1, LineOf(Stone));
        return Solid(edge.Strip(height, 0), Shade(Stone, .16), 1.1)
            + Repeat((int)((edge.Right - edge.Left) / 11), i => Joint(edge.Left + 10 + i * 11))
            + Solid(edge.Strip(height + 3.5, height - .5), Light(Stone), 1.1, LineOf(Stone))
            + Post(edge.Left)
            + Post(edge.Right);
    }
}
