/*
 * Watches the computer player in staged battles, one launch for each kind of behaviour. Most
 * launches start with empty sites, look up the buildings by position and switch parts of the AI
 * off, so that what follows has one likely cause. They then shift the balance with reinforcements
 * and wait for the answer in squads, food or abilities. The last launch instead checks the AI's
 * data graph, which must see both sides' squads and rate a building once it is announced.
 */
using Hexhold.DataFlowGraph;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>What the computer does: builds, reinforces, attacks, buys buffs, uses abilities and its hero, and sends waves.</summary>
internal sealed class ComputerJourney : Journey
{
    public override string Name => "computer";

    protected override Action[] Launches =>
        [BuildAndReinforce, AttackWhatItOutnumbers, UseTheGuardian, SendWaves, WatchTheField];

    private static PlayerModel Computer => ModelOf(Player.Player2);
    /// <summary>
    /// Found anew at each use, so it is the selector of the battle that is running and must not be
    /// read before one has started.
    /// </summary>
    private static AIBuildingSelector Mind => Scenes.Find<AIBuildingSelector>()!;

    private static void BuildAndReinforce()
    {
        StartBattle(
            new BattlePlan
            {
                EmptySites = true,
                Adjust = battle => battle.buildings.Add(new(BuildType.Ruin, new Vector2Int(13, -6), Player.Player2)),
            }
        );
        // The outpost is the ruin that the plan added for the computer.
        var (home, keep, outpost) = (BuildingAt(-19, 0), BuildingAt(19, 0), BuildingAt(13, -6));
        (Mind._canAttack, Mind._canCounterAttack, Mind._canUseAccumulation, Mind._canUseBuffs) = (
            false,
            false,
            false,
            false
        );

        // Thinking again while the ruin is being built must not pay for it again.
        Computer.food.Value = 500;
        // A fall below the 500 just set shows that the construction has been paid for.
        WaitUntil(() => Computer.food.Value < 500, "the computer to build");
        var food = Computer.food.Value;
        // Forces another round of thinking while the site is still a ruin, the moment at which it
        // could be bought twice.
        Mind.UpdateAI();
        Assert.Equal(food, Computer.food.Value);
        WaitUntil(() => outpost.buildingType != BuildType.Ruin, "the construction");

        // Buffs are allowed only now, after the food has been compared.
        Mind._canUseBuffs = true;
        WaitUntil(() => keep.hasUserBuff, "a buff");
        // The keep gets warriors to spare while the player's ten march on the outpost, which gives
        // the computer both a reason and the means to help.
        Reinforce(keep, 20);
        Reinforce(home, 10);
        Send(home, outpost);
        WaitUntil(
            () => SquadsOf(Player.Player2).Any(squad => squad.destinationBuildingProxy == outpost),
            "reinforcements"
        );
        WaitSeconds(5);
        Picture("reinforced");
    }

    private static void AttackWhatItOutnumbers()
    {
        // The plan adds a barracks for the player near the keep. The computer first holds far
        // fewer warriors than this bastion and later far more, and should attack it only then.
        StartBattle(
            new BattlePlan
            {
                EmptySites = true,
                Adjust = battle =>
                    battle.buildings.Add(new(BuildType.Barracks, new Vector2Int(13, -6), Player.Player1)),
            }
        );
        var (keep, bastion) = (BuildingAt(19, 0), BuildingAt(13, -6));
        Reinforce(keep, 10);
        Reinforce(bastion, 150);

        AttackOnlyAfterTheTruce();
        // The wait is meant to fail: thirty seconds must pass without a squad heading for the
        // bastion.
        Assert.False(TryWaitUntil(MarchesOnTheBastion, 30), "The computer attacked a far stronger garrison.");

        // Now the keep's 400 and more outweigh the bastion's 150, so the same condition must come
        // true.
        Reinforce(keep, 400);
        WaitUntil(MarchesOnTheBastion, "an attack on the outnumbered garrison", 90);

        bool MarchesOnTheBastion() =>
            SquadsOf(Player.Player2).Exists(squad => squad.destinationBuildingProxy == bastion);
    }

    /// <summary>
    /// Proves two things at once: no attack starts during the truce, and the first one after it
    /// goes for an empty ruin rather than the strong bastion.
    /// </summary>
    private static void AttackOnlyAfterTheTruce()
    {
        // Dropped mercenaries would pass for an attack.
        Mind._canUseAbility = false;
        var truce = BattleData.AIParameters.AttackStartSec;

        // It gets its chance just before the truce ends, however seldom it thinks.
        WaitUntil(() => Elapsed >= truce - 1, "the truce's last second", truce);
        // This round of thinking falls inside the truce, so an attack launched by it would start
        // too early and fail the range check below.
        Mind.UpdateAI();
        WaitUntil(() => SquadsOf(Player.Player2).Count > 0, "an attack on an empty ruin");

        // The upper bound allows one longest pause between two thoughts and a second to spare:
        // with a truce of 60 seconds and a pause of 5000 ms, the attack must start between 60 and
        // 66.
        Assert.InRange(Elapsed, truce, truce + Mind.FSM_UPDATE_MS_MAX / 1000 + 1);
        Assert.Equal(BuildType.Ruin, SquadsOf(Player.Player2)[0].destinationBuildingProxy?.buildingType);
    }

    private static void UseTheGuardian()
    {
        ReachWorld();
        // The guardian borrows the current hero's base and carries one of each ability, while the
        // plan below allows the computer three uses in the battle.
        var guardian = new HeroPreset
        {
            name = "Guardian",
            heroBase = DataManager.GetCurrentHero()!.hero.heroBase,
            level = 1,
            numMercenaries = 1,
            numArrows = 1,
            numDragons = 1,
        };
        StartBattle(
            new BattlePlan
            {
                EmptySites = true,
                Guardian = guardian,
                Adjust = battle => battle.ai_ability = 3,
            }
        );
        var (home, keep) = (BuildingAt(-19, 0), BuildingAt(19, 0));
        // Has to come first, as it switches abilities off and keeps the sides close, before the
        // big reinforcement brings them out.
        AnswerWithPocketSquads(home, keep);

        // Abilities come out only when the computer is far behind.
        var uses = Battle.playerActionsObserver.GetAbilityUsingForPlayer(Player.Player2).abilitiesCounter;
        Mind._canUseAbility = true;
        Reinforce(home, 400);
        WaitUntil(() => Field.Heroes.Count > 0, "the guardian", 90);
        WaitSeconds(3);
        Picture("guardian");
        WaitUntil(() => uses.Values.Sum() == 3, "the rest of the computer's abilities", 120);
        // After the third use a further minute must bring no fourth, though the computer is still
        // allowed to use abilities.
        WaitSeconds(60);
        Assert.Equal(3, uses.Values.Sum());
    }

    private static void AnswerWithPocketSquads(BuildingPresenterProxy home, BuildingPresenterProxy keep)
    {
        (Mind._canAttack, Mind._canUseAbility) = (false, false);
        var pockets = Computer.armyConfig.heroTTX!.PocketSquads;
        var archers = pockets.Single(squad => squad.WarriorType == WarriorType.Archer);
        // Archers can be dropped once and the others fifty times, two warriors at a time and
        // without a cooldown, so running out of archers is what changes the answer.
        foreach (var squad in pockets)
            (squad.UseCount, squad.WarriorCount, squad.Cooldown) = (squad == archers ? 1 : 50, 2, 0);

        // Swordsmen are answered with archers, but only while there are any.
        var drops = new Drops();
        AppEventCenter.AddEventHandler(drops);
        // Three small attacks, four seconds apart: the first should draw the archers, and the
        // later ones find them spent.
        for (var attack = 0; attack < 3; attack++)
        {
            Reinforce(home, 2);
            Send(home, keep);
            WaitSeconds(4);
        }
        Assert.Equal(WarriorType.Archer, drops.Kinds[0]);
        // Exactly one drop of archers may be on the list, whatever else was dropped after it.
        Assert.Single(drops.Kinds, WarriorType.Archer);
    }

    private static void SendWaves()
    {
        StartBattle(new BattlePlan { EmptySites = true, WaveSeconds = 10 });
        Battle.DisableAI(true);
        // Six seconds into a ten-second countdown the indicator must be up and no enemy on the
        // field.
        WaitSeconds(6);
        WaitFor<WaveSpawnPointIndicator>();
        Picture("countdown");
        Assert.Empty(SquadsOf(Player.Player2));

        WaitUntil(() => SquadsOf(Player.Player2).Count > 0, "the first wave", 5);
        WaitSeconds(2);
        Picture("wave");
        Assert.Null(Scenes.Find<WaveSpawnPointIndicator>());
        Assert.Equal(3, SquadsOf(Player.Player2).Count);
        // The first wave may still be alive when the second comes, so its squads are remembered by
        // id and left out of the next count.
        var first = SquadsOf(Player.Player2).ConvertAll(squad => squad.liveID);
        WaitSeconds(10);
        // The second wave is twice as large: 6 new squads after the first 3.
        Assert.Equal(6, SquadsOf(Player.Player2).Count(squad => !first.Contains(squad.liveID)));
    }

    private static void WatchTheField()
    {
        StartBattle(new BattlePlan { EmptySites = true });
        Battle.DisableAI(true);
        var (home, keep) = (BuildingAt(-19, 0), BuildingAt(19, 0));
        var graph = Scenes.Find<PlayerAI>()!;
        // No building carries a label yet; one appears only after the announcement further down.
        Assert.Null(Scenes.Find<AIBuildInfo>());

        Reinforce(keep, 4);
        Reinforce(home, 4);
        // Both garrisons march at each other, which puts squads of two owners into the graph at
        // once.
        Send(home, keep);
        Assert.True(keep.TrySendSquadsTo(home.clickableUnit, Player.Player2));
        var filter = graph.GetNode<Filter>()!;
        WaitUntil(() => Seen().Select(squad => squad.Owner).Distinct().Count() == 2, "both sides' squads in the graph");
        // The filter must mark the player's squads and leave the computer's unmarked.
        Assert.All(Seen(), squad => Assert.Equal(squad.Owner == Player.Player1, squad.IsMarked));

        // The game itself announces no building, or labels would hang over all of them.
        Assert.Equal(0, graph.GetNode<Map>()!.GetObjsCount(ObjType.Build));
        Reinforce(keep, 30);
        // Announces the keep by hand, which gives the graph its one building to rate.
        BattleEvents.MapAddBuild.Send(Lib.AddObject<Obj>(keep.Object));
        var power = graph.GetNode<PowerInBuilding>()!;
        WaitUntil(() => power.power >= 1000, "the building's rating");
        WaitFrames();
        // The label shows whole thousands, cut off and not rounded: a power of 4700 reads as 4.
        // The wait above for at least 1000 keeps it from being zero.
        Assert.StartsWith($"PiB: {(int)(power.power / 1000)}\nDP: 0\n", keep.GetInChildren<AIBuildInfo>()!.label.Text);
        Picture("rated");

        // Pairs each squad with the mark at the same index of the filter's output, and gives
        // nothing while there is no output yet.
        IEnumerable<(Player Owner, bool IsMarked)> Seen() =>
            filter.outputData is { } list ? list.objs.Select(squad => squad.data!.player).Zip(list.selected) : [];
    }

    /// <summary>
    /// Notes the kind of each pocket squad in the order of the drops, one entry per drop whatever
    /// its owner or size.
    /// </summary>
    private sealed class Drops : IPocketSquadUsageCollector
    {
        public List<WarriorType> Kinds { get; } = [];

        public void OnPocketSquadSpent(Player owner, WarriorType warriorType, int count) => Kinds.Add(warriorType);
    }
}
