/*
 * Goes through every battlefield and yields a line for each broken rule. CheckPlots looks at the
 * numbers, owners and places of the buildings, and CheckWays at whether the places can be walked
 * to and lie within the computer's reach. Their helpers yield bare messages, and Run puts the
 * field's name before them. Creatures that no field has as its boss are listed last.
 */
namespace Hexhold.Workbench;

/// <summary>The rules that a battlefield must keep for the battle, the computer and the interface to work on it.</summary>
internal sealed class BattleFieldsCheck : IContentCheck
{
    private const int FewestSites = 6;
    private const int MostSites = 16;
    private const int MostBuildings = 32;
    private const float LeastSpacing = 6;

    /// <summary>Where a building can stand with its roof and its foot clear of the interface.</summary>
    private static readonly Rect PlotArea = new(-21.5f, -9.5f, 43, 18);

    public IEnumerable<string> Run()
    {
        var unhaunted = Enum.GetValues<FieldCreature>()
            .Where(creature => BattleField.All.All(field => field.Boss != creature));
        return BattleField
            .All.SelectMany(field =>
                CheckPlots(field).Concat(CheckWays(field)).Select(breach => $"Field {field.Name}: {breach}")
            )
            .Concat(unhaunted.Select(creature => $"No field has a lair of {creature}"));
    }

    public static IEnumerable<string> CheckPlaces(List<Vector2> plots)
    {
        foreach (var (index, plot) in plots.Index())
        {
            if (!PlotArea.Contains(plot))
                yield return $"the building at {plot} would lie under the interface";
            // Compares with earlier plots only, so a crowded pair is reported once, at the later
            // one. A distance of exactly 6 passes.
            if (plots.Take(index).Any(other => Vector2.Distance(plot, other) < LeastSpacing))
                yield return $"the building at {plot} crowds another";
        }
    }

    public static IEnumerable<string> CheckWalks(BattleField field, IEnumerable<Vector2> places)
    {
        // Whatever can be reached from the origin can be reached from everywhere else.
        var path = new NavPath();
        // The origin is tested as well, because every path starts there.
        foreach (var place in places.Prepend(Vector2.Zero))
        {
            field.Mesh.CalculatePath(Vector3.Zero, place.ToXZ(), path);
            // Both are required: the place itself must be walkable, and the path must be complete
            // rather than partial.
            if (!field.Mesh.IsWalkable(place.ToXZ()) || path.Status != NavPathStatus.Complete)
                yield return $"{place} cannot be walked to";
        }
    }

    private static IEnumerable<string> CheckPlots(BattleField field)
    {
        // Asking for the ground has it listed if it is not painted.
        Sprites.Get($"grounds/{field.Name}");

        var plots = field.Plots.ToList();
        // The limits themselves are allowed: 6 and 16 sites pass, as do 32 buildings.
        if (field.sites.Count is < FewestSites or > MostSites || plots.Count > MostBuildings)
            yield return $"has {field.sites.Count} sites among {plots.Count} buildings";
        if (!field.buildings.Any(building => building.owner == Player.Player1))
            yield return "the player has no fixed building, and may be dealt no site";
        // Compares what CoordsOf gives and not the points, so two different points can still
        // clash.
        if (field.waves.CountBy(wave => BattleField.CoordsOf(wave.at)).Any(place => place.Value > 1))
            yield return "two wave points share their coordinates";
        foreach (var breach in CheckPlaces(plots))
            yield return breach;
    }

    private static IEnumerable<string> CheckWays(BattleField field)
    {
        var places = field
            .Plots.Concat(field.lairs.Select(lair => lair.at))
            .Concat(field.waves.SelectMany(wave => new[] { wave.at, wave.target }));
        foreach (var breach in CheckWalks(field, places))
            yield return breach;
        if (!IsInComputersReach(field))
            yield return "some buildings are too far from all others for the computer to send there";
    }

    /// <summary>
    /// Spreads from the first plot to each one within reach, then on from those, and succeeds if
    /// none is left over. The field needs at least one plot, as left[0] is read at once.
    /// </summary>
    private static bool IsInComputersReach(BattleField field)
    {
        var path = new NavPath();
        var ai = BattleData.AIParameters;
        // Solves EnemyBuildingsOnPathBase * DistanceBase ^ cost = MinSuccessRate for the cost.
        // With a rate of 0.25, a building base of 1 and a distance base of 0.5, the longest cost
        // would be 2.
        var longest = MathF.Log(ai.MinSuccessRate / ai.EnemyBuildingsOnPathBase, ai.DistanceBase);
        var left = field.Plots.ToList();
        var frontier = new Queue<Vector2>([left[0]]);
        while (frontier.TryDequeue(out var from))
        {
            // Loops over a copy, because Remove changes the list on the way.
            foreach (var to in left.ToList())
            {
                field.Mesh.CalculatePath(from.ToXZ(), to.ToXZ(), path);
                // Remove comes second, so a plot out of reach from here stays in the list for a
                // later starting point.
                if (
                    ReactiveNavMesh2DUtils.GetPathCost(new NavMeshPath2D(path, from, to), rawMagnitude: true) <= longest
                    && left.Remove(to)
                )
                    frontier.Enqueue(to);
            }
        }
        return left.Count == 0;
    }
}
