/*
 * Loads the battlefields' JSON files from the assembly's resources and turns them into plans for
 * the painters. Enumerating All reads and parses each file through Read, and the constructor
 * converts world units to drawing units and turns y over, since it grows upwards in the data and
 * downwards in drawings. Roads and rivers become courses with sampled points; bridges and
 * obstacles become patches with a centre and radii.
 */
using System.Text.Json;

namespace Hexhold.Art;

/// <summary>What the painter needs of a battlefield's data file, in drawing units.</summary>
internal sealed class FieldPlan
{
    private const string ResourcePrefix = "fields/";

    private FieldPlan(string name, JsonElement field)
    {
        // A list that the file leaves out counts as empty. Other members are read with
        // GetProperty, which throws when they are missing.
        IEnumerable<JsonElement> All(string member) =>
            field.TryGetProperty(member, out var list) ? list.EnumerateArray() : [];
        Course CourseOf(JsonElement course) =>
            new(
                course.GetProperty("width").GetDouble() * BattleArt.UnitsPerWorldUnit / 2,
                [.. course.GetProperty("points").EnumerateArray().Select(Place)]
            );

        Name = name;
        Terrain = field.GetProperty("terrain").GetString()!;
        // Sites are bare pairs of coordinates, whereas buildings and lairs are objects that hold
        // theirs under "at".
        Plots = [.. All("sites").Select(Place), .. All("buildings").Concat(All("lairs")).Select(At)];
        Roads = [.. All("roads").Select(CourseOf)];
        Rivers = [.. All("rivers").Select(CourseOf)];
        // A bridge is given by its full size, hence the half; obstacles already come with radii.
        Bridges =
        [
            .. All("bridges")
                .Select(bridge => new Patch("Bridge", At(bridge), Extent(bridge.GetProperty("size")) * .5)),
        ];
        Obstacles =
        [
            .. All("obstacles")
                .Select(obstacle => new Patch(
                    obstacle.GetProperty("kind").GetString()!,
                    At(obstacle),
                    Extent(obstacle.GetProperty("radii"))
                )),
        ];
        // There is no setting for frost: a single lair of either creature freezes the whole field.
        IsFrozen = All("lairs").Any(lair => lair.GetProperty("creature").GetString() is "IceMage" or "Mammoth");
    }

    /// <summary>The data files are compiled into the baker, so that changing one bakes its picture again.</summary>
    public static IEnumerable<FieldPlan> All =>
        typeof(FieldPlan)
            .Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith(ResourcePrefix))
            .Select(Read);

    public string Name { get; }
    public string Terrain { get; }
    public bool IsFrozen { get; }
    public IReadOnlyList<Point> Plots { get; }
    public IReadOnlyList<Course> Roads { get; }
    public IReadOnlyList<Course> Rivers { get; }
    public IReadOnlyList<Patch> Bridges { get; }
    public IReadOnlyList<Patch> Obstacles { get; }

    private static FieldPlan Read(string resource)
    {
        // The document is disposed when this method returns, so the constructor must copy all it
        // needs into lists; a lazy query kept over a JsonElement would fail later.
        using var stream = typeof(FieldPlan).Assembly.GetManifestResourceStream(resource)!;
        using var document = JsonDocument.Parse(
            stream,
            new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }
        );
        return new FieldPlan(Path.GetFileNameWithoutExtension(resource), document.RootElement);
    }

    private static Point Extent(JsonElement pair) =>
        new Point(pair[0].GetDouble(), pair[1].GetDouble()) * BattleArt.UnitsPerWorldUnit;

    /// <summary>
    /// Only positions are turned over, as sizes have no direction: [10, 5] becomes (240, -120) as a
    /// place but (240, 120) as an extent.
    /// </summary>
    private static Point Place(JsonElement pair) => Extent(pair) with { Y = -Extent(pair).Y };

    private static Point At(JsonElement thing) => Place(thing.GetProperty("at"));

    public sealed record Course(double HalfWidth, IReadOnlyList<Point> Points)
    {
        /// <summary>
        /// Worked out once, on construction. A copy made by a with expression would keep the old
        /// samples even if its points differ.
        /// </summary>
        public List<Point> Samples { get; } = Sample(Points, 12);

        /// <summary>
        /// Measures to the sampled points, not to the line between them.
        /// </summary>
        public bool IsWithin(double margin, Point place) =>
            Samples.Exists(sample => sample.DistanceTo(place) < HalfWidth + margin);
    }

    public sealed record Patch(string Kind, Point Centre, Point Radii)
    {
        /// <summary>Whether the place lies in the oval, grown by a margin.</summary>
        public bool Covers(Point place, double margin = 0) =>
            new Point((place.X - Centre.X) / (Radii.X + margin), (place.Y - Centre.Y) / (Radii.Y + margin)).Length < 1;
    }
}
