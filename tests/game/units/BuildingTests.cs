/*
 * Follows buildings through production, orders, combat, capture, construction and the signs shown
 * around them. Tests place buildings and set stats first, start the battle, then act through the
 * building found at a position and wait for a time or a condition. A site keeps its place when it
 * falls to a ruin or is built on, while its type, owner and view change, so several tests hold on
 * to one building and read it again later.
 */
namespace Hexhold.Tests.Units;

public sealed class BuildingTests : ArenaTest
{
    [Fact]
    public void OwnedProducersFillUpToCapacityAndNeutralOnesRest()
    {
        foreach (var army in Config.armies)
        {
            (army.GetBuildingTTX(BuildType.Stable).produceAmount, army.GetBuildingTTX(BuildType.Stable).unitsCapacity) =
                (1, 3);
            army.GetBuildingTTX(BuildType.Mill).produceAmount = 2;
        }
        Place(BuildType.Stable, Blue, -10);
        Place(BuildType.Stable, Player.Neutral, 0);
        Place(BuildType.Mill, Blue, 10);
        StartBattle();
        var food = Side(Blue).playerModel.food.Value;
        // Stopping half an interval after the fifth tick keeps the count clear of frame timing.
        // The mill yields 5 × 2 = 10 food, while the stable stops at its capacity of 3.
        Seconds(5.5f);

        Assert.Equal(3, BuildingAt(-10).concreteModel.GetUnitsAmount(WarriorType.Cavalry));
        Assert.Equal(0, BuildingAt(0).warriorsAmount.Value);
        Assert.Equal(food + 10, Side(Blue).playerModel.food.Value);
    }

    [Fact]
    public void ACastlesArchersShootAPasserBy()
    {
        Place(BuildType.Castle, Blue, 0);
        StartBattle();
        var enemy = Squad(Red, 4);

        // The castle has no swordsmen placed in it and the squad gets no destination, so neither a
        // sortie nor a melee explains the kill.
        Until(() => Armor(enemy) == 0, "the archers to kill it", seconds: 10);
    }

    [Fact]
    public void AnOrderCostsOneStaminaAndReleasesFiveWarriorsASecond()
    {
        Place(BuildType.House, Blue, -10, swordsmen: 8);
        Place(BuildType.House, Blue, 10);
        StartBattle();
        var (from, to, stamina) = (BuildingAt(-10), BuildingAt(10), Side(Blue).playerModel.stamina);
        var before = stamina.Value;

        Assert.True(from.TrySendSquadsTo(to.clickableUnit, Blue));
        // Repeating an order that is still running is refused and costs nothing, which is why
        // stamina has dropped by only one below.
        Assert.False(from.TrySendSquadsTo(to.clickableUnit, Blue));
        Seconds(0.9f);
        // One warrior leaves at once and another each 0.2 s, so by 0.9 s five are on the field and
        // three of the eight are still inside.
        Assert.Equal((5, 3, before - 1), (Squads.Count, from.warriorsAmount.Value, stamina.Value));

        Until(() => to.warriorsAmount.Value == 8, "all to arrive");
        Assert.Empty(Squads);
    }

    [Fact]
    public void NobodyLeavesWithoutStaminaOrOnAnotherSidesSwipe()
    {
        Place(BuildType.House, Red, 0, swordsmen: 3);
        StartBattle();
        var house = BuildingAt(0).clickableUnit;
        // Red still has stamina here, so the refusal can only come from Blue not owning the house.
        // Stamina is emptied afterwards to test the other reason alone.
        Assert.False(house.OnSwipeTo(new Vector2(9, 0), Blue));
        Side(Red).playerModel.stamina.Value = 0;
        Assert.False(house.OnSwipeTo(new Vector2(9, 0), Red));
        // Longer than the gap between two releases, so a warrior sent out despite the refusal
        // would show up.
        Seconds(0.3f);
        Assert.Empty(Squads);
    }

    [Fact]
    public void ABarracksLosesItsGarrisonThenItsWallsAndIsTakenAsARuin()
    {
        Place(BuildType.House, Blue, -8, swordsmen: 10);
        Place(BuildType.Barracks, Red, 8, swordsmen: 2);
        StartBattle();
        var site = BuildingAt(8);
        // Taken before the assault, so that the token can be compared once the site has been a
        // barracks, a ruin and a captured ruin.
        var (token, points) = (site.token, Side(Blue).playerModel.points);
        BuildingAt(-8).TrySendSquadsTo(site.clickableUnit, Blue);

        Until(() => site.concreteModel.Health01 < 1, "the walls to be hit");
        // Read as soon as the walls lose health, which shows that damage reaches them only after
        // the defenders are gone.
        Assert.Equal(0, site.warriorsAmount.Value);
        Until(() => site.buildingType == BuildType.Ruin, "the ruin");
        Until(() => site.controller.player == Blue, "the capture");
        Assert.True(points.Value > 0);
        Until(() => Squads.Count == 0, "the rest to walk in");

        // Ten set out, and the range allows for up to three lost to the two defenders.
        Assert.InRange(site.warriorsAmount.Value, 7, 10);
        Assert.Same(token, site.token);
        Assert.Equal(2, Battle.battleState.Buildings.Count);
    }

    [Fact]
    public void ConstructionKeepsTheGarrisonAndACaptureCancelsIt()
    {
        Place(BuildType.Ruin, Blue, -8, swordsmen: 4);
        Place(BuildType.Ruin, Blue, 8);
        StartBattle();
        var (kept, lost) = (BuildingAt(-8), BuildingAt(8));
        foreach (var site in new[] { kept, lost })
        {
            Assert.True(site.TryGetFactory(out var factory));
            factory.ConstructBuilding(BuildType.Tower);
            // The tower is already under way, so this second request must be ignored; the finished
            // site below is a tower.
            factory.ConstructBuilding(BuildType.House);
        }
        Seconds(1);
        Assert.Equal(BuildType.Ruin, kept.buildingType);
        // The capture comes one second into construction, before either site is finished. The wait
        // after it is long enough for the other tower to be completed.
        lost.TryCaptureBy(Side(Red));
        Seconds(5);

        Assert.Equal(
            (BuildType.Tower, Blue, 4),
            (kept.buildingType, kept.controller.player, kept.warriorsAmount.Value)
        );
        Assert.Equal(BuildType.Ruin, lost.buildingType);
        // Being a ruin is not enough: the factory must also be free again, or the new owner could
        // not build.
        Assert.True(lost.TryGetFactory(out var idle) && !idle.isAlreadyBuilding);
    }

    [Fact]
    public void AnOrderGoesOnThroughARebuildButEndsWithACapture()
    {
        Place(BuildType.Ruin, Blue, -10, swordsmen: 6);
        Place(BuildType.Ruin, Blue, -10, 8, swordsmen: 6);
        Place(BuildType.House, Blue, 10);
        StartBattle();
        var (rebuilt, lost, home) = (BuildingAt(-10), BuildingAt(-10, 8), BuildingAt(10));
        rebuilt.TrySendSquadsTo(home.clickableUnit, Blue);
        lost.TrySendSquadsTo(home.clickableUnit, Blue);
        // Two warriors have left each ruin by now, at 0 and 0.2 s, and four remain in each.
        Seconds(0.3f);

        rebuilt.TryGetFactory(out var factory);
        // With force the new building stands within a couple of frames, so the order has to carry
        // on from the house that replaced the ruin.
        factory!.ConstructBuilding(BuildType.House, force: true);
        lost.SetOwner(Side(Red));
        Until(() => Squads.Count == 0, "the columns to arrive");

        // The rebuilt site empties all six into the home. The captured one keeps its last four,
        // and its two already marching still arrive: 6 + 2 = 8.
        Assert.Equal([0, 4, 8], new[] { rebuilt, lost, home }.Select(site => site.warriorsAmount.Value));
    }

    [Fact]
    public void GoalsArePointedOutForAWhileAndOwnBuildingsDuringAPocketDrag()
    {
        Place(BuildType.House, Blue, -10);
        Place(BuildType.Castle, Red, 10);
        StartBattle();
        var goal = BuildingAt(10).GetInChildren<BuildingPresenterImplementation>();
        SceneObject.Create("Goals").Add(new GoalsLevelContainer { _goals = [goal] });
        Step();
        // Sends the event, lets the given time pass and returns the X of the marks then on show,
        // so the three calls below build on each other's state.
        static float[] Marked(GameEvent after, float seconds)
        {
            after.Send();
            Seconds(seconds);
            return [.. Scenes.FindAll<GoalIndicatorController>().Select(mark => mark.Position.X)];
        }

        Assert.Equal([10], Marked(BattleEvents.OnBattleStart, 2.5f));
        // After 5 s the goal's mark has gone, while the mark on Blue's own house lasts as long as
        // the drag does.
        Assert.Equal([-10], Marked(BattleEvents.BattlePocketSquadBeginDrag, 5));
        Assert.Empty(Marked(BattleEvents.BattlePocketSquadEndDrag, 0.6f));
    }

    [Fact]
    public void BlowsInQuickSuccessionShowAsOneNumber()
    {
        Place(BuildType.House, Blue, 0, swordsmen: 1);
        StartBattle();
        // The second blow follows the first by 0.1 s and joins it as -8. The third comes 0.4 s
        // later, too late to join, and shows as a separate -4.
        foreach (var pause in new[] { 0.1f, 0.4f, 0.1f })
        {
            BuildingAt(0).concreteModel.TakeHit(Red, 4, DamageEmitter.None);
            Seconds(pause);
        }
        Assert.Equal(["-8", "-4"], Scenes.FindAll<AddedValueView>().Select(view => view.GetInChildren<Label>()!.Text));

        Seconds(1);
        Assert.Null(Scenes.Find<AddedValueView>());
    }

    [Fact]
    public void NumbersThatStartAtOnePlaceDoNotPrintOverEachOther()
    {
        Place(BuildType.House, Blue, 0);
        StartBattle();
        var factory = new PooledSceneObjectFactory<AddedValueView>(
            BattleManager.instance.poolRepository.damageUIViewPool
        );
        var labels = new List<Label>();
        // The wait sits in the loop's increment, so the numbers start 0.1 s apart while the
        // earlier ones are still on show.
        for (var i = 0; i < 4; i++, Seconds(0.1f))
            labels.Add(AddedValueView.Create(factory, Vector2.Zero, Scenes.Find("DamageUI")).GetInChildren<Label>()!);

        // Each label is compared with those made before it, which covers every pair once.
        // Positions are read after the last one has appeared.
        foreach (var (i, label) in labels.Index())
            Assert.All(labels.Take(i), other => Assert.True(Vector3.Distance(label.Position, other.Position) > 0.8f));
    }

    [Fact]
    public void TheLossSoundPlaysOnlyWhenTheHumanLosesTheBuilding()
    {
        Place(BuildType.Ruin, Blue, 0);
        StartBattle();
        var (site, loss) = (BuildingAt(0), AudioClips.Get("building_lost"));
        site.TryGetFactory(out var factory);
        factory!.ConstructBuilding(BuildType.House, force: true);
        Step(2);
        Assert.Equal(BuildType.House, site.buildingType);
        // Finishing a building replaces the ruin under the same owner, and that replacement must
        // not be taken for a loss.
        Assert.False(SoundManager.IsPlaying(loss));

        site.TryCaptureBy(Side(Red));
        Assert.True(SoundManager.IsPlaying(loss));
    }

    [Fact]
    public void ATowerSkipsNoReloadWhenItsTimerAndTheFramesDrift()
    {
        var stats = Army(Blue).GetBuildingTTX(BuildType.Tower);
        (stats.attackInterval, stats.attackDamage) = (0.705f, 1);
        Place(BuildType.Tower, Blue, 0);
        StartBattle();
        var target = Squad(Red, 3, warriors: 9);
        Seconds(30);
        Assert.InRange(270 - Armor(target), 40, 42);
    }

    [Theory]
    [InlineData(BuildType.Tower)]
    [InlineData(BuildType.Trebushet)]
    public void AShooterBuiltFromAPooledViewShootsForItsNewOwner(BuildType type)
    {
        // These are Red's stats, since the shooter under test is the one Red builds; Blue's only
        // supplies the view.
        var stats = Army(Red).GetBuildingTTX(type);
        (stats.attackInterval, stats.attackDamage, stats.attackDistance) = (1, 10, 8);
        Place(type, Blue, -20);
        Place(BuildType.Ruin, Red, 15);
        Place(BuildType.House, Blue, 9);
        StartBattle();
        var view = BuildingAt(-20).behaviour;
        // Destroying Blue's shooter returns its view to the pool, and the steps let that happen
        // before Red builds the same type.
        BuildingAt(-20).concreteModel.Suicide();
        Step(2);

        BuildingAt(15).TryGetFactory(out var factory);
        factory!.ConstructBuilding(type, force: true);
        var intruder = Squad(Blue, 18);
        Step(2);

        // Without this reuse the test would pass on a fresh view and prove nothing about a former
        // owner's leftovers.
        Assert.Same(view, BuildingAt(15).behaviour);
        // Both targets are Blue's and within the distance of 8: the intruder is 3 away and the
        // house 6. A tower is judged by the squad, a trebuchet by the house.
        Until(
            () => type == BuildType.Tower ? Armor(intruder) == 0 : BuildingAt(9).buildingType == BuildType.Ruin,
            "its target to fall",
            seconds: 10
        );
    }

    [Fact]
    public void ATrebuchetRazesTheNearestEnemyAndThenTurnsToTheNext()
    {
        var stats = Army(Blue).GetBuildingTTX(BuildType.Trebushet);
        (stats.attackInterval, stats.attackDamage, stats.attackDistance) = (2, 50, 14);
        Place(BuildType.Trebushet, Blue, 0);
        Place(BuildType.House, Red, -12);
        Place(BuildType.House, Red, 7);
        StartBattle();

        Until(() => BuildingAt(7).buildingType == BuildType.Ruin, "the near house to fall");
        // The far house is still untouched when the near one falls, so the shots were not shared
        // out between them.
        Assert.Equal(1, BuildingAt(-12).concreteModel.Health01);
        Until(() => BuildingAt(-12).buildingType == BuildType.Ruin, "the far house to fall");
    }

    [Fact]
    public void TheBuildingBarNotesTheOwnerOfASiteUnlessItIsBeingBuiltOn()
    {
        Place(BuildType.Ruin, Blue, -10, swordsmen: 2);
        Place(BuildType.Ruin, Red, 10, swordsmen: 1);
        StartBattle();
        var (idle, busy) = (BuildingAt(-10), BuildingAt(10));
        Assert.True(busy.TryGetFactory(out var factory));
        factory.ConstructBuilding(BuildType.Tower);
        var click = SceneObject.Create("Bar").Add<BuildingFactoryClick>();

        click.OnSelect(idle);
        click.OnSelect(busy);
        // Selecting the busy site came last but left the owner alone; otherwise this would be Red.
        Assert.Same(Side(Blue), click.selectedOwner);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(2, false)]
    public void AnEqualGarrisonIsNotALargerOne(int swordsmen, bool isLarger)
    {
        Place(BuildType.House, Blue, -10, swordsmen: swordsmen);
        Place(BuildType.House, Red, 10, swordsmen: 2);
        StartBattle();
        Assert.Equal(isLarger, BuildingAt(-10).concreteModel.HasMoreWarriorsThan(BuildingAt(10).concreteModel));
    }
}
