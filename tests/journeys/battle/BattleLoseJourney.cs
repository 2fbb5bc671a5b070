using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>An idle player is left alone at first, is then overrun, retries, and gives up from the pause menu.</summary>
internal sealed class BattleLoseJourney : Journey
{
    public override string Name => "battle-lose";

    protected override Action[] Launches => [Lose];

    private static void Lose()
    {
        StartBattleNearHome();
        Assert.False(
            TryWaitUntil(
                () =>
                    SquadsOf(Player.Player2)
                        .Any(squad => squad.destinationBuildingProxy is { controller.player: not Player.Player2 }),
                13
            ),
            "The computer attacked during the truce."
        );
        WaitUntil(
            () =>
                SquadsOf(Player.Player2)
                    .Any(squad => squad.destinationBuildingProxy?.controller.player == Player.Player1),
            "an attack",
            240
        );
        WaitSeconds(3);
        Picture("attacked");
        Assert.False(WaitForFinish(seconds: 180));
        Picture("defeat");

        var lost = Battle;
        Click("Defeat/Retry");
        WaitForBattle(lost);
        PauseAndRestart();
        GiveUp();
    }

    private static void PauseAndRestart()
    {
        Click("ResponsiveUICanvas/Pause");
        var clock = Battle.battleStatusController.elapsedTime;
        WaitSeconds(2);
        Picture("pause");
        Assert.Equal(clock, Battle.battleStatusController.elapsedTime);
        Click("PopupOptionsBattle/Resume");
        WaitUntil(() => Battle.battleStatusController.elapsedTime > clock, "the battle to go on");

        // Leaving the window pauses too.
        Minimise(TimeSpan.FromMinutes(1));
        var paused = Battle;
        Click("PopupOptionsBattle/Restart");
        WaitForBattle(paused);
        Assert.Equal(1, Time.Scale);
    }

    private static void GiveUp()
    {
        Click("ResponsiveUICanvas/Pause");
        Click("PopupOptionsBattle/Exit");
        Click("PopupAcceptable/Accept");
        Assert.False(WaitForFinish());
        WaitSeconds(2);
        Assert.Equal(0, Time.Scale);

        Battle.levelParameters.battleMissionModel.battleRunner.FinalizeBattle(isVictory: true);
        LeaveFinishScreen();
        Assert.False(WorldStatic.GetHexByPosition(ContestedHex)!.IsBelongToHuman());
    }
}
