/*
 * Checks the grid that places units in cells, the target searches that read it, and the tokens
 * that tell one life of a reused squad from the next. The search tests call Step after spawning or
 * removing units, then query through the Search helper.
 */
namespace Hexhold.Tests.Units;

public sealed class RegistryTests : ArenaTest
{
    [Theory]
    [InlineData(-25.5f, true, 0)]
    [InlineData(-26f, false, -1)]
    [InlineData(24.9f, true, 49)]
    [InlineData(25f, false, 50)]
    public void PointsJustOffTheGridFallIntoItsBorderCells(float x, bool isInside, int cell)
    {
        // Fifty cells centred on zero span -25 to 25. The offset is cut towards zero: -25.5 gives
        // -0.5 and so cell 0, while -26 gives -1. The cell is reported even when the point is
        // rejected.
        Assert.Equal(isInside, new GridXY(50, 30, Vector2.Zero).TryGetCellXY(new Vector2(x, 0), out var found, out _));
        Assert.Equal(cell, found);
    }

    [Fact]
    public void SearchesAreFlattenedEllipsesThatListUnitsBeforeBuildings()
    {
        Place(BuildType.House, Red, -3);
        StartBattle();
        var beside = Squad(Red, 3.7f);
        var below = Squad(Red, 0, -2.6f);
        Squad(Red, 0, 2.9f);
        Squad(Blue, 1);
        Step();

        var search = Search(radius: 3);
        // The range is longer along X: 3.7 is found at radius 3, while 2.9 along Y is not. The
        // house comes last although it is nearer than the squad at 3.7, so a limit of 2 drops it
        // first.
        Assert.Equal([below, beside, BuildingAt(-3)], search.targets);

        search.searchLimit = 2;
        Assert.Equal([below, beside], search.BindPositionTo(Vector2.Zero).targets);
    }

    [Fact]
    public void ALargeUnitIsFoundOnceAndOnlyFourOfThemAtATime()
    {
        Army(Red).GetUnitTTX(WarriorType.Swordsman).bodyRadius = 1;
        StartBattle();
        // The five squads stand at -5, -2.5, 0, 2.5 and 5, all within the radius of 8.
        for (var i = 0; i < 5; i++)
            Squad(Red, i * 2.5f - 5);
        Step();

        Assert.Equal(4, Search(radius: 8).targets.Distinct().Count());
    }

    [Fact]
    public void HiddenAndDestroyedUnitsAreNotFoundAndTheRestStillAre()
    {
        StartBattle();
        var squads = Enumerable.Range(0, 4).Select(i => Squad(Red, i)).ToList();
        // Removing the first and last squads and hiding the second leaves a survivor with gaps on
        // both sides.
        squads[0].Object.DestroyNow();
        squads[3].Object.DestroyNow();
        squads[1].Object.SetActive(false);
        Squads.Clear();
        Step();

        Assert.Equal([squads[2]], Search(radius: 5).targets);
    }

    [Fact]
    public void AHoldOnASquadEndsWithItsLifeThoughItsObjectIsReused()
    {
        StartBattle();
        var first = Squad(Red, 0);
        var hold = new LiveToken(first);
        Assert.False(hold.IsDead());

        first.DestroySquad();
        Seconds(0.1f);
        Assert.Same(first, Squad(Red, 0));
        // The object is alive again, yet the hold stays dead because it belongs to the earlier
        // life.
        Assert.True(hold.IsDead());
        Assert.Single(first.Object.GetAll<Obj>());
    }

    [Fact]
    public void MisconfiguredSearchesSayWhatIsMissing()
    {
        var search = new TargetIndentifier<ICombatUnitPresenter>(1);
        Assert.Equal(
            "Position binding not set",
            Assert.Throws<InvalidOperationException>(() => search.targets).Message
        );
        // With the position bound, the complaint moves on to the filter, so position is checked
        // first.
        search.BindPositionTo(Vector2.Zero);
        Assert.Equal("Filter not set", Assert.Throws<InvalidOperationException>(() => search.targets).Message);
        Assert.Throws<NotSupportedException>(() => new TargetIndentifier<string>(1));
    }

    private static TargetIndentifier<ICombatUnitPresenter> Search(float radius) =>
        new TargetIndentifier<ICombatUnitPresenter>(radius)
            .BindPositionTo(Vector2.Zero)
            .SetTargetFilter(PlayerMask.Player2, Masks.AllUnits);
}
