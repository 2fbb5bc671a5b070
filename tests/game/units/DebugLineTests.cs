/*
 * Checks the lines that debugging aids draw into the scene. Drawn runs one drawing call and
 * returns just the lines it added, whose color and points are then compared with the objects they
 * describe. Lines for facing, targets and prey are gone after a frame, whereas those for roads and
 * their marks stay.
 */
namespace Hexhold.Tests.Units;

public sealed class DebugLineTests : ArenaTest
{
    [Fact]
    public void FacingTargetsAndPreyAreShownForOneFrame()
    {
        Field.lairs.Add(
            new()
            {
                creature = FieldCreature.Giant,
                owner = Blue,
                at = new Vector2(-15, 2),
            }
        );
        (Army(Blue).abilitiesTTX.dragonCooldown, Army(Blue).abilitiesTTX.dragonActionTime) = (2, 12);
        StartBattle();
        Squad(Red, 10, 5);
        Squad(Red, 19, -5);
        Step();

        var rotator = Scenes.Find<CharacterRotator>()!;
        rotator.SetLookDirection(Vector2.UnitY);
        var facing = Assert.Single(Drawn(rotator.DebugDraw));
        Assert.Equal((Color.Red, rotator.Position), (facing.Color, facing.Points[0]));
        Assert.Equal(0, Vector3.Distance(Vector3.UnitY, facing.Points[1] - facing.Points[0]), 0.001f);

        var search = new TargetIndentifier<ICombatUnitPresenter>(searchRadius: 3)
            .BindPositionTo(new Vector2(9, 5))
            .SetTargetFilter(PlayerMask.Player2, CombatUnitMask.Squad);
        // Only the squad at (10, 5) is within 3 of the search; the one at (19, -5) is not.
        Assert.Single(search.targets);
        var dice = Rng.State;
        Assert.Equal([new(9, 5, 0), new(10, 5, 0)], Assert.Single(Drawn(search.DrawGizmo)).Points);
        // Drawing must not consume random numbers, or switching it on would change how the battle
        // goes.
        Assert.Equal(dice, Rng.State);
        Step();
        Assert.Empty(Lines());

        var dragon = (DragonPresenter)Ability(AbilityType.Dragon).CreateAbility(new Vector2(10, 5));
        var pursuit = new DragonPursueState(dragon, dragon.concreteModel!);
        pursuit.OnEnter();
        // A pursuit has no prey right after it is entered, so there is nothing to draw until the
        // search interval has passed.
        Assert.Empty(Drawn(pursuit.DrawTargetingGizmo));
        Seconds(dragon._dragonMoveInfo.pursuedTargetSearchInterval);
        // The updates are given no elapsed time themselves; the wait above is what makes the
        // search due.
        pursuit.OnUpdate(0);
        pursuit.OnUpdate(0);
        var aim = Assert.Single(Drawn(pursuit.DrawTargetingGizmo));
        Assert.Equal((Color.White, dragon.token.position.X), (aim.Color, aim.Points[0].X));
        Assert.Equal(new Vector2(10, 5), aim.Points[1].XY);
    }

    [Fact]
    public void RoadsAndTheirMarksStay()
    {
        Place(BuildType.House, Blue, -10);
        Place(BuildType.House, Red, 10);
        StartBattle();
        using var roads = new ScenePathsInfo(Battle.battleState, avoidRadius: 1);
        Seconds(1);

        // There is one road from each house. Rounding to the nearest ten lets a road start a
        // little beside its building and still be matched to it.
        Assert.Equal(
            [-10, 10],
            Drawn(roads.DrawAllPaths).Select(road => MathF.Round(road.Points[0].X / 10) * 10).Order()
        );
        Assert.Equal(Color.Blue, Assert.Single(Drawn(() => roads.DrawCorner(Vector2.Zero, Vector2.One))).Color);
        var marks = Drawn(() => roads.DrawIntersectionPoints(Vector2.Zero, Vector2.One));
        // A mark's first two points lie evenly on either side of the spot it marks, so their
        // midpoint gives it back.
        Assert.Equal([Vector2.Zero, Vector2.One], marks.Select(mark => (mark.Points[0] + mark.Points[1]).XY / 2));
        Step(2);
        // Two roads, one corner and two marks make five lines, all still there after further
        // frames.
        Assert.Equal(5, Lines().Length);
    }

    private static LineRenderer[] Lines() => Scenes.FindAll<LineRenderer>();

    /// <summary>
    /// Compares the scene before and after the call, so lines left from earlier calls are not
    /// counted.
    /// </summary>
    private static LineRenderer[] Drawn(Action draw)
    {
        var earlier = Lines();
        draw();
        return [.. Lines().Except(earlier)];
    }
}
