/*
 * Tests the geometry beneath the world map: turning points into cells, measuring rings and
 * distances, and finding paths over walkable ground. It needs no running world, since the
 * navigation tests build their own ground from a list of cells.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class HexGridTests
{
    /// <summary>
    /// A cell owns its left edge but not its right one: in row 5, x = 39.9 is still column 3 and x
    /// = 40 is column 4. Points below zero are clamped to cell (0, 0).
    /// </summary>
    [Theory]
    [InlineData(35, 40, 3, 5)]
    [InlineData(39.9f, 43.9f, 3, 5)]
    [InlineData(40, 40, 4, 5)]
    [InlineData(-14, -11, 0, 0)]
    public void APointBelongsToTheCellWhoseRectangleHoldsIt(float x, float z, int column, int row) =>
        Assert.Equal(new Vector2Int(column, row), MapHexBasis.GetPosition(new Vector3(x, 0, z)));

    /// <summary>
    /// Even, odd and negative rows are covered, because the neighbours of a cell in a staggered
    /// grid depend on whether its row is odd.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(5, 3)]
    [InlineData(-1, -1)]
    public void RingsAndBothDistancesAgree(int column, int row)
    {
        var centre = new Vector3Int(column, row, 0);
        for (var radius = 0; radius <= 4; radius++)
        {
            var ring = TilemapUtility.GetHexRingPositions(centre, radius).ToList();

            // Radius 0 is the centre alone, hence the minimum of 1; radius 2 must give 12
            // different cells. Removing duplicates first exposes a ring that visits a cell twice.
            Assert.Equal(Math.Max(1, 6 * radius), ring.Distinct().Count());
            Assert.All(ring, cell => Assert.Equal(radius, TilemapUtility.GetHexRingRadius(cell, centre)));
            Assert.All(
                ring,
                cell =>
                    Assert.Equal(radius, HexTools.Distance(new Vector2Int(column, row), new Vector2Int(cell.X, cell.Y)))
            );
        }
    }

    [Fact]
    public void APathGoesRoundWaterAndNeverLeavesTheGround()
    {
        var ground = new HexNavigation();
        ground.Rebuild(Lib.GetPositionsByRadius(new Vector2Int(5, 5), 2));
        var start = MapHexBasis.GetPosition(new Vector2Int(3, 5)) + SquadManager.SquadPositionOffset(Owners.Human);
        var goal = MapHexBasis.GetPosition(new Vector2Int(7, 5)) + SquadManager.SquadPositionOffset(Owners.Human);
        List<Vector3> corners = [];

        ground.CalculatePath(start, goal, corners);

        Assert.Equal((start, goal), (corners[0], corners[^1]));
        // Corners alone could all lie on the ground while a leg between them cuts across a gap, so
        // 200 points on each leg are tested.
        var points = corners
            .Zip(corners.Skip(1))
            .SelectMany(leg =>
                Enumerable.Range(0, 200).Select(step => Vector3.Lerp(leg.First, leg.Second, step / 200f))
            );
        Assert.All(points, point => Assert.Equal(0, ground.DistanceToSurface(point)));
    }

    [Fact]
    public void AGoalOutOfReachLeadsToTheNearestGround()
    {
        var ground = new HexNavigation();
        // The first two cells touch and the third lies apart. The path toward it must therefore
        // end in (2, 2), the last cell that can be reached.
        ground.Rebuild([new(1, 2), new(2, 2), new(6, 2)]);
        List<Vector3> corners = [];

        ground.CalculatePath(
            MapHexBasis.GetPosition(new Vector2Int(1, 2)),
            MapHexBasis.GetPosition(new Vector2Int(6, 2)),
            corners
        );

        Assert.Equal(new Vector2Int(2, 2), MapHexBasis.GetPosition(corners[^1]));
    }
}
