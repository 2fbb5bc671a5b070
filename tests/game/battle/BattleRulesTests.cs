/*
 * Checks separate rules of a battle and its campaign: timed points, the computer's choice of
 * buildings and abilities, the size of waves, the turning of fliers and the sum of crowns. The
 * tests share no state; each builds the object under test and feeds it fixed numbers.
 * EagerSelector and Relay stand in for an ability and for a listener to points.
 */
namespace Hexhold.Tests.Battle;

public sealed class BattleRulesTests : EngineTest
{
    [Fact]
    public void TheClockOfATimedGoalDoesNotFallBehind()
    {
        var points = new Signal<PointEventInfo>();
        var total = 0;
        points.Subscribe(info => total += info.addedPoints);
        var emitter = SceneObject.Create("Clock").Add<PointsAddInTimeEmitter>();
        emitter.Set(Player.Player1, seconds: 1, amount: 1);
        emitter.Init(new Relay(points), Observable.Never<BattleConditionEvent>());
        // At one point a second, a timer that threw away the part of a frame by which it overshot
        // would lose a little each time and end below 180.
        Seconds(180.2f);
        Assert.Equal(180, total);
    }

    [Theory]
    [InlineData(0, 0, 3.1f, 4.1f, 5.1f, 0)]
    [InlineData(2, 1, 5.2f, 6.9f, 8.6f, 7.08f)]
    public void TheComputerFavoursWhatBeatsTheEnemysBuildings(
        int stables,
        int houses,
        float barracks,
        float archery,
        float stable,
        float house
    )
    {
        // The enemy holds two Archeries, a Barracks and a Tower, against which the Stable
        // outweighs the other two military buildings in both cases. The House weighs nothing until
        // the computer owns something.
        var weights = AIBuildingSelector.CalculateConstBuildingProbabilities(
            own: type =>
                type switch
                {
                    BuildType.Stable => stables,
                    BuildType.House => houses,
                    _ => 0,
                },
            enemy: type =>
                type switch
                {
                    BuildType.Archery => 2,
                    BuildType.Barracks or BuildType.Tower => 1,
                    _ => 0,
                }
        );
        Assert.Equal([barracks, archery, stable, house], weights.Select(weight => MathF.Round(weight.probability, 2)));
    }

    [Fact]
    public void TheComputerPicksAmongItsNearBestChoicesThatAreAllowed()
    {
        // The Tower is barred, so its 9 does not count and 3.04 is the best. The Barracks at 3 is
        // near enough to be picked as well, the Stable at 2.9 is not. Fifty draws give both a
        // chance to turn up.
        var settings = new AIBuildingSettings(null!, [BuildType.Tower]);
        settings.SetBuildingProbabilities([
            new(BuildType.Barracks, 3),
            new(BuildType.Archery, 3.04f),
            new(BuildType.Stable, 2.9f),
            new(BuildType.Tower, 9),
        ]);
        Assert.Equal(
            [BuildType.Barracks, BuildType.Archery],
            Enumerable.Range(0, 50).Select(_ => settings.GetBetterBuilding()).Distinct().Order()
        );
    }

    [Theory]
    [InlineData(1.39f, 0)]
    [InlineData(1.4f, 3)]
    public void TheComputerUsesAbilitiesOnlyFromBehindAndNeverBeyondItsBudget(float position, int uses)
    {
        // One selector fills two slots, so Uses adds up both. Four updates could use it more than
        // three times, and maxAbilities has to stop it; the empty slot must be passed over.
        var selector = new EagerSelector();
        var registry = new AIBattleActionsRegistry(Player.Player2, 1) { battlePosition = position };
        var decision = new AbilityDecision(
            registry,
            [selector, null, selector],
            positionBorder: 0.7f,
            maxAbilities: 3,
            () => true
        );
        for (var tick = 0; tick < 4; tick++)
            decision.Update();
        Assert.Equal(uses, selector.Uses);
    }

    [Fact]
    public void WavesGrowBeyondTheirListAndAPointWithoutCooldownStaysSilent()
    {
        var point = SceneObject.Create("Wave").Add(new SquadWaveSpawnPoint { _waveSize = [4, 8], unitsAddForWave = 5 });
        // Past the end of the list each wave adds unitsAddForWave to the last size: 8 + 5 = 13,
        // then 18.
        Assert.Equal([4, 8, 13, 18], Enumerable.Range(1, 4).Select(point.SizeOfWave));

        var field = new BattleState();
        point.Init(null!, field, null!, null!, new BattleEventsObserver());
        Seconds(1);
        Assert.Empty(field.SquadsOnField);
    }

    [Fact]
    public void AFlierTurnsTheShortWayAndLandsOnItsHeading()
    {
        var rotation = new SimpleRotation
        {
            orientation = 170,
            angularSpeed = 60,
            angularAcceleration = 600,
            destination = Maths.Direction(-170),
        };
        for (var frame = 0; frame < 60; frame++)
            rotation.Update(Vector2.Zero, FrameSeconds);
        // From 170 to -170 the short way is 20 degrees onwards. The orientation is not wrapped, so
        // it ends at 190 and not at -170.
        Assert.Equal(190, rotation.orientation, 0.01f);
    }

    [Fact]
    public void ACampaignAnnouncesItsCrownsOnceAndThenAtEveryChange()
    {
        var campaign = new CampaignModel();
        foreach (var crowns in new[] { 1, 0, 7 })
            campaign.Add(new MissionModel(false, false, false, crowns, 0, 0));
        var totals = new List<int>();
        campaign.CrownsAllObservable.Subscribe(total => totals.Add(total));
        campaign[1].Crowns.Value = 1;
        // A mission created with 7 counts for 3 crowns, so the first total is 1 + 0 + 3 = 4.
        Assert.Equal([4, 5], totals);
    }

    private sealed class EagerSelector : IAIAbilitySelector
    {
        public int Uses { get; private set; }
        public AbilityType abilityType => AbilityType.Arrows;

        /// <summary>
        /// Counts before it compares, so the first use already reports success.
        /// </summary>
        public bool TryUseAbility() => ++Uses > 0;
    }

    private sealed class Relay(Signal<PointEventInfo> signal) : IObserver<PointEventInfo>
    {
        public void OnNext(PointEventInfo value) => signal.OnNext(value);

        /// <summary>
        /// Throws instead of passing the error on, so that a failing emitter fails the test.
        /// </summary>
        public void OnError(Exception error) => throw error;

        public void OnCompleted() => signal.OnCompleted();
    }
}
