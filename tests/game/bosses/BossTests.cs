/*
 * Plays short battles around a creature from a lair and checks how it gathers rage, picks its
 * targets, attacks and dies. StartWith adds the lair and starts the battle; buildings are placed
 * before it and squads after it. The inherited helpers then move the clock, Seconds by a set time
 * and Until as far as a condition. The cooldown case needs the clock alone and no boss.
 */
using Hexhold.Tests.Units;

namespace Hexhold.Tests.Bosses;

public sealed class BossTests : ArenaTest
{
    [Fact]
    public void RageFillsInLimitedStepsIgnoresHitsWhileItDrainsAndHurriesTheGiant()
    {
        var giant = StartWith(FieldCreature.Giant);
        var (rage, legs) = (giant.Require<BossRage>(), giant.Require<CharacterMoveAgent>());
        var calmSpeed = legs.GetSpeed();
        (rage.rageThreshold, rage.rageReduceAmount) = (35, 30);
        List<float> values = [];
        using var watch = rage.rage.Subscribe(values.Add);

        // A hit is big enough for a full step of 35, so the values go 0, 35, 70 and then 100
        // rather than 105, and the fourth hit adds no entry.
        for (var hit = 0; hit < 4; hit++)
            rage.GainRageFromHurt(100_000);
        Assert.True(legs.GetSpeed() > calmSpeed);
        // One and a half intervals let a single drain step through, to 70. The hit that follows
        // must leave no trace, and the steps of 30 go on to 40, 10 and then 0 rather than -20.
        Seconds(rage.rageReduceSeconds * 1.5f);
        rage.GainRageFromHurt(100_000);
        Until(() => !rage.IsInRageMode(), "the rage to drain");

        Assert.Equal([0, 35, 70, 100, 70, 40, 10, 0], values);
        Assert.Equal(calmSpeed, legs.GetSpeed());
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 5)]
    public void ACooldownsFirstWaitIsSkippedOrLengthenedOnce(bool skip, float firstWait)
    {
        // Moves the clock off zero, so that a wait counted from time zero instead of from
        // InitBehavior would show.
        Seconds(0.37f);
        var cooldown = new FixedCooldown
        {
            cooldown = 2,
            _startCooldown = 3,
            skipCooldownOnStart = skip,
        };
        cooldown.InitBehavior();
        Assert.Equal((firstWait, skip), (cooldown.GetRemainTime(), cooldown.IsReady()));

        // The first wait adds 3 to the usual 2 and makes 5. After a restart just the 2 apply: not
        // ready at 1.9 seconds, ready at 2.1.
        cooldown.RestartCooldown();
        Seconds(1.9f);
        Assert.False(cooldown.IsReady());
        Seconds(0.2f);
        Assert.True(cooldown.IsReady());
    }

    [Fact]
    public void TheGiantFindsTheNearestEnemyBuildingFromAnEmptyQueueAndThenTheNext()
    {
        Place(BuildType.Barracks, Blue, -14);
        Place(BuildType.Barracks, Blue, -7);
        Place(BuildType.Barracks, Player.Neutral, 4);
        StartWith(FieldCreature.Giant);

        Until(() => BuildingAt(-7).controller.player != Blue, "the nearer barracks to fall", seconds: 60);
        Assert.Equal(1, BuildingAt(-14).concreteModel.Health01);
        Until(() => BuildingAt(-14).controller.player != Blue, "the other barracks to fall", seconds: 60);
        // The neutral barracks stands closer to the centre than both Blue ones, so its full health
        // shows that the giant passed it over.
        Assert.Equal(1, BuildingAt(4).concreteModel.Health01);
    }

    [Fact]
    public void TheKnightsCutFellsAWholeSquadAndCarriesNothingOver()
    {
        var knight = StartWith(FieldCreature.Knight);
        var host = Squad(Blue, 4, warriors: 50);

        Until(() => Armor(host) == 0, "the cut", seconds: 6);

        var rage = knight.Require<BossRage>();
        Assert.Equal(0, knight.model!.damageLeft);
        // Rage is worked out from the damage of a single cut, however many warriors it felled.
        Assert.Equal(knight.concreteModel!.damage * rage.rageGainModifier, rage.rage.Value, 0.01);
    }

    [Fact]
    public void TheMammothsBoulderHurtsWhereItLandsAndNotOnItsWay()
    {
        var mammoth = StartWith(FieldCreature.Mammoth);
        var aimedAt = Squad(Blue, 8, warriors: 9);
        Until(() => mammoth.Require<PositionHighlighter>().Count == 1, "the mark");
        // Placed after the mark is set, so it cannot be the target. It stands at 4, short of the
        // marked squad at 8.
        var passedOver = Squad(Blue, 4);
        var whole = Armor(aimedAt);

        Until(() => Armor(aimedAt) < whole, "the boulder", seconds: 2);

        Assert.Equal(30, Armor(passedOver));
    }

    [Fact]
    public void TheIceMagesBlizzardSlowsUntilTheGroundThaws()
    {
        StartWith(FieldCreature.IceMage);
        var host = Squad(Blue, 6, warriors: 50).concreteModel!;
        var speed = host.moveSpeed;

        Until(() => host.moveSpeed < speed, "the frost", seconds: 15);
        // The speed has to return to the very same float, so a thaw that left a rounding remainder
        // would run into the time limit.
        Until(() => host.moveSpeed == speed, "the thaw", seconds: 6);
    }

    [Fact]
    public void ABossThatDiesInMidAttackLeavesNothingBehind()
    {
        var mage = StartWith(FieldCreature.IceMage);
        Squad(Blue, 6, warriors: 50);
        Until(() => Scenes.Find<AbilitySelectionArea>() != null, "a mark");

        mage.model!.Suicide();
        Seconds(1);
        // The body must still be there one second after the death to play its animation, and be
        // gone after four.
        Assert.True(mage.atlasAnimator.IsPlaying("DEAD"));
        Seconds(3);

        Assert.Null(Scenes.Find<BossPresenter>());
        Assert.Null(Scenes.Find<AbilitySelectionArea>());
        Assert.Null(Scenes.Find<BossCooldownUIController>());
    }

    [Fact]
    public void ABearKillsIntrudersButIsNotLuredFromItsDen()
    {
        Field.lairs.Add(new() { creature = FieldCreature.Bear, owner = Player.Neutral });
        StartBattle();
        var (near, far) = (Squad(Blue, 5), Squad(Blue, -9.5f));

        Until(() => Armor(near) == 0, "the bear to kill the intruder", seconds: 15);
        Seconds(40);

        Assert.Equal(30, Armor(far));
        Assert.InRange(Scenes.Find<BearPresenter>()!.Position.Length(), 0, 6);
    }

    [Theory]
    [InlineData(FieldCreature.Knight, null)]
    [InlineData(FieldCreature.Knight, BossTrees.Cut)]
    [InlineData(FieldCreature.IceMage, null)]
    [InlineData(FieldCreature.IceMage, BossTrees.Bolt)]
    public void ABlowAtASquadThatLeavesSparesTheOneThatReusesItsObject(FieldCreature creature, string? swing)
    {
        var boss = StartWith(creature);
        var marks = boss.Require<CombatUnitHighlighter>();
        var leaving = Squad(Blue, 4, warriors: 50);
        Until(() => swing == null ? marks.Count == 1 : boss.atlasAnimator.IsPlaying(swing), "the attack to begin");

        leaving.DestroySquad();
        Step();
        var successor = Squad(Red, -20);
        Seconds(3);

        // Proves that the new squad took over the pooled object of the old one. Without that, its
        // full armour of 30 would say nothing about a blow still aimed at the old reference.
        Assert.Same(leaving, successor);
        Assert.Equal((30, 0), (Armor(successor), marks.Count));
    }

    [Fact]
    public void WarriorsWhoWaitedBesideABossGoOnWhenItFalls()
    {
        Place(BuildType.House, Red, 14);
        var mammoth = StartWith(FieldCreature.Mammoth);
        Squad(Red, -4).SetDestination(mammoth.Require<ClickableBoss>());
        Seconds(6);

        mammoth.model!.Suicide();

        Until(() => BuildingAt(14).warriorsAmount.Value == 1, "the guard to walk home");
    }

    [Fact]
    public void AnOrderToWalkCannotCutADeathShort()
    {
        var giant = StartWith(FieldCreature.Giant);

        giant.model!.Suicide();
        // The order comes after the death, so a walk that started now would replace the DEAD
        // animation.
        giant.Require<CharacterMoveAgent>().MoveTo(new Vector2(9, 0));
        Seconds(1);

        Assert.True(giant.atlasAnimator.IsPlaying("DEAD"));
    }

    private BossPresenter StartWith(FieldCreature creature)
    {
        Field.lairs.Add(new() { creature = creature, owner = Red });
        StartBattle();
        return Scenes.Find<BossPresenter>()!;
    }
}
