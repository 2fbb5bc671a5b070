/*
 * Plays whole hero battles in simulated time. The constructor writes one set of hero stats for
 * Blue, and xUnit runs it anew for each case, so a test can change single values before it calls
 * StartBattle. After that a test spawns squads, calls Summon to get the hero from the ability's
 * factory, and lets time pass with Seconds, Step or Until before it asserts. Several tests summon
 * twice or respawn a squad, because presenters are reused and state from an earlier life must not
 * leak into the next.
 */
namespace Hexhold.Tests.Units;

public sealed class HeroTests : ArenaTest
{
    private readonly HeroTTX _stats;

    public HeroTests()
    {
        // Crit is 0 here, so blows are plain by default; tests about critical effects raise it to
        // 100 themselves.
        _stats = Army(Blue).heroTTX!;
        (_stats.cooldown, _stats.lifeTime, _stats.health, _stats.attackDamage, _stats.attackInterval) = (
            1,
            20,
            200,
            20,
            1
        );
        (_stats.swordAttackRadius, _stats.bowAttackRadius, _stats.attackSplash, _stats.crit) = (1, 5, 1, 0);
    }

    [Theory]
    [InlineData(HeroType.Warrior)]
    [InlineData(HeroType.Archer)]
    [InlineData(HeroType.Necromancer)]
    public void AHeroLandsFightsItsWayToTheEnemyAndLeavesBeforeItsCooldownRuns(HeroType type)
    {
        _stats.heroType = type;
        Place(BuildType.House, Red, 10);
        // From the hero's landing point at -5 this house is 17 away and the one at 10 is 15 away,
        // so the one at 10 is the nearer house awaited below. Red still owns this one when that
        // falls.
        Place(BuildType.House, Red, -20, 8);
        StartBattle();
        var enemy = Squad(Red, 2);
        var factory = Ability(AbilityType.Hero);
        var hero = Summon(factory, -5);
        // After 1.4 seconds the hero is still landing: its token is disabled and it has not moved
        // from -5.
        Seconds(1.4f);
        Assert.Equal((false, -5), (hero.token.enabled, hero.Position.X));

        Until(() => Armor(enemy) == 0, "the squad to fall");
        Until(() => BuildingAt(10).buildingType == BuildType.Ruin, "the nearer house to fall");
        Until(() => !hero.Object.IsActive, "the hero to leave");
        // Progress is still 0 at the moment the hero leaves. The two seconds that follow cover the
        // cooldown of 1, after which the factory is ready again.
        Assert.Equal(0, factory.cooldownProgress.Value);
        Assert.Empty(Battle.battleState.Heroes);

        Seconds(2);
        Assert.True(factory.canProduceOne.Value);
        Assert.Equal(0, Battle.damageManager.Count);
    }

    [Fact]
    public void AHeroThatLeftInMidSearchWalksWhenSummonedAgain()
    {
        Place(BuildType.House, Red, 15);
        Place(BuildType.House, Red, 20, 8);
        StartBattle();
        var factory = Ability(AbilityType.Hero);
        var hero = Summon(factory, -15);
        Until(() => hero.token.enabled, "the hero to land and ask the way");
        // The hero is removed as soon as its token is enabled, while its first search for a path
        // may still be pending.
        hero.Despawn();
        hero.Dispose();

        Until(() => factory.canProduceOne.Value, "the cooldown");
        // Getting the same instance back is what makes the test meaningful: anything left from the
        // broken-off search would now belong to this hero and could keep it standing at -14.
        Assert.Same(hero, Summon(factory, -14));
        Until(() => hero.Position.X > -10, "the hero to walk", seconds: 6);
    }

    [Fact]
    public void AHeroTurnsBackToDefendABuilding()
    {
        Army(Blue).GetBuildingTTX(BuildType.House).health = 1000;
        Place(BuildType.House, Blue, -10);
        // This house lies to the right and gives the hero a reason to walk away from the raid.
        // Ending left of -7 after starting at -2 therefore proves that it turned back.
        Place(BuildType.House, Red, 22);
        StartBattle();
        var hero = Summon(Ability(AbilityType.Hero), -2);
        var raider = Squad(Red, -14);
        raider.SetDestination(BuildingAt(-10).clickableUnit);
        Until(() => Armor(raider) == 0, "the raider to fall", seconds: 15);
        Assert.True(hero.Position.X < -7);
    }

    [Fact]
    public void AnOrderTakesAHeroOutOfAFightAndPastNearerEnemies()
    {
        Place(BuildType.House, Red, -15);
        // At about 8.6 from the hero this house is nearer than the ordered one at 15, so it must
        // still stand at the end.
        Place(BuildType.House, Red, -5, 7);
        StartBattle();
        var enemy = Squad(Red, 1, warriors: 50);
        var hero = Summon(Ability(AbilityType.Hero), 0);
        // Fifty warriors with 30 armour each make 1500, so any lower value means the hero is
        // already fighting when the order arrives.
        Until(() => Armor(enemy) < 1500, "the first blow");

        hero.Require<ClickableMoveAgent>().OnSwipeTo(BuildingAt(-15).clickableUnit, Blue);

        Until(() => BuildingAt(-15).buildingType == BuildType.Ruin, "the far house to fall", seconds: 12);
        Assert.Equal(BuildType.House, BuildingAt(-5, 7).buildingType);
    }

    [Fact]
    public void AWarriorsSwingWaitsOutAPause()
    {
        _stats.heroType = HeroType.Warrior;
        StartBattle();
        var enemy = Squad(Red, 12, warriors: 9);
        var hero = Summon(Ability(AbilityType.Hero), 0);
        // The swing is started by hand, with the squad 12 away and a sword radius of 1, so that
        // the pause begins at a known point of the delay.
        hero.GetInChildren<HeroAttackDelayStrategy>()!.Attack(enemy, 20, isCrit: false);

        Time.Scale = 0;
        // Sixty steps at time scale 0 must not bring the blow forward; a delay counted in steps
        // instead of scaled time would fail here.
        Step(60);
        Assert.Null(Scenes.Find<HeroAoeImpactor>());
        Time.Scale = 1;
        Until(() => Armor(enemy) < 270, "the blow", seconds: 1);
    }

    /// <summary>
    /// The necromancer's own damage is 0, so any armour the squad loses, from 9 * 30 = 270 down,
    /// must come from the undead.
    /// </summary>
    [Fact]
    public void ANecromancersUndeadFightAndDieWithIt()
    {
        (_stats.heroType, _stats.crit, _stats.attackDamage) = (HeroType.Necromancer, 100, 0);
        (_stats.resurrectionSkeleton, _stats.resurrectionAttack, _stats.resurrectionTimeLife) = (2, 5, 20);
        StartBattle();
        var enemy = Squad(Red, 4, warriors: 9);
        var hero = Summon(Ability(AbilityType.Hero), 0);
        Until(() => Armor(enemy) < 270, "the undead to strike");

        hero.concreteModel.Suicide();
        // The undead have to vanish within 3 seconds of the hero's death, long before their
        // resurrectionTimeLife of 20 could end them.
        Until(() => Scenes.Find<UndeadPresenter>() is null && !hero.Object.IsActive, "them all to go", seconds: 3);
    }

    [Fact]
    public void AReusedBoltCarriesOneSpawnerAndLeavesNoRecordBehind()
    {
        (_stats.heroType, _stats.attackDamage) = (HeroType.Necromancer, 10);
        StartBattle();
        var enemy = Squad(Red, 4, warriors: 2);
        Summon(Ability(AbilityType.Hero), 0);
        HashSet<SectorDamageSpawner> spawners = [];

        // Two warriors hold 60 armour and a bolt deals 10, hence six bolts. Spawners are collected
        // on each check because one may exist only briefly.
        Until(
            () =>
            {
                spawners.UnionWith(Scenes.FindAll<SectorDamageSpawner>());
                return Armor(enemy) == 0;
            },
            "six bolts to kill the squad"
        );
        Seconds(2);

        // Six bolts may show at most two distinct spawners, so a reused bolt must keep its spawner
        // and not gain another.
        Assert.InRange(spawners.Count, 1, 2);
        Assert.Equal(0, Battle.damageManager.Count);
    }

    [Fact]
    public void AHeroWithNobodyLeftToFightDoesNotFollowItsTargetsNextLife()
    {
        StartBattle();
        var enemy = Squad(Red, 14, 1);
        var hero = Summon(Ability(AbilityType.Hero), 10);
        Until(() => hero.Position.X > 10.5f, "the hero to set off");

        enemy.DestroySquad();
        Seconds(0.1f);
        // The hero's former target now lives again as a Blue squad at -20. A hero that kept the
        // bare reference would walk left and drop below 10.
        Assert.Same(enemy, Squad(Blue, -20));
        Seconds(4);

        Assert.InRange(hero.Position.X, 10, 15);
    }

    [Theory]
    [InlineData(HeroType.Warrior)]
    [InlineData(HeroType.Archer)]
    [InlineData(HeroType.Necromancer)]
    public void AHeroKilledFrozenInMidFightComesBackAsNew(HeroType type)
    {
        _stats.heroType = type;
        StartBattle();
        var factory = Ability(AbilityType.Hero);
        var first = Squad(Red, -9, warriors: 9);
        var hero = Summon(factory, -10);
        Until(() => Armor(first) < 270, "the first blow");
        hero.Require<Buffable>().Add(new Buff(Buff.NextID(), BuffType.Freeze, -1, false, float.MaxValue));
        // The hero dies 0.2 seconds after the freeze is added, so its next life starts from a
        // frozen, fighting state.
        Seconds(0.2f);

        hero.concreteModel.Suicide();
        Until(() => !hero.Object.IsActive, "the hero to fall", seconds: 3);
        Until(() => factory.canProduceOne.Value, "the cooldown");
        // The second summon lands 20 to the right of the first, and the same instance must be able
        // to fight there again.
        Assert.Same(hero, Summon(factory, 10));
        var second = Squad(Red, 14);

        Until(() => Armor(second) == 0, "the hero to fight again", seconds: 10);
        Assert.False(hero.atlasAnimator.MaterialController.isPlaying);
    }

    [Fact]
    public void ACemeteryRaisesASkeletonFromEightDeathsNearby()
    {
        Field.lairs.Add(new() { creature = FieldCreature.Cemetery, owner = Player.Neutral });
        StartBattle();
        // These eight deaths happen too far away to count. If they did, 17 deaths would be enough
        // for two skeletons and Assert.Single would fail.
        Squad(Red, 20, warriors: 8).concreteModel!.Suicide();
        Squad(Red, 5, warriors: 9).concreteModel!.Suicide();
        Seconds(4);
        var skeleton = Assert.Single(Scenes.FindAll<SkeletonPresenter>());
        Assert.Equal(0.5f, Scenes.Find<SkeletonSpawnPoint>()!.soulsCount.Value);

        var intruder = Squad(Blue, 2, 2);
        Until(() => Armor(intruder) == 0, "the skeleton to kill an intruder");
        skeleton.concreteModel.TakeHit(Blue, 30, DamageEmitter.None);
        Until(() => !skeleton.Object.IsActive, "the skeleton to crumble", seconds: 3);
    }

    [Fact]
    public void AnArchersCriticalArrowBurnsEvenIfHeFallsWhileItFlies()
    {
        (_stats.heroType, _stats.crit, _stats.attackSplash) = (HeroType.Archer, 100, 0);
        (_stats.timeAbility, _stats.fireshotRadius, _stats.fireshotDamage) = (3, 2, 0.5f);
        StartBattle();
        var enemy = Squad(Red, 4, warriors: 50);
        var hero = Summon(Ability(AbilityType.Hero), 0);
        Until(() => Scenes.Find<AASpawnedProjectile>() != null, "the arrow");

        // The archer dies with the arrow in flight, so the fire has to start without him.
        hero.concreteModel.Suicide();
        Until(() => Scenes.Find<AoeImpactorRepeater>() != null, "the fire", seconds: 2);
        // Armour is read 1.5 and 2.5 seconds after the fire appears, both within the timeAbility
        // of 3. A further drop shows that the burn repeats.
        Seconds(1.5f);
        var afterFirstBurn = Armor(enemy);
        Seconds(1);

        Assert.True(Armor(enemy) < afterFirstBurn);
    }

    /// <summary>
    /// The cast throws if the factory makes anything but a hero, so pass only the factory of
    /// AbilityType.Hero.
    /// </summary>
    private static HeroPresenter Summon(AbilityFactory factory, float x) =>
        (HeroPresenter)factory.CreateAbility(new Vector2(x, 0));
}
