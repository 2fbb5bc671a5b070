/*
 * Follows a player who never fights back through one defeat, a retry, a restart from the pause
 * menu and a retreat. Arrow charges run through all of it as a tally: one is spent in each
 * attempt, and the count must carry over to the next battle and in the end to the user's profile.
 * The steps therefore depend on their order.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>An idle player is left alone at first, is then overrun, retries, and gives up from the pause menu.</summary>
internal sealed class BattleLoseJourney : Journey
{
    public override string Name => "battle-lose";

    protected override Action[] Launches => [Lose];

    private static void Lose()
    {
        ReachWorld();
        ShopEvents.AddItem.Send(DataManager.CreateItem(ItemIds.Arrows, 5));
        StartBattleNearHome();
        // Squads bound for the computer's own buildings are allowed during the truce. The wait
        // stops 2 seconds before the attack time, so an attack that is just on time does not fail
        // the check.
        Assert.False(
            TryWaitUntil(
                () =>
                    SquadsOf(Player.Player2)
                        .Any(squad => squad.destinationBuildingProxy is { controller.player: not Player.Player2 }),
                BattleData.AIParameters.AttackStartSec - 2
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

        // The old battle is kept so that WaitForBattle can tell the new one from it.
        var lost = Battle;
        var volleys = Human.armyConfig.numArrows;
        Human.armyConfig.SpendAbility(AbilityType.Arrows);
        Click("Defeat/Retry");
        WaitForBattle(lost);
        // Charges spent in a lost battle stay spent. Starting from 5, the three checks expect 4, 3
        // and then 2.
        Assert.Equal(volleys - 1, Human.armyConfig.numArrows);
        Human.armyConfig.SpendAbility(AbilityType.Arrows);
        PauseAndRestart();
        Assert.Equal(volleys - 2, Human.armyConfig.numArrows);
        Human.armyConfig.SpendAbility(AbilityType.Arrows);
        GiveUp();
        Assert.Equal(volleys - 3, GameManager.User.GetSumAbilities(AbilityType.Arrows));
    }

    private static void PauseAndRestart()
    {
        Click("ResponsiveUICanvas/Pause");
        var clock = Battle.battleStatusController.elapsedTime;
        WaitSeconds(2);
        Picture("pause");
        // Two seconds have passed, yet the battle's clock must not have moved.
        Assert.Equal(clock, Battle.battleStatusController.elapsedTime);
        Click("PopupOptionsBattle/Resume");
        WaitUntil(() => Battle.battleStatusController.elapsedTime > clock, "the battle to go on");

        // Leaving the window pauses too.
        Minimise(TimeSpan.FromMinutes(1));
        var paused = Battle;
        // Nothing here opens the menu, so this click also proves that minimising did.
        Click("PopupOptionsBattle/Restart");
        WaitForBattle(paused);
        // The pause must not carry over into the restarted battle.
        Assert.Equal(1, Time.Scale);
    }

    private static void GiveUp()
    {
        Retreat();
        Assert.False(WaitForFinish());
        WaitSeconds(2);
        Assert.Equal(0, Time.Scale);

        // A victory reported after the defeat must change nothing, so the hex may not pass to the
        // player.
        Battle.levelParameters.battleMissionModel.battleRunner.FinalizeBattle(isVictory: true);
        LeaveFinishScreen();
        Assert.False(WorldStatic.GetHexByPosition(ContestedHex)!.IsBelongToHuman());
    }
}
