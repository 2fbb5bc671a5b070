/*
 * Turns the campaign's data file into what the painters draw from: towers, roads, zones and
 * scattered places, in drawing units. The missions are read from the embedded campaign.json once,
 * when the static fields are first set, and every query afterwards works on that list. World
 * positions pass through PlaceOf, so a sprite, a road and a tower with the same world position
 * meet at the same point.
 */
using System.Text.Json;
using Hexhold.Campaigns;

namespace Hexhold.Art;

/// <summary>What the painters need of the campaign's data file, in drawing units.</summary>
internal static class CampaignPlan
{
    /// <summary>
    /// PlaceOf scales positions by this and OnMap scales pixel density by it, so painted map and
    /// sprites stay in proportion.
    /// </summary>
    public const double UnitsPerWorldUnit = 16;

    public static readonly double Width = CampaignGeography.Size.X * UnitsPerWorldUnit;
    public static readonly double Height = CampaignGeography.Size.Y * UnitsPerWorldUnit;
    public static readonly Point Island = PlaceOf(CampaignGeography.NextCampaign);
    public static readonly IReadOnlyList<Site> Sites = ReadSites();

    /// <summary>The course of every road.</summary>
    public static IEnumerable<IReadOnlyList<Point>> Courses =>
        from to in Sites
        from start in Sites
        where to.After.Contains(start.Index)
        select Enumerable
            .Range(0, 13)
            .Select(i => PlaceOf(CampaignGeography.RoadPoint(start.At, to.At, i / 12f)))
            .ToList();

    /// <summary>A place belongs to the zone of the nearest tower.</summary>
    public static int ZoneAt(Point place) => Sites.MinBy(site => (site.Place - (0, 30)).DistanceTo(place))!.Zone;

    /// <summary>Places all over the map and a little beyond, each shaken off a grid.</summary>
    public static IEnumerable<Point> Spots(double spacing)
    {
        // Rows lie .8 of the spacing apart, and each begins at its own random offset so that
        // columns do not line up. Enumerating again calls Between again.
        for (var y = -Height / 2; y < Height / 2 + spacing; y += spacing * .8)
        for (var x = -Width / 2 - Between(0, spacing); x < Width / 2 + spacing; x += spacing)
            yield return new Point(x, y) + new Point(Between(-.3, .3), Between(-.3, .3)) * spacing;
    }

    /// <summary>
    /// At the default scale a world unit takes 2.4 * 16 = 38.4 pixels.
    /// </summary>
    public static SpriteArt OnMap(string name, Frame frame, Func<Drawing> draw, double scale = 2.4) =>
        new(name, frame, draw, scale) { PixelsPerUnit = scale * UnitsPerWorldUnit };

    /// <summary>
    /// World y grows upwards and drawing y downwards, so (2, 3) becomes (32, -48).
    /// </summary>
    private static Point PlaceOf(Vector2 world) => new Point(world.X, -world.Y) * UnitsPerWorldUnit;

    private static List<Site> ReadSites()
    {
        // A missing resource gives null, and Parse then throws while the class is being
        // initialised.
        using var file = typeof(CampaignPlan).Assembly.GetManifestResourceStream("campaign.json")!;
        using var data = JsonDocument.Parse(
            file,
            new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }
        );
        // The spread reads all missions into a list before the document is disposed, after which
        // its elements can no longer be read.
        return [.. data.RootElement.GetProperty("missions").EnumerateArray().Select(ReadSite)];
    }

    /// <summary>
    /// Only "after" may be absent. It then becomes an empty array, and Courses yields no road to
    /// that mission.
    /// </summary>
    private static Site ReadSite(JsonElement mission) =>
        new(
            mission.GetProperty("index").GetInt32(),
            mission.GetProperty("zone").GetInt32(),
            new Vector2(mission.GetProperty("place")[0].GetSingle(), mission.GetProperty("place")[1].GetSingle()),
            mission.TryGetProperty("after", out var after)
                ? [.. after.EnumerateArray().Select(index => index.GetInt32())]
                : []
        );

    /// <summary>A mission's tower, at a place in the world.</summary>
    public sealed record Site(int Index, int Zone, Vector2 At, int[] After)
    {
        public Point Place => PlaceOf(At);
    }
}
