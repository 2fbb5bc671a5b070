/*
 * Draws a wooden bridge as overrides of its base class: Deck lays the boards and the far rail,
 * Front the beams and the near rail. Rail serves both edges, following whichever it is given,
 * while Beams works from the near edge and the opening. What is added later in a sum is painted
 * over what came before, so the order of the terms matters.
 */
namespace Hexhold.Art;

/// <summary>Planks between rails, on bent beams.</summary>
internal sealed class PlankBridge(FieldPlan field, FieldPlan.Patch deck) : Bridge(field, deck)
{
    private const double PlankWidth = 6.5;
    private const int Posts = 5;

    protected override Drawing Deck() => Planks() + Rail(Far, 8);

    protected override Drawing Front() => Beams() + Rail(Near, 10);

    /// <summary>Boards of uneven length, with the dust of the road along their middle.</summary>
    private Drawing Planks()
    {
        // Rounding sets only the number of boards; each then takes 1/count of the deck, so they
        // fill it exactly. A deck 100 long gets 15 boards of about 6.67.
        var count = (int)Round((Far.Right - Far.Left) / PlankWidth);
        var wood = Mix(Wood, Road, .55);
        Drawing Plank(int i)
        {
            var color = Vary(wood, .1);
            return Solid(
                Piece((double)i / count, (i + 1.0) / count, Between(-.05, 0), 1),
                color,
                .8,
                Shade(color, .42)
            );
        }
        return Dust()
            + Repeat(count, Plank)
            + Clip(Floor, Fill(Piece(-.2, 1.2, .32, .66), Light(Road, .2)).Blurred(5, .5))
            + Fill(Far.Strip(0, -4), Dusk, .2);
    }

    private static Drawing Rail(Edge edge, double height)
    {
        Drawing Post(int i)
        {
            // Dividing by Posts - 1 puts a post at either end: from 0 to 120 they stand at 0, 30,
            // 60, 90 and 120.
            var x = edge.Left + (edge.Right - edge.Left) * i / (Posts - 1);
            var foot = edge.Y - edge.Rise(x);
            return Rod($"M{x} {foot + 2}V{foot - height - 3}", Wood, 3.4);
        }
        // A quadratic curve gets half way to its control point, so 2 * Hump lifts the middle by
        // Hump.
        Shape Bar(double y) =>
            $"M{edge.Left} {edge.Y - y}Q{edge.Middle} {edge.Y - y - 2 * Hump} {edge.Right} {edge.Y - y}";
        return Rod(Bar(height * .4), Shade(Wood, .1), 1.8)
            + Repeat(Posts, Post)
            + Rod(Bar(height), Light(Wood, .2), 2.8);
    }

    private Drawing Beams()
    {
        var foot = Near.Y + Height - 3;
        var (start, end) = (Near.Middle - Opening, Near.Middle + Opening);
        return Rod(
                $"M{start} {foot}Q{start + 8} {Near.Y - 2} {Near.Middle} {Near.Y - 2}Q{end - 8} {Near.Y - 2} {end} {foot}",
                Beam,
                4
            )
            + Rod($"M{start} {foot}V{Near.Y}M{end} {foot}V{Near.Y}", Beam, 4)
            + Solid(Near.Strip(2, -4.5), Shade(Wood, .35), 1.1);
    }
}
