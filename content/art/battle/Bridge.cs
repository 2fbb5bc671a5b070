namespace Hexhold.Art;

/// <summary>
/// A bridge from west to east, round the centre of its deck. Its parapets stand just outside the walkable ground and end
/// where the banks begin, so that nobody walks through them.
/// </summary>
internal abstract class Bridge
{
    /// <summary>How far the middle rises above the ends.</summary>
    protected const double Hump = 8;

    /// <summary>How far the near side reaches down.</summary>
    protected const double Height = 20;

    protected static readonly Color DeepShade = "#143056";

    /// <summary>How far everybody keeps from the water.</summary>
    private const double Clearance = .6 * BattleArt.UnitsPerWorldUnit;

    private readonly FieldPlan.Course _river;
    private readonly FieldPlan.Patch _deck;

    protected Bridge(FieldPlan field, FieldPlan.Patch deck)
    {
        _deck = deck;
        _river = field.Rivers.MinBy(river => river.Samples.Min(deck.Centre.DistanceTo))!;
        Opening = _river.HalfWidth + 3;
        Road = FieldTheme.Of(field).Road;
        Far = EdgeAt(Clearance / 2 - deck.Radii.Y + 1);
        Near = EdgeAt(NearLine(deck));
    }

    protected Color Road { get; }
    protected Edge Far { get; }
    protected Edge Near { get; }

    /// <summary>The floor between the edges.</summary>
    protected Shape Floor =>
        $"M{Far.Left} {Far.Y}Q{Far.Middle} {Far.Y - 2 * Hump} {Far.Right} {Far.Y}"
        + $"L{Near.Right} {Near.Y}Q{Near.Middle} {Near.Y - 2 * Hump} {Near.Left} {Near.Y}Z";

    /// <summary>Half the width of the water below.</summary>
    protected double Opening { get; }

    public static Bridge Of(FieldPlan field, FieldPlan.Patch deck) =>
        FieldTheme.Of(field).HasStoneBridges ? new StoneBridge(field, deck) : new PlankBridge(field, deck);

    /// <summary>Where the near parapet stands, just below the feet of those who walk along it.</summary>
    public static double NearLine(FieldPlan.Patch deck) => deck.Radii.Y - Clearance / 2;

    public Drawing Whole() => Underside() + Deck() + NearSide();

    /// <summary>The near parapet with what is below it, which covers the feet of those who walk along it.</summary>
    public Drawing NearSide() => Seeded((int)Near.Right, Front);

    /// <summary>What the bridge throws on the water.</summary>
    public Drawing Shadow() =>
        Fill(Near.Strip(Hump, -Height - 12), DeepShade).At(3, 0).Blurred(4, .4)
        + Fill(Near.Strip(Hump, -Height), DeepShade).Blurred(5, .7);

    protected virtual Drawing Underside() => Drawing.Empty;

    protected abstract Drawing Deck();

    protected abstract Drawing Front();

    /// <summary>A place on the floor: shares of the way from left to right, and from the far edge to the near one.</summary>
    protected Point On(double along, double across) => Far.At(along).Towards(Near.At(along), across);

    /// <summary>A piece of the floor, between two shares of its length and two of its breadth.</summary>
    protected Shape Piece(double left, double right, double far, double near)
    {
        var steps = (int)Ceiling((right - left) * 8);
        var along = Enumerable.Range(0, steps + 1).Select(step => left + (right - left) * step / steps).ToList();
        return Polygon([
            .. along.Select(share => On(share, far)),
            .. along.AsEnumerable().Reverse().Select(share => On(share, near)),
        ]);
    }

    /// <summary>The dirt of the road, which leads on without a seam.</summary>
    protected Drawing Dust() =>
        Fill(Piece(-.12, 1.12, .14, .86), Road).Blurred(3)
        + Fill(Floor, Road)
        + Fill(Piece(-.3, 1.3, .42, .58), Light(Road, .35)).Blurred(3, .8);

    private Edge EdgeAt(double y)
    {
        var line = _deck.Centre.Y + y;
        var middle = _river.Samples.MinBy(sample => Abs(sample.Y - line)).X - _deck.Centre.X;
        var half = _river.HalfWidth + Clearance + 2;
        return new Edge(y, middle - half, middle + half);
    }

    /// <summary>One long side of the deck.</summary>
    protected readonly record struct Edge(double Y, double Left, double Right)
    {
        public double Middle => (Left + Right) / 2;

        public Point At(double share)
        {
            var x = Left + (Right - Left) * share;
            return (x, Y - Max(0, Rise(x)));
        }

        /// <summary>The height of the arched side above a level line at a place along it.</summary>
        public double Rise(double x)
        {
            var share = (x - Middle) / (Right - Middle);
            return Hump * (1 - share * share);
        }

        /// <summary>A strip that follows the arched side, between two heights above it.</summary>
        public Shape Strip(double top, double bottom) =>
            $"M{Left} {Y - top}Q{Middle} {Y - top - 2 * Hump} {Right} {Y - top}"
            + $"V{Y - bottom}Q{Middle} {Y - bottom - 2 * Hump} {Left} {Y - bottom}Z";
    }
}
