/*
 * Checks that battles repeat and clean up after themselves. One launch plays a seeded battle and
 * remembers a text snapshot of the field, and the next plays it again and must get the same text,
 * so their order matters. The last launch plays and leaves battle after battle, comparing the
 * counts of scene objects, subscriptions and listeners after the first and the last.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>The same seed and input give the same battle, and battles leave nothing behind.</summary>
internal sealed class BattleRepeatJourney : Journey
{
    public override string Name => "battle-repeat";

    protected override Action[] Launches =>
        [
            () => Remember("battle", PlayAMinute()),
            () => Assert.Equal(Recall<string>("battle"), PlayAMinute()),
            PlayTwenty,
        ];

    private static string PlayAMinute()
    {
        // The Adjust callback leaves the battle itself alone and just seeds Rng, so that both
        // launches draw the same random numbers.
        StartBattle(new BattlePlan("forest_brook") { Ring = 4, Adjust = _ => Rng.Seed(7) });
        BattleBot.Play(seconds: 60);
        return string.Join(
            ' ',
            Field
                .Buildings.Select(building =>
                    $"{building.buildingType}:{building.controller.player}:{building.warriorsAmount.Value}"
                )
                .Concat(Field.SquadsOnField.Select(squad => $"{squad.Position:F1}"))
        );
    }

    private static void PlayTwenty()
    {
        // The first battle is the baseline: what the game creates once and then keeps is already
        // counted here, so it does not pass for a leak.
        var afterOne = PlayAndLeave();
        // The counter runs from 2 to 19, which makes 18 battles; with the baseline before and the
        // compared one after, that is twenty.
        for (var battle = 2; battle < 20; battle++)
            PlayAndLeave();
        Assert.Equal(afterOne, PlayAndLeave());
    }

    private static (int Objects, int Subscriptions, int Listeners) PlayAndLeave()
    {
        StartBattle(new BattlePlan { Fog = true, WaveSeconds = 2 });
        BattleBot.Play(seconds: 8);
        var food = Human.food;
        Battle.battleStatusController.OnBattleEvent(
            new BattleConditionEvent(Player.Player1, isWin: false, isDefaultWinCondition: true)
        );
        LeaveFinishScreen();

        // The food value was taken from the live battle. If a battle that was left went on
        // producing, it would change within these three seconds.
        var foodLeft = food.Value;
        WaitSeconds(3);
        Assert.Equal(foodLeft, food.Value);
        return (Scenes.Roots.Sum(Count), Streams.SubscriptionCount, EventDispatcher.ListenerCount);

        // Counts the node and all its descendants: a root with two childless children gives 3.
        static int Count(SceneObject node) => 1 + node.Children.Sum(Count);
    }
}
