/*
 * Fights the bosses and the creatures of the field with staged armies, while the computer's own
 * play is switched off. Each boss goes through the same stages in one battle: untouched, marking,
 * killing, raging, dead. Every stage waits in Assault, which keeps sending waves from the player's
 * leftmost building until its condition holds. The second launch covers the bear, the skeletons of
 * the cemetery and the undead that a necromancer raises, each in a battle of its own.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>Each boss is fought on its field until it falls; a bear comes back, and the dead rise and fall again.</summary>
internal sealed class BossJourney : Journey
{
    /// <summary>
    /// Warriors in one assault wave; the other staged garrisons reuse it, the bear hunt with three
    /// times as many.
    /// </summary>
    private const int WaveSize = 20;

    public override string Name => "boss";

    protected override Action[] Launches => [Bosses, Creatures];

    /// <summary>
    /// The player's building farthest to the left, looked up anew at each use, so it belongs to the
    /// battle that is running.
    /// </summary>
    private static BuildingPresenterProxy Home => BuildingsOf(Player.Player1).MinBy(building => building.Position.X)!;

    private static void Bosses()
    {
        Fight("giant_crag", BossType.Giant);
        Fight("mage_tarn", BossType.IceMage);
        Fight("mammoth_plain", BossType.Mammoth);
        Fight("knight_lists", BossType.Knight);
    }

    private static void Creatures()
    {
        Enter("meadow_ford");
        // An ordinary field must hold neither bosses nor other creatures, so that the later finds
        // prove something about their own fields.
        Assert.Empty(Scenes.FindAll<CombatUnitPresenter>().Where(unit => unit is BossPresenter or NPCPresenter));
        HuntBear();
        FillCemetery();
        RaiseUndead();
    }

    private static void Enter(string field)
    {
        // The empty sites and the disabled AI leave the staged troops undisturbed, and thirty
        // minutes leave room for all the waves.
        StartBattle(new BattlePlan(field) { EmptySites = true, Minutes = 30 });
        Battle.DisableAI(true);
    }

    private static void Fight(string field, BossType type)
    {
        Enter(field);
        var name = type.ToString().ToLowerInvariant();
        var boss = Assert.Single(Scenes.FindAll<BossPresenter>());
        var (model, rage) = (boss.concreteModel!, boss.Require<BossRage>());
        Assert.Equal(type, boss.bossType);
        Assert.Equal(Texts.Get($"Battle.Goal.{type}"), TextOf("Briefing/Goal/Text"));
        // Nobody may wear him down before the player comes.
        WaitSeconds(30);
        Assert.Equal($"{model.MaxHealth}", boss.bossUIController.healthText.Text);
        var dials = Scenes.FindAll<BossCooldownUI>().ToList();
        Assert.Equal(2, dials.Count);

        // Remembers that a dial was seen nearly full, since the cooldown and the kill need not
        // show at the same moment.
        var hasCooled = false;
        Assault(boss, () => Scenes.Find<AbilitySelectionArea>() != null, "a mark");
        WaitSeconds(0.3f);
        Picture($"{name}-marks");
        // The dials stand on the left of the && so that they are read at every check. The other
        // way round, a dial that filled before any soul appeared would go unnoticed.
        Assault(
            boss,
            () =>
                (hasCooled |= dials.Any(dial => dial._shadowImage.FillAmount > 0.9f))
                && Scenes.Find<DeadSoul>() != null,
            "a kill"
        );
        Picture($"{name}-strikes");

        Assault(boss, rage.IsInRageMode, "its rage");
        WaitSeconds(0.8f);
        Picture($"{name}-rages");
        // Rage ends the cooldowns: the dials burn and show no shadow at all.
        Assert.All(dials, dial => Assert.True(dial._rageParticles.IsActive && dial._shadowImage.FillAmount == 0));
        Assert.InRange(boss.bossUIController.value, 0, 0.99f);

        Assault(boss, () => model.isDead.Value, "its death");
        WaitSeconds(1);
        Picture($"{name}-falls");
        // The boss and his dials get twenty seconds to leave the scene after his death.
        WaitSeconds(20);
        Assert.Null(Scenes.Find<BossPresenter>());
        Assert.Null(Scenes.Find<BossCooldownUI>());
    }

    /// <summary>Drags wave after wave from the barracks onto the boss, until something has happened.</summary>
    private static void Assault(BossPresenter boss, Func<bool> condition, string what)
    {
        const int MostWaves = 20;
        for (var wave = 0; wave < MostWaves && !condition(); wave++)
        {
            // A new wave goes out only when fewer than ten squads are left: with 12 on the field
            // none is sent, with 9 another 20 warriors march.
            if (SquadsOf(Player.Player1).Count < WaveSize / 2)
            {
                Reinforce(Home, WaveSize);
                Drag(ScreenOf(Home), ScreenOf(boss));
            }
            // The result is ignored on purpose, as running out of time just leads to the next
            // wave. Twenty waves of ten seconds give the boss about 200 seconds before the
            // assertion fails.
            TryWaitUntil(condition, seconds: 10);
        }
        Assert.True(condition(), $"The {boss.bossType} was attacked in vain, waiting for {what}.");
    }

    private static void HuntBear()
    {
        Enter("bear_woods");
        var bear = WaitFor<BearPresenter>();
        var den = Scenes.Find<BearSpawnPoint>()!;
        MarchPast(den, WaveSize * 3);
        WaitUntil(() => bear._atlasAnimator.IsPlaying("ATTACK"), "the bear to attack");
        Picture("bear-fights");
        WaitUntil(() => !bear.Object.IsActive, "the bear to be killed", seconds: 60);

        // The bear must stay away until two seconds before its cooldown ends and be back within
        // the three that follow. With a cooldown of 20 seconds, that means absent at 18 and
        // present by about 21.
        WaitSeconds(den._cooldown.cooldown - 2);
        Picture("bear-awaited");
        Assert.Null(Scenes.Find<BearPresenter>());
        WaitFor<BearPresenter>(seconds: 3);
    }

    private static void FillCemetery()
    {
        Enter("old_cemetery");
        var cemetery = Scenes.Find<SkeletonSpawnPoint>()!;
        // Staged: the computer's garrison meets the player's among the graves.
        var enemy = BuildingsOf(Player.Player2)[0];
        Reinforce(enemy, WaveSize);
        // The AI is off, so the order is given in the computer's name; the two garrisons then
        // march at each other and meet on the way.
        enemy.TrySendSquadsTo(Home.clickableUnit, Player.Player2);
        Reinforce(Home, WaveSize);
        Send(Home, enemy);

        var skeleton = WaitFor<SkeletonPresenter>(seconds: 60);
        // Skeletons must rise by the graves, within 3 units of the spawn point, and not wherever a
        // warrior fell.
        Assert.InRange(Vector3.Distance(skeleton.Position, cemetery.Position), 0, 3);
        WaitUntil(
            () => Scenes.FindAll<SkeletonPresenter>().Any(one => one._atlasAnimator.IsPlaying("ATTACK")),
            "a skeleton to attack"
        );
        Picture("skeletons");
    }

    private static void RaiseUndead()
    {
        var necromancer = DataManager.DataSettings.heroes.First(hero => hero.heroType == HeroType.Necromancer);
        // The hero is swapped while the battle is being prepared, which Enter has no way to do;
        // the rest repeats its set-up.
        StartBattle(new BattlePlan { EmptySites = true, Adjust = battle => battle.playerHero!.heroBase = necromancer });
        Battle.DisableAI(true);
        // Staged: every bolt raises the dead.
        var stats = Human.armyConfig.heroTTX!;
        (stats.crit, stats.resurrectionSkeleton, stats.resurrectionTimeLife) = (100, 1, 30);
        // The stats above must be changed before the hero is dropped, as his first bolts are
        // already meant to raise the dead.
        WaitUntil(() => Scenes.Find<HeroAbilityUIController>()!.IsReady, "the hero to be ready", seconds: 60);
        Drag(PlaceOf("Abilities/Hero/Button"), ScreenOf(new Vector2(12, 0)));
        var hero = Assert.Single(Field.Heroes);

        // More than one means that at least two of the undead are attacking at the same moment.
        WaitUntil(
            () => Scenes.FindAll<UndeadPresenter>().Count(one => one._atlasAnimator.IsPlaying("ATTACK")) > 1,
            "the undead to fight"
        );
        Picture("undead");
        WaitUntil(() => !hero.Object.IsActive, "the necromancer to leave", seconds: 60);
        // The short limit ties their end to his departure rather than to the 30 set above for
        // their own life.
        WaitUntil(() => Scenes.Find<UndeadPresenter>() == null, "the undead to fall with him", seconds: 2);
    }

    /// <summary>
    /// Sends warriors from home to the neutral building with the highest Y among those to the right
    /// of the place, so that their way leads past it. The field must have such a building, or there
    /// is no target to drag to.
    /// </summary>
    private static void MarchPast(Component place, int warriors)
    {
        Reinforce(Home, warriors);
        Send(
            Home,
            Field
                .Buildings.Where(building =>
                    building.controller.player == Player.Neutral && building.Position.X > place.Position.X
                )
                .MaxBy(building => building.Position.Y)!
        );
    }
}
