/*
 * Plays a series of short battles, one for each pairing of goal and outcome under test. Expect
 * starts the battle, switches the AI off, runs the given staging and then checks who won and how
 * soon the results appear. The stagings are built from Wipe, SitOutTheClock and StormCastle, which
 * end a side, let time pass or change the castle's owner. With the AI off, the outcome rests on
 * the staging and the clock.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>Every goal can be won and lost. Each battle is staged so that one way of ending it is left.</summary>
internal sealed class BattleGoalsJourney : Journey
{
    private const float Minutes = 0.75f;

    public override string Name => "battle-goals";

    protected override Action[] Launches => [PlayEveryGoal];

    /// <summary>
    /// The castle is looked up on each use, since every battle has its own.
    /// </summary>
    private static BuildingPresenterProxy Castle => BuildingAt(0, 0);

    private static IEnumerable<GoalIndicatorController> GoalArrows =>
        Scenes.FindAll<GoalIndicatorController>().Where(arrow => arrow.IsActiveAndEnabled);

    private static void PlayEveryGoal()
    {
        Expect(WinCondition.KillAll, victory: true, LeaveAStraggler);
        Expect(WinCondition.KillAll, victory: false, () => Wipe(Player.Player1));
        Expect(WinCondition.KillAllInTime, victory: true, () => Wipe(Player.Player2));
        Expect(WinCondition.KillAllInTime, victory: false, SitOutTheClock);
        Expect(WinCondition.SurviveForTime, victory: true, SitOutTheClock);
        Expect(WinCondition.SurviveForTime, victory: false, () => Wipe(Player.Player1));
        // BattlePlan gives the castle to the player for this goal, so it must first be taken away
        // for the winning back to mean anything.
        Expect(
            WinCondition.HoldCastleForTime,
            victory: true,
            () =>
            {
                // Beaten and won back, it has still to be kept to the end.
                Castle.SetOwner(Battle.playerControllersRepository.GetPlayerController(Player.Neutral));
                StormCastle(Player.Player1);
                SitOutTheClock();
            }
        );
        Expect(
            WinCondition.HoldCastleForTime,
            victory: false,
            () =>
            {
                WaitUntil(() => GoalArrows.Any(), "the goal's arrow", 5);
                // The castle alone may be marked, and the arrow must stand right over it.
                Assert.Equal(Castle.Position.XY, Assert.Single(GoalArrows).Position.XY);
                StormCastle(Player.Player2);
            }
        );
        Expect(
            WinCondition.SeizeCastleForTime,
            victory: true,
            () =>
            {
                StormCastle(Player.Player1);
                Wipe(Player.Player2);
                // Losing all its buildings must not beat the enemy under this goal, so the battle
                // has to stay open for these 15 seconds.
                Assert.False(TryWaitUntil(() => IsDecided, 15), "Only the castle can win this battle.");
                Assert.Empty(BuildingsOf(Player.Player2));
                Picture("holding");
            }
        );
        // The enemy starts with the castle under this goal, so a player who does nothing loses
        // when the time runs out.
        Expect(WinCondition.SeizeCastleForTime, victory: false, () => { });
        Expect(WinCondition.SeizeCastleOrKillAll, victory: true, () => Wipe(Player.Player2));
        Expect(WinCondition.SeizeCastleOrKillAll, victory: false, () => { });
    }

    private static void Expect(WinCondition goal, bool victory, Action play)
    {
        StartBattle(
            new BattlePlan("meadow_crossroads")
            {
                Goal = goal,
                Minutes = Minutes,
                EmptySites = true,
            }
        );
        // This comes before the staging, so that the computer cannot upset it.
        Battle.DisableAI(true);
        play();
        // The limit of 60 seconds leaves room for the 45 that the battle's clock may take.
        WaitUntil(() => IsDecided, $"the end of {goal}", 60);
        // The moment is noted before waiting for the finish screen, as the delay of the results is
        // measured from it.
        var decidedAt = Time.Now;
        Assert.True(victory == WaitForFinish(), $"{goal} ended the wrong way.");
        Assert.Equal(BattleStatusController.RESULTS_SHOW_DELAY_SEC, Time.Now - decidedAt, 0.1f);
        LeaveFinishScreen();
    }

    private static void Wipe(Player side) => Battle.playerControllersRepository.GetPlayerController(side).Kill();

    /// <summary>The enemy loses its buildings while its warriors are out, and the player is told what is left to do.</summary>
    private static void LeaveAStraggler()
    {
        // Empty sites leave the enemy a single building, so one capture takes away all it has.
        var camp = Assert.Single(BuildingsOf(Player.Player2));
        WaitSeconds(8);
        Assert.True(camp.TrySendSquadsTo(camp.Position.XY + new Vector2(-10, 4), Player.Player2));
        WaitUntil(() => SquadsOf(Player.Player2).Count > 0, "a warrior to leave");
        // The warriors still inside are killed, so that those already out are the last left when
        // the camp falls.
        foreach (var warrior in camp.concreteModel.PopSquads().ToList())
            warrior.Suicide();
        Assert.True(camp.TryCaptureBy(Battle.playerControllersRepository.GetPlayerController(Player.Player1)));
        WaitUntil(() => TextOf("Briefing/Goal/Text") == Texts.Get("Battle.Goal.Stragglers"), "the reminder", 20);
        WaitSeconds(1);
        Picture("stragglers");
        // The battle must stay open while a straggler lives, and Wipe then ends it.
        Assert.False(IsDecided);
        Wipe(Player.Player2);
    }

    private static void SitOutTheClock()
    {
        Picture("timer");
        WaitUntil(() => IsDecided, "the clock", 60);
        // The clock is expected to stop one second short of the limit: 0.75 * 60 - 1 = 44 seconds.
        Assert.Equal(Minutes * 60 - 1, Battle.battleStatusController.elapsedTime.TotalSeconds, 0.3);
    }

    private static void StormCastle(Player side)
    {
        // The side must own a barracks, or First throws.
        var home = BuildingsOf(side).First(building => building.buildingType == BuildType.Barracks);
        Reinforce(home, 80);

        // Only so many fit round the walls, and the clock is short.
        Castle.concreteModel.SetHealth(200);
        Assert.True(home.TrySendSquadsTo(Castle.clickableUnit, side));
        WaitUntil(() => Castle.controller.player == side, "the castle to fall");
    }
}
