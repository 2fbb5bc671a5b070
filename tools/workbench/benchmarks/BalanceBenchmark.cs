/*
 * Stages battles between a scripted player and the world, and reports the share won and the mean
 * time to win. Each launch covers one figure: Measure prepares the town, picks cells by distance
 * and perhaps by goal, then lets Start make and load each battle before a bot plays it. Campaign
 * missions and rating fights add launches of their own and share the realms, the patience and some
 * of the helpers. The realm describes the player's strength, so figures compare only while its
 * numbers stay the same.
 */
using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

/// <summary>How often a plain scripted player wins the world's own battles, by distance from home and size of realm.</summary>
internal sealed partial class BalanceBenchmark : Benchmark
{
    /// <summary>
    /// One battle is worth five percentage points.
    /// </summary>
    private const int Battles = 20;
    /// <summary>
    /// Handed to the bot as its time limit; a battle still undecided when the bot returns is no
    /// victory.
    /// </summary>
    private const float PatienceSeconds = 480;

    private static readonly Realm New = new(Hexes: 7, TownLevel: 1, HeroLevel: 1, Tier: 0, Squads: 2);
    private static readonly Realm Growing = new(Hexes: 45, TownLevel: 4, HeroLevel: 9, Tier: 1, Squads: 4);
    private static readonly Realm Grown = new(Hexes: 200, TownLevel: 15, HeroLevel: 22, Tier: 3, Squads: 10);

    /// <summary>
    /// The keys become part of the printed figures, as in "grown_raid_win_percent".
    /// </summary>
    private static readonly Dictionary<string, WinCondition> Goals = new()
    {
        ["conquest"] = WinCondition.KillAll,
        ["raid"] = WinCondition.KillAllInTime,
        ["ambush"] = WinCondition.SurviveForTime,
        ["hold"] = WinCondition.HoldCastleForTime,
        ["seize"] = WinCondition.SeizeCastleOrKillAll,
        ["storm"] = WinCondition.SeizeCastleForTime,
    };

    public override string Name => "balance";

    protected override Action[] Launches =>
        [
            () => Measure("newcomer_first", New, nearest: 2, farthest: 2, PlayLikeANewcomer),
            () => Measure("new_near", New, nearest: 2, farthest: 3, timesClash: true),
            () => Measure("new_far", New, nearest: 18, farthest: 40),
            () => Measure("growing_middle", Growing, nearest: 4, farthest: 7),
            () => Measure("grown_near", Grown, nearest: 2, farthest: 3),
            () => Measure("grown_far", Grown, nearest: 18, farthest: 40),
            .. Goals.Select(goal => (Action)(() => MeasureGoal(goal.Key, goal.Value))),
            .. CampaignLaunches,
            .. RatingLaunches,
        ];

    // Looks for the controls first, then acts slowly, and never finds the hero or the reserves.
    private static void PlayLikeANewcomer(float seconds)
    {
        // The limit is counted only after this pause, so a newcomer's battle may last 25 seconds
        // longer than the patience. After that, one second of play alternates with three of
        // waiting.
        WaitSeconds(25);
        for (var end = Time.Now + seconds; !IsDecided && Time.Now < end; WaitSeconds(3))
            BattleBot.Play(seconds: 1);
    }

    /// <summary>
    /// A cell without a battle gives None, which keeps it out of every entry in Goals.
    /// </summary>
    private static WinCondition GoalOf(Vector2Int cell) =>
        DataManager.battleTilemap.TryGetHexData(cell, out _, out var battle) ? battle.winCondition : WinCondition.None;

    /// <summary>
    /// Equips the current hero with the gear of the realm's tier that fits his type, at its lowest
    /// parameters.
    /// </summary>
    private static HeroPreset Muster(Realm realm)
    {
        var hero = User.CurrentHero!.hero.heroBase;
        var gear = DataManager
            .GetItemList(ItemGroup.Equipment)
            .Where(item => item.info.tier == realm.Tier && item.GetTemplateSet(hero.heroType) is not null);
        // At tier 0 there are only pikemen: 2 squads for New, against 4 of each kind, 12 in all,
        // for Growing.
        var otherSquads = realm.Tier > 0 ? realm.Squads : 0;
        return new HeroPreset
        {
            heroBase = hero,
            level = realm.HeroLevel,
            equipment = [.. gear.Select(item => new Item(item, new ItemData { listParams = item.GetListMinParams() }))],
            numPikeman = realm.Squads,
            numArcher = otherSquads,
            numCavalry = otherSquads,
        };
    }

    private static void BuildTown(Realm realm)
    {
        // At town level 1 only what already stands is set; above that, unbuilt buildings are
        // raised too. A building that has no such level keeps its own.
        foreach (var building in WorldStatic.GetTownBuilds(BuildType.None))
            if (
                (building.level > 0 || realm.TownLevel > 1)
                && building.buildData.buildBase.GetBuildByLevel(realm.TownLevel) is { } level
            )
                building.SetLevel(level);
    }

    private static void Start(Vector2Int cell, Realm realm)
    {
        var map = DataManager.battleTilemap;
        // The enemy's hero is the first one found on the cell itself or, failing that, on a
        // neighbour; it may be null.
        var input = new BattleGeneratorInput
        {
            hexPosition = cell,
            numPlayerHexes = realm.Hexes,
            playerHero = Muster(realm),
            enemyHero = HexTools
                .GetNeighborPositions(cell)
                .Values.Prepend(cell)
                .Select(near => map.layerData.GetHexData(near)?.enemyHero)
                .FirstOrDefault(guardian => guardian is not null),
        };
        // Must come before the position is replaced below, since the battle is made for the chosen
        // cell.
        var battle = map.GenerateBattleData(input)!;

        // The result is booked on a hex that exists, whatever cell the battle was made for.
        input.hexPosition = MapSteps.EnemyForest;
        // Noted before the runner starts, so that the wait does not take the old battle for the
        // new one.
        var previous = Battle;
        HexBattleRunner.Run(battle, null, null, rewardModifier: 1, isRestart: false);
        WaitForBattle(previous);
    }

    /// <summary>All over the world, with an eye on the castle if the goal is about one.</summary>
    private void MeasureGoal(string name, WinCondition goal) =>
        Measure($"grown_{name}", Grown, nearest: 2, farthest: 40, MissionSteps.Fight, goal: goal);

    private void Measure(
        string figure,
        Realm realm,
        int nearest,
        int farthest,
        Action<float>? play = null,
        bool timesClash = false,
        WinCondition? goal = null
    )
    {
        // The world has to be there before the town can be built and the cells read.
        ReachWorld();
        BuildTown(realm);
        var cells = DataManager
            .battleTilemap.tilemap.Keys.Where(cell =>
                HexTools.Distance(MapLayers.Home, cell) is var distance
                && distance >= nearest
                && distance <= farthest
                && (goal is null || GoalOf(cell) == goal)
            )
            .ToList();

        var victories = new List<double>();
        var clashes = new List<double>();
        for (var i = 0; i < Battles; i++)
        {
            // Spreads the battles evenly over the list: 50 cells give the indexes 0, 2, 5, 7 and
            // so on up to 47, while 8 cells are each used two or three times. At least one cell
            // must match.
            Start(cells[i * cells.Count / Battles], realm);
            // The watch belongs to this battle's object, so it is added anew after each start and
            // before anyone plays.
            var watch = Battle.Object.Add<ClashWatch>();
            (play ?? ArmyBot.Play)(PatienceSeconds);
            // Read before waiting for the finish, so that the wait does not lengthen the battle.
            var seconds = Battle.battleStatusController.elapsedTime.TotalSeconds;
            // A battle without a clash counts with its full length, which keeps the list at one
            // entry per battle.
            clashes.Add(watch.Seconds ?? seconds);
            if (IsDecided && WaitForFinish())
                victories.Add(seconds);
            // Back to a map without popups, from which the next battle can start.
            SceneLoader.LoadWorldScene();
            PopupManager.CloseAll();
            MapSteps.WaitForMap();
        }
        Report($"{figure}_win_percent", 100.0 * victories.Count / Battles);
        Report($"{figure}_win_seconds", victories.DefaultIfEmpty().Average());
        // The median, taken as the upper of the two middle values: index 10 of 20 in rising order.
        if (timesClash)
            Report("first_clash_seconds", clashes.Order().ElementAt(Battles / 2));
    }

    /// <summary>
    /// Hexes only tells the battle generator how large the realm is; no land is added to the map.
    /// </summary>
    private sealed record Realm(int Hexes, int TownLevel, int HeroLevel, int Tier, int Squads);
}
