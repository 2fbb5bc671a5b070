namespace Hexhold.WorldMap;

/// <summary>Draws the world map's ground, sea, scenery, borders and clouds, and draws them afresh when a hex changes.</summary>
public sealed class LandscapeView : Component
{
    /// <summary>Cells of cloud round the map: as far as the camera sees from the rim.</summary>
    private const int Margin = 12;
    private const float CloudDriftSpeed = 0.25f;

    /// <summary>How far the road's picture reaches past each end of its stretch, as a share of the stretch.</summary>
    private const float RoadOverlap = 0.1f;

    /// <summary>The distances at which the outposts grow.</summary>
    private static readonly int[] OutpostRankFrom = [3, 4, 6, 9, 14];

    private static readonly Vector3 OutpostOffset = new(-1.2f, 0, -2.2f);
    private static readonly Vector3 CloudDrift = new(0.9f, 0, 0.2f);
    private static readonly Color Dimmed = new(0.87f, 0.89f, 0.94f);
    private static readonly Color CloudShade = new(0.86f, 0.89f, 0.97f);
    private static readonly Color GridOnWater = new(1, 1, 1, 0.3f);

    /// <summary>The three edges that a hex draws, as a run of its corners; its neighbours draw the others.</summary>
    private static readonly Vector3[] GridCorners =
    [
        new(-5, 0, 8 / 3f),
        new(0, 0, 16 / 3f),
        new(5, 0, 8 / 3f),
        new(5, 0, -8 / 3f),
    ];

    private readonly LandscapeLayer _base;
    private readonly LandscapeLayer _soil;
    private readonly LandscapeLayer _sea;
    private readonly LandscapeLayer _grid;
    private readonly LandscapeLayer _regions;
    private readonly LandscapeLayer _roads;
    private readonly LandscapeLayer _scenery;
    private readonly LandscapeLayer _clouds;
    private int? _drawnState;

    private LandscapeView(SceneObject root)
    {
        _base = new LandscapeLayer(root.AddChild("Base"), SortingLayer.Ground, 0);
        _soil = new LandscapeLayer(root.AddChild("Soil"), SortingLayer.Ground, 1);
        _sea = new LandscapeLayer(root.AddChild("Sea"), SortingLayer.Ground, 2);
        _grid = new LandscapeLayer(root.AddChild("Grid"), SortingLayer.Ground, 3);
        _regions = new LandscapeLayer(root.AddChild("Regions"), SortingLayer.Ground, 4);
        _roads = new LandscapeLayer(root.AddChild("Roads"), SortingLayer.Ground, 5);
        _scenery = new LandscapeLayer(root.AddChild("Scenery"), SortingLayer.Default, 0, chunkRows: 1);
        _clouds = new LandscapeLayer(root.AddChild("Clouds"), SortingLayer.Fog, 0);
    }

    /// <summary>The detached root to add to the world scene.</summary>
    public static SceneObject Build()
    {
        var root = new SceneObject("Landscape");
        root.Add(new LandscapeView(root));
        return root;
    }

    protected override void LateUpdate()
    {
        _clouds.Root.LocalPosition = CloudDrift * MathF.Sin(Time.Unscaled * CloudDriftSpeed);
        if (WorldStatic.GetHexMap(MapLayers.World) is not { } map)
            return;
        var state = StateOf(map.hexs);
        if (state == _drawnState)
            return;
        _drawnState = state;
        Redraw(new LandscapeSurvey(DataManager.worldTilemap.tilemap, map.hexs.Select(static hex => hex.data)));
    }

    /// <summary>Hexes are opened, won, lost and built on in many places; looking each frame misses none of them.</summary>
    private static int StateOf(List<Hex> hexes)
    {
        var state = new HashCode();
        foreach (var hex in hexes)
        {
            state.Add(hex.data.playerID);
            state.Add(hex.data.buildData is null);
        }
        return state.ToHashCode();
    }

    /// <summary>A number from 0 to 1 that a cell always gets for the same purpose.</summary>
    private static float Noise(Vector2Int cell, int purpose)
    {
        var bits = (uint)(cell.X * 374761393 + cell.Y * 668265263 + purpose * 1442695041);
        bits = (bits ^ bits >> 16) * 2246822507;
        bits = (bits ^ bits >> 13) * 3266489909;
        return (bits >> 16) / 65536f;
    }

    private static Sprite Pick(Sprite[] variants, Vector2Int cell) => variants[(int)(Noise(cell, 0) * variants.Length)];

    /// <summary>The enemy's strength goes by the distance from home, and so does the look of his outpost.</summary>
    private static int OutpostRank(Vector2Int cell)
    {
        var distance = HexTools.Distance(MapLayers.Home, cell);
        return OutpostRankFrom.Count(from => distance >= from);
    }

    private void Redraw(LandscapeSurvey survey)
    {
        foreach (var layer in new[] { _base, _soil, _sea, _grid, _regions, _roads, _scenery, _clouds })
            layer.Clear();
        for (var row = survey.LastCell.Y + Margin; row >= -Margin; row--)
        {
            for (var column = -Margin; column <= survey.LastCell.X + Margin; column++)
                DrawCell(survey, new Vector2Int(column, row));
        }
        foreach (var (from, to) in survey.Roads())
        {
            var way = LandscapeSurvey.CentreOf(to) - LandscapeSurvey.CentreOf(from);
            _roads.LayLine(from, Sprites.Get("world/road"), way * -RoadOverlap, way * (1 + RoadOverlap), Color.White);
        }
    }

    private void DrawCell(LandscapeSurvey survey, Vector2Int cell)
    {
        var sight = survey.SightOf(cell);
        if (sight >= Sight.CloudEdge)
            DrawCloud(cell, isDeep: sight == Sight.Remote);
        if (sight >= Sight.Clouded)
        {
            _base.Lay(cell, Sprites.Get("world/cloud_bed"));
            return;
        }
        var terrain = survey.TerrainOf(cell);
        var name = terrain.ToString().ToLowerInvariant();
        DrawGround(cell, terrain, name);
        DrawRegions(survey, cell);
        if (sight != Sight.CloudEdge && SceneryOf(cell, name, survey.IsBuiltOn(cell)) is { } scenery)
            _scenery.Stand(
                cell,
                scenery,
                sight == Sight.Known ? Color.White : Dimmed,
                scale: 0.88f + Noise(cell, 5) * 0.14f
            );
        if (survey.HasOutpost(cell))
            _scenery.Stand(cell, Sprites.Frames("world/outpost")[OutpostRank(cell)], Color.White, OutpostOffset);
    }

    private void DrawGround(Vector2Int cell, HexType terrain, string name)
    {
        var column = (int)Maths.Repeat(cell.X, LandscapeTiling.MeadowColumns);
        var row = (int)Maths.Repeat(cell.Y, LandscapeTiling.MeadowRows);
        _base.Lay(cell, Sprites.Frames("world/meadow")[row * LandscapeTiling.MeadowColumns + column]);
        if (Sprites.TryGet($"world/soil_{name}", out var soil))
            _soil.LayHex(cell, soil);
        var color = terrain == HexType.Water ? GridOnWater : Color.White;
        for (var i = 1; i < GridCorners.Length; i++)
            _grid.LayLine(cell, Sprites.Get("world/grid_line"), GridCorners[i - 1], GridCorners[i], color);
    }

    private void DrawRegions(LandscapeSurvey survey, Vector2Int cell)
    {
        DrawRegion(_sea, cell, "world/sea", other => survey.TerrainOf(other) == HexType.Water);
        DrawRegion(_regions, cell, "world/haze", other => survey.SightOf(other) != Sight.Known);
        DrawRegion(_regions, cell, "world/border_red", other => survey.IsHeldBy(other, Owners.Enemy));
        DrawRegion(_regions, cell, "world/border_blue", other => survey.IsHeldBy(other, Owners.Human), isOutline: true);
    }

    /// <summary>Lays the two tiles that reach from a cell's centre to the next row. An outline has nothing inside it.</summary>
    private void DrawRegion(
        LandscapeLayer layer,
        Vector2Int cell,
        string tiles,
        Func<Vector2Int, bool> isInRegion,
        bool isOutline = false
    )
    {
        foreach (var mirrored in (ReadOnlySpan<bool>)[false, true])
        {
            var offset = -LandscapeTiling.HexOffset(0, mirrored).ToXZ();
            var index = LandscapeSurvey.RegionTileAt(LandscapeSurvey.CentreOf(cell) + offset, mirrored, isInRegion);
            var hexesInside = index % LandscapeTiling.Mirrored;
            if (hexesInside != 0 && !(isOutline && hexesInside == LandscapeTiling.AllHexes))
                layer.Lay(cell, Sprites.Frames(tiles)[index], offset);
        }
    }

    private Sprite? SceneryOf(Vector2Int cell, string terrain, bool isBuiltOn)
    {
        if (!isBuiltOn)
            return Pick(Sprites.Frames($"world/scenery_{terrain}"), cell);
        return Sprites.TryGet($"world/fringe_{terrain}", out var fringe) ? fringe : null;
    }

    private void DrawCloud(Vector2Int cell, bool isDeep)
    {
        // Away from the edge, half as many clouds of a larger size cover as well and cost less to draw.
        if (isDeep && cell.Y % 2 != 0)
            return;
        var color = Color.Lerp(Color.White, CloudShade, isDeep ? Noise(cell, 4) : 0);
        var offset = new Vector3(Noise(cell, 1) - 0.5f, 0, Noise(cell, 2) - 0.5f) * (isDeep ? 5 : 2.5f);
        _clouds.Stand(
            cell,
            Pick(Sprites.Frames("world/cloud"), cell),
            color,
            offset,
            (isDeep ? 1.2f : 1) + Noise(cell, 3) * 0.2f
        );
    }
}
