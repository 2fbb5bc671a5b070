/*
 * Chooses and plays the battles of a sitting: conquests of hexes, campaign missions and rating
 * fights. DoSomething turns to TryFight last, and TryFight goes through its candidates until one
 * returns true. A battle of whatever kind is fought in PlayTheBattle and ends in Record, which
 * keeps the tally in the chronicle. The defeats counted there steer later choices away from hexes
 * and missions that were lost. A battle starts from the map and has to lead back to it, because
 * the next deed begins there.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

// Conquests, missions and rating fights.
internal sealed partial class Ruler
{
    public const int WantedHexes = 40;
    public const int WantedMissions = 5;

    /// <summary>The size of the realm at which the tasks point to the Bear Den.</summary>
    private const int HexesForALair = 28;

    /// <summary>This far from home the second hero may earn her spurs.</summary>
    private const int NearHome = 3;

    /// <summary>A defeat makes a hex seem so many steps farther away.</summary>
    private const float DetourPerDefeat = 0.6f;

    private const float LongestBattle = 600;

    /// <summary>
    /// Both flags last as long as this Ruler, which is one sitting. They are set only past the
    /// guard of their method, so a refused call leaves them false.
    /// </summary>
    private bool _hasTriedAMission;
    private bool _hasTriedTheRating;

    public static bool HoldsALair => Land.Any(hex => IsLair(hex.data.type));

    public static int MissionsWon => DataManager.campaign.Missions.Count(mission => IsWon(mission.Index));

    public static bool WasPromoted => RatingSteps.Score >= RatingFightsManager.SCORE_PER_DIVISION;

    private static bool IsLair(HexType terrain) => terrain.ToString().StartsWith("Boss");

    private static bool IsWon(int mission) => MissionSteps.ProgressOf(mission).IsVictory.Value;

    /// <summary>A mission and a rating fight at each sitting, for a change, and more of them while the tasks wait.</summary>
    private bool TryFight() =>
        (!_hasTriedAMission && TryAMission())
        || (!_hasTriedTheRating && TryTheRating())
        || TryToConquer()
        || TryAMission()
        || TryTheRating();

    private bool TryToConquer()
    {
        var tasks = RunningTasks;
        var homeless = tasks
            .OfType<CreateBuildingHexMapTask>()
            .Select(task => task.Building.type)
            .Where(type => SiteFor(type) is null && !Land.Any(hex => hex.buildType == type))
            .ToList();
        // From 28 hexes on, until a lair is held, this also narrows a conquest that a task asked
        // for: its goals are then lairs alone.
        var wantsALair = !HoldsALair && WorldStatic.LiberatedHexsCount >= HexesForALair;
        // DoSomething empties _lacking first, so parts count only if this same deed missed them.
        // The wish for 40 hexes waits until the ladder is climbed.
        var isAsked =
            tasks.Exists(task => task is SeizeMoreHexesTask or UseCombatAbilityTask)
            || _lacking.Contains(ItemIds.BuildParts)
            || (HasClimbedTheLadder && (wantsALair || WorldStatic.LiberatedHexsCount < WantedHexes));
        if (homeless is [var building, ..])
            Conquer(terrain => DataManager.CheckBuildByHex(building, terrain));
        else if (isAsked)
            Conquer(terrain => !wantsALair || IsLair(terrain));
        else
            return false;
        return true;
    }

    /// <summary>Attacks the next hex on the way to the nearest land of a kind. The tasks tell where the rare kinds lie.</summary>
    private void Conquer(Func<HexType, bool> isWanted)
    {
        // Goals may lie anywhere, while the target below must touch his land. At least one goal is
        // needed, since goals.Min throws on an empty list.
        var goals = DataManager
            .worldTilemap.tilemap.Where(cell => !cell.Value.isImpassable && isWanted(cell.Value.hexType))
            .Select(cell => cell.Key)
            .Except(Land.Select(hex => hex.position))
            .ToList();
        // A border hex costs its distance to the best goal, plus half that goal's distance from
        // home, plus 0.6 for each defeat. With a goal 4 steps away and 6 from home that is 4 + 3 =
        // 7. After one defeat it is 7.6 and still beats an untried hex 5 steps from the goal, at
        // 8; after two it is 8.2 and loses to it.
        var target = WorldStatic
            .GetHexes(MapLayers.World)
            .Where(hex => !hex.IsBelongToHuman() && !hex.data.isImpassable)
            .Select(hex => hex.position)
            .Where(cell => WorldStatic.GetHexNeighbors(cell).Values.Any(hex => hex.IsBelongToHuman()))
            .MinBy(cell =>
                goals.Min(goal => HexTools.Distance(cell, goal) + DistanceFromHome(goal) / 2f)
                + DetourPerDefeat * chronicle.Defeats.GetValueOrDefault($"{cell}")
            );

        var isEasy = DistanceFromHome(target) <= NearHome && !chronicle.Defeats.ContainsKey($"{target}");
        Muster(HasASecondHero && isEasy ? Companion : Leader);
        ConquestSteps.Attack(target);
        PlayTheBattle();
        LeaveFinishScreen();
        WaitForMap();
        // The map tells who won, because PlayTheBattle returns true for a battle that was decided
        // against him too.
        Record($"{target}", HexAt(target).IsBelongToHuman());
    }

    private bool TryAMission()
    {
        if (MissionsWon >= WantedMissions)
            return false;
        _hasTriedAMission = true;
        CampaignSteps.OpenCampaign();
        // The fewest defeats come first, and among equals the campaign's own order, so a lost
        // mission gives way to other open ones.
        var index = DataManager
            .campaign.Missions.Select(mission => mission.Index)
            .Where(index => !IsWon(index) && !CampaignSteps.Tower(index).isLocked)
            .MinBy(index => chronicle.Defeats.GetValueOrDefault($"mission {index}"));
        CampaignSteps.ClickTower(index);
        Click("PopupBattleInfo/Fight");
        for (WaitSeconds(3); IsShown("Story/Pages"); WaitSeconds(3))
            Click("Story/Pages");
        MissionSteps.WaitForMission();
        MissionSteps.Begin();
        if (PlayTheBattle())
            LeaveTheCampaign(index);
        else
            WaitForMap();
        Record($"mission {index}", IsWon(index));
        return true;
    }

    private static void LeaveTheCampaign(int mission)
    {
        MissionSteps.SkipToTheFigures();
        MissionSteps.LeaveForTheMap();
        if (IsWon(mission))
        {
            WaitFor<PopupUnlockableFeature>();
            Click("PopupUnlockableFeature/Ok");
        }
        if (TryWaitUntil(() => IsShown("PopupFacebookReminder"), 6))
            Click("PopupFacebookReminder/Close");
        CampaignSteps.ReturnToRealm();
    }

    private bool TryTheRating()
    {
        if (!RatingSteps.Ladder.IsUnlocked() || (WasPromoted && !RunningTasks.Exists(task => task is RatingFightsTask)))
            return false;
        _hasTriedTheRating = true;
        // Read before the fight, as a win is known only by the score having risen.
        var score = RatingSteps.Score;
        Muster(Leader);
        RatingSteps.PlayAFight(() => PlayTheBattle());
        Record("the rating", RatingSteps.Score > score);
        return true;
    }

    /// <summary>He calls on the charges that he has, and gives up a battle that leads nowhere, which gives false.</summary>
    private bool PlayTheBattle()
    {
        while (!IsDecided && Elapsed < LongestBattle)
        {
            ArmyBot.UseCharges();
            MissionSteps.Fight(seconds: 1);
        }
        Note($"fights for {Elapsed:0} s to {Scenes.Find<BattleGoal>()!.winCondition}");
        // The loop also ends when time is up, so this asks again: a battle decided in its last
        // second is not abandoned.
        if (IsDecided)
            return true;
        Click("ResponsiveUICanvas/Pause");
        Click(WaitFor<PopupOptionsBattle>().Name + "/Exit");
        Click("PopupAcceptable/Accept");
        return false;
    }

    /// <summary>
    /// Hexes, missions and the rating share one dictionary of defeats. Conquer and TryAMission look
    /// up the very strings that they pass here, so a key must be worded alike in both places.
    /// </summary>
    private void Record(string battle, bool isWon)
    {
        Note($"{(isWon ? "wins" : "loses")} {battle}");
        chronicle.Battles++;
        if (!isWon)
            chronicle.Defeats[battle] = chronicle.Defeats.GetValueOrDefault(battle) + 1;
    }
}
