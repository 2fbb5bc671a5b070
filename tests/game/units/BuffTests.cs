/*
 * Checks how timed buffs change squads, towers and producing buildings, and that their effects
 * vanish when they expire. Most tests build a buff with For, add it to a Buffable and let battle
 * time run past its end; others buy a buff with food or get one from a neighbouring house. The
 * expected values follow from the base numbers in ArenaTest, such as a move speed of 2 and an
 * attack interval of 1.
 */
namespace Hexhold.Tests.Units;

public sealed class BuffTests : ArenaTest
{
    [Fact]
    public void SlowsBeyondAStandstillStopASquadAndAreUndoneExactly()
    {
        StartBattle();
        var squad = Squad(Blue, 0);
        var (model, buffable) = (squad.concreteModel!, squad.Require<Buffable>());
        // One buff object is added twice under a single id. With the other slow the sum falls
        // below -1, yet speed stops at 0 instead of turning negative.
        var freeze = For(1, BuffType.Freeze, -1);
        buffable.Add(freeze);
        buffable.Add(freeze);
        buffable.Add(For(2, BuffType.MoveSpeed | BuffType.AttackSpeed, -0.5f));
        Assert.Equal((0, false), (model.moveSpeed, model.canAttack));

        Seconds(1.1f);
        // The freeze has ended and only the -0.5 is left: speed is 2 × 0.5 = 1 and the attack
        // cooldown 1 / 0.5 = 2. At 2.1 s both return to their exact base values.
        Assert.Equal((1, 2), (model.moveSpeed, model.attackCoolDown));
        Seconds(1);
        Assert.Equal((2, 1), (model.moveSpeed, model.attackCoolDown));
    }

    [Fact]
    public void TheTintLastsAsLongAsAFreezeWhateverElseSlowsTheSquad()
    {
        StartBattle();
        var squad = Squad(Blue, 0);
        var buffable = squad.Require<Buffable>();
        bool IsTinted() => squad.squadUnit._atlasAnimator.MaterialController.isPlaying;
        // The first freeze ends at 1 s, the second at 3 s and the plain slow at 9 s. The tint must
        // therefore survive the first expiry, and be gone at 4.5 s although the squad is still
        // slowed.
        buffable.Add(For(1, BuffType.Freeze, -0.2f));
        buffable.Add(For(3, BuffType.Freeze, -0.2f));
        buffable.Add(For(9, BuffType.MoveSpeed, -0.2f));

        Seconds(2.5f);
        Assert.True(IsTinted());
        Seconds(2);
        Assert.False(IsTinted());
    }

    [Fact]
    public void AWarriorWhoDiedFrozenPassesNothingOnToTheNextOutOfThePool()
    {
        StartBattle();
        var first = Squad(Blue, 0);
        var figure = first.squadUnit;
        // Sixty seconds outlasts the test, so a freeze left on the pooled squad would still hold
        // its next user.
        first.Require<Buffable>().Add(For(60, BuffType.Freeze, -1));
        first.concreteModel!.Suicide();
        Seconds(3);

        var next = Squad(Blue, 0);
        next.SetDestination(new Vector2(20, 0));
        Seconds(1);

        // Proves that the pool handed back the same squad and figure; without that the checks
        // below would say nothing about reuse.
        Assert.Equal((first, figure), (next, next.squadUnit));
        Assert.False(figure._atlasAnimator.MaterialController.isPlaying);
        Assert.True(next.Position.X > 1);
    }

    [Fact]
    public void AFreezeHaltsAMarchAndLetsItGoOn()
    {
        StartBattle();
        var squad = Squad(Blue, -20);
        squad.SetDestination(new Vector2(20, 0));
        Seconds(1);
        squad.Require<Buffable>().Add(For(2, BuffType.Freeze, -1));
        Seconds(0.5f);
        var frozenAt = squad.Position.X;

        Seconds(1);
        // The freeze lasts 2 s. The position is taken 0.5 s into it and compared at 1.5 s; the
        // last check comes at 3 s, when the squad has had about a second to march at speed 2.
        Assert.Equal(frozenAt, squad.Position.X, tolerance: 0.01);
        Seconds(1.5f);
        Assert.True(squad.Position.X > frozenAt + 1);
    }

    [Fact]
    public void ATowerSlowedBelowZeroHoldsItsFireUntilItRecovers()
    {
        Place(BuildType.Tower, Blue, 0);
        StartBattle();
        var target = Squad(Red, 3, warriors: 9);
        // The modifier brings the rate to 1 - 1.5 = -0.5, which must mean no shots. At 3.9 s the
        // buff still holds and the nine warriors keep their 9 × 30 = 270 armor.
        BuildingAt(0).token.buffable_READONLY!.Add(For(4, BuffType.AttackSpeed, -1.5f));
        Seconds(3.9f);
        Assert.Equal(270, Armor(target));
        Until(() => Armor(target) < 270, "a shot", seconds: 3);
    }

    [Fact]
    public void ABoughtBuffCostsFoodOverfillsTheGarrisonAndEnds()
    {
        var stats = Army(Blue).GetBuildingTTX(BuildType.Barracks);
        (stats.produceAmount, stats.unitsCapacity, stats.unitsReduceInterval) = (1, 2, 2);
        var buff = stats.GetBuffTTX(BuffType.UnitsProduceTime)!;
        (buff.cost, buff.modifier, buff.duration) = (12.9f, 1, 3.2f);
        Place(BuildType.Barracks, Blue, 0, swordsmen: 2);
        StartBattle();
        var (barracks, food) = (BuildingAt(0), Side(Blue).playerModel.food);
        var before = food.Value;

        buff.ApplyToBuilding(barracks);
        // The price of 12.9 is charged as 12: the fraction is dropped, not rounded.
        Assert.Equal(before - 12, food.Value);
        Seconds(3.1f);
        // A modifier of 1 doubles production to one warrior every 0.5 s, so 3.1 s adds 6 to the
        // initial 2 despite the capacity of 2. The reduce interval of 2 s has meanwhile taken one
        // away, leaving 7.
        Assert.Equal(2 + 6 - 1, barracks.warriorsAmount.Value);

        // Five warriors too many, leaving at one per 2 s, need about 10 s to go.
        Seconds(12);
        Assert.Equal(2, barracks.warriorsAmount.Value);
        Assert.Null(Scenes.Find<BuildingBuffVisualizer>());
    }

    [Fact]
    public void AHouseSpeedsUpItsOwnersNeighboursWhileItStands()
    {
        Place(BuildType.House, Blue, 0);
        Place(BuildType.Barracks, Blue, 6);
        Place(BuildType.Barracks, Red, -6);
        Place(BuildType.Barracks, Blue, 20);
        StartBattle();
        Step(2);
        // The base produce time is 1, so anything clearly below it counts as boosted. The three
        // positions stand for a near friend, a near enemy and a friend too far away.
        bool[] Boosted() => [.. new[] { 6, -6, 20 }.Select(x => BuildingAt(x).concreteModel.produceTime < 0.99f)];
        Assert.Equal([true, false, false], Boosted());

        BuildingAt(0).concreteModel.Suicide();
        Step(3);
        Assert.Equal([false, false, false], Boosted());
    }

    /// <summary>
    /// The end is an absolute time counted from this call, so a buff should be made when it is
    /// added. Each call takes a new id.
    /// </summary>
    private static Buff For(float seconds, BuffType type, float modifier) =>
        new(Buff.NextID(), type, modifier, false, Time.Now + seconds);
}
