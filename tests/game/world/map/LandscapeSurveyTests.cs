/*
 * Checks what the survey tells the map's drawing about each cell: how clearly it is seen, its
 * terrain, its holder, and where roads and wide region tiles go. Each test builds a survey from a
 * few hand-made hexes and compares the answers with distances and neighbours worked out by hand.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class LandscapeSurveyTests
{
    private static readonly Dictionary<Vector2Int, WorldTile> Tiles = new()
    {
        [new(0, 1)] = new WorldTile { hexType = HexType.Swamp },
        [new(9, 9)] = new WorldTile { hexType = HexType.Forest },
    };

    [Theory]
    [InlineData(4, 4)]
    [InlineData(1, 1)]
    public void SightFadesWithTheStepsFromKnownLandAlsoBeyondTheRim(int column, int row)
    {
        var survey = new LandscapeSurvey(Tiles, [new HexData(column, row, HexType.Forest, Owners.Human)]);
        // The index is the number of steps from the single known hex: 0 is known, 1 to 3 glimpsed,
        // 4 the cloud edge, 5 clouded, and 6 or more remote.
        Sight[] bySteps =
        [
            Sight.Known,
            Sight.Glimpsed,
            Sight.Glimpsed,
            Sight.Glimpsed,
            Sight.CloudEdge,
            Sight.Clouded,
            Sight.Remote,
        ];

        // The 196 numbers become columns and rows from -4 to 9, from (-4, -4) to (9, 9), so cells
        // outside the map are tested too.
        foreach (var cell in Enumerable.Range(0, 14 * 14).Select(i => new Vector2Int(i % 14 - 4, i / 14 - 4)))
            Assert.Equal(
                bySteps[Math.Min(6, HexTools.Distance(new Vector2Int(column, row), cell))],
                survey.SightOf(cell)
            );
        // No tile exists at column -2, so the terrain comes from the swamp at (0, 1) on the rim of
        // the same row.
        Assert.Equal(HexType.Swamp, survey.TerrainOf(new Vector2Int(-2, 1)));
    }

    [Fact]
    public void NoBorderRunsRoundImpassableOrUnknownLand()
    {
        var survey = new LandscapeSurvey(
            Tiles,
            [new(1, 1, HexType.Forest, Owners.Enemy), new(2, 1, HexType.Water, Owners.Enemy)]
        );

        // Column 1 is enemy forest and counts as held. Column 2 has the same owner but is water,
        // and column 3 has no hex, so neither does.
        Assert.Equal(
            [true, false, false],
            new[] { 1, 2, 3 }.Select(column => survey.IsHeldBy(new Vector2Int(column, 1), Owners.Enemy))
        );
        Assert.False(survey.IsHeldBy(new Vector2Int(1, 1), Owners.Human));
    }

    [Fact]
    public void RoadsJoinOnTheirWayToTheTownAndKeepToOwnLand()
    {
        static HexData Own(int column, BuildType building = BuildType.None) =>
            new(column, 2, HexType.Grassland, Owners.Human)
            {
                buildData = building == BuildType.None ? null : new BuildData(new BuildBase { type = building }, 1),
            };
        var enemy = new HexData(5, 2, HexType.Grassland, Owners.Enemy);

        var survey = new LandscapeSurvey(
            Tiles,
            [
                Own(1, BuildType.Town),
                Own(2),
                Own(3, BuildType.Sawmill),
                Own(4, BuildType.Fort),
                enemy,
                Own(6, BuildType.Fort),
            ]
        );

        // The fort at 4 and the sawmill at 3 share the way to the town at 1, and each shared step
        // is listed once, pointing toward the town. The fort at 6 gets no road because the enemy
        // hex at 5 cuts it off.
        Assert.Equal([(2, 1), (3, 2), (4, 3)], survey.Roads().Select(road => (road.From.X, road.To.X)).Order());
    }

    /// <summary>
    /// Which column lies diagonally behind depends on the row: from even row 2 it is the same
    /// column, or one less when mirrored; from odd row 3 it is one more. Row -1 counts as odd, so
    /// its mirrored neighbour keeps the column.
    /// </summary>
    [Theory]
    [InlineData(3, 2, false, 3, 3)]
    [InlineData(3, 2, true, 2, 3)]
    [InlineData(3, 3, false, 4, 4)]
    [InlineData(-1, -1, true, -1, 0)]
    public void ARegionTileJoinsAHexToTheOneDiagonallyBehindIt(
        int column,
        int row,
        bool mirrored,
        int farColumn,
        int farRow
    )
    {
        Vector2Int[] region = [new(column, row), new(farColumn, farRow)];
        // The tile is centred midway between its two hexes. Adding the offsets stored for the
        // chosen tile to that point must give back both centres, the nearer hex first.
        var centre = (LandscapeSurvey.CentreOf(region[0]) + LandscapeSurvey.CentreOf(region[1])) / 2;

        var index = LandscapeSurvey.RegionTileAt(centre, mirrored, cell => region.Contains(cell));

        Assert.Equal(
            region.Select(LandscapeSurvey.CentreOf),
            LandscapeTiling.HexesInside(index).Select(hex => centre + hex.ToXZ())
        );
    }
}
