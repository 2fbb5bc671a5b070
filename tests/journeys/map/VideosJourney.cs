/*
 * Measures what videos and retreats earn against one victory, and checks that the rest between
 * videos and the bonus itself outlast a restart. Four launches build on each other: the tavern's
 * rest begins in the first and is still on in the second, and the third crashes after a video
 * whose coins the fourth looks for. RetreatAndWatch is the common path through a lost battle up to
 * the end of the video. Purse and Mercenaries are read before and after, so the checks work on
 * differences.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A player tries to live on videos and retreats, and finds that one victory pays better.</summary>
public sealed class VideosJourney : Journey
{
    private const int Retreats = 3;

    public override string Name => "videos";

    protected override Action[] Launches => [RetreatThenWin, AskTheTavernAgain, DieOnTheSpoils, FindTheBonus];

    private static (int Coins, int Crystals) Purse => (GameManager.User.money, GameManager.User.crystals);

    private static int Mercenaries => GameManager.User.GetAbilityAmount(ItemIds.Mercenaries);

    private static void RetreatThenWin()
    {
        StartOnMap();
        var atFirst = Purse;
        for (var i = 0; i < Retreats; i++)
            RetreatAndAskForTheBonus(isOffered: i == 0);
        var afterRetreats = Purse;
        Assert.Equal(atFirst.Crystals, afterRetreats.Crystals);
        Assert.True(afterRetreats.Coins > atFirst.Coins);

        ConquestSteps.MarchTo(EnemyForest);
        var promised = int.Parse(TextOf("PopupHexEnemy/Rewards/Card/Amount"));
        Dismiss(WaitFor<PopupHexEnemy>());
        Assert.True(ConquestSteps.Fight(EnemyForest));
        Assert.InRange(Purse.Coins - afterRetreats.Coins, promised, promised * 2);
        // Three retreats are weighed against one victory. If they brought 300 coins together, the
        // victory must bring at least 150, one and a half times an average retreat.
        Assert.True(Purse.Coins - afterRetreats.Coins >= (afterRetreats.Coins - atFirst.Coins) / 2);
        Assert.True(Purse.Crystals > afterRetreats.Crystals);

        WorldStatic.GetTownHex(BuildType.Tavern)!.SetProject(BuildType.Tavern, 1);
        OpenTavern();
        // The calls run from left to right: the first video earns a charge, and the second press
        // finds the tavern resting and earns none.
        Assert.Equal([1, 0], [WatchInTavern(), WatchInTavern()]);
        Picture("resting");
    }

    private static void AskTheTavernAgain()
    {
        StartOnMap();
        OpenTavern();
        Assert.Equal(0, WatchInTavern());
        SkipTime(TimeSpan.FromMinutes(30));
        WaitUntil(() => !IsShown("Ability/Video/Rest"), "the rest to end");
        Assert.Equal(1, WatchInTavern());
    }

    private static void DieOnTheSpoils()
    {
        StartOnMap();
        // Skips the rest left by earlier videos, so that the one in this launch can be watched.
        SkipTime(TimeSpan.FromMinutes(30));
        Remember("coins", Purse.Coins);
        RetreatAndWatch(new Vector2Int(8, 7));
        // The game dies before the spoils are collected, so coins found in the next launch must
        // have been saved by then.
        Crash();
    }

    private static void FindTheBonus()
    {
        StartOnMap();
        Assert.True(Purse.Coins > Recall<int>("coins"));
    }

    private static void RetreatAndWatch(Vector2Int enemy)
    {
        ConquestSteps.MarchTo(enemy);
        // Noted before the click, so that WaitForBattle can tell the new battle from the one
        // before.
        var previous = Battle;
        Click("PopupHexEnemy/Action");
        WaitForBattle(previous);
        Retreat();
        Click("Defeat/Continue");
        Click("Rewards/Watch");
        // One second more than the video lasts, so that it is over when the caller goes on.
        WaitSeconds(AdInterlude.Seconds + 1);
    }

    private static void RetreatAndAskForTheBonus(bool isOffered)
    {
        RetreatAndWatch(EnemyForest);
        Assert.Equal(!isOffered, IsShown("Rewards/Watch/Rest"));
        Click("Rewards/Collect");
        WaitUntil(() => IsWorldReady, "the world map");
        WaitForMap();
    }

    private static void OpenTavern()
    {
        GoToTown();
        ClickTownBuilding(BuildType.Tavern);
    }

    /// <summary>Presses the video's button, and gives the charges that it earned.</summary>
    private static int WatchInTavern()
    {
        var before = Mercenaries;
        Click("Ability/Video");
        WaitSeconds(AdInterlude.Seconds + 1);
        // The difference leaves out charges that the player already had.
        return Mercenaries - before;
    }
}
