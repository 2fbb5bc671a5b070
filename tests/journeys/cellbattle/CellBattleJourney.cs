/*
 * Plans an assault with the sliders, watches its replay to the end, and then starts more battles
 * on the screen that is already open. CellBattleStage runs a server and a client side by side, and
 * the server's log is the measure for what the client shows. Each round ends in AssertOutcome,
 * which expects exactly one result and then clears the list for the next round.
 */
using Hexhold.CellBattle;

namespace Hexhold.Journeys;

/// <summary>An assault is planned, simulated, logged and replayed; then one breaks into another, and its screen is closed.</summary>
internal sealed class CellBattleJourney : Journey
{
    public override string Name => "cell-battle";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        var stage = CellBattleStage.Open();
        Plan(stage.OpenAssault(own: 120, enemy: 40));
        Click("Assault/Start");
        WatchReplay(stage);
        AssertOutcome(stage, winner: 1);
        Assert.Equal((true, false), (IsShown("Field/Victory"), IsShown("Field/Defeat")));

        // Each new battle takes over the open screen, the second in the middle of a step.
        stage.OpenAssault(own: 60, enemy: 60).StartAssault();
        Assert.False(IsShown("Field/Victory"));
        WaitFor<UIFlyDamage>();
        // The battle of 60 against 60 is dropped here unfinished and must report nothing, since
        // AssertOutcome accepts a single result, won by side 2.
        stage.OpenAssault(own: 12, enemy: 90).StartAssault();
        Assert.False(IsShown("Troop"));
        WaitFor<UIFlyDamage>();
        // A click beside the window must not close it; the Close button does, and the battle still
        // runs on to its result.
        ClickAt(new(20, 20));
        Assert.False(WaitFor<PopupBattlePlayer>().IsClosing);
        Click("PopupBattlePlayer/Close");
        stage.WaitForResult();
        AssertOutcome(stage, winner: 2);
        Assert.False(IsShown("PopupBattlePlayer"));

        // An enemy without soldiers has an empty bar, and loses in the first turn.
        stage.OpenAssault(own: 12, enemy: 0).StartAssault();
        Assert.Equal(0, Find("Army2/Strength").Require<Slider>().Value);
        // Nothing waits for the result here, so it must arrive within the 12 seconds that
        // AssertOutcome allows.
        AssertOutcome(stage, winner: 1);
    }

    private static void Plan(PopupBattleMapInfo popup)
    {
        Assert.Equal(MapSteps.HexAt(MapSteps.EnemyForest).hexBase.name, TextOf("PopupBattleMapInfo/Ribbon"));
        // The influence of 0.456 set by the stage is shown rounded, as 46%.
        Assert.Equal(
            ("120", "40", "46%", "6/10"),
            (TextOf("Own/Total"), TextOf("Enemy/Total"), TextOf("Influence/Value"), TextOf("ArmyPanel/Wall"))
        );

        Slide("Enemy/ShareArcher", 1);
        // Dragging the enemy's slider to its end must leave the share at 0.5.
        Assert.Equal(0.5f, popup.armyEnemy.GetUnit(ArmyUnitType.Archer)!.value);
        // With this slider at 0 there is nobody to send, and the assault cannot start. At 0.75, 90
        // of the 120 soldiers go. Kinds with equal shares split them evenly, even when the shares
        // are all 0, which gives 30 each; with two kinds at 1 and the third at 0 it is 45, 45 and
        // 0.
        Slide("Own/ShareNone", 0);
        Assert.False(Find("Assault/Start").Require<Button>().Interactable);
        Slide("Own/ShareNone", 0.75f);
        foreach (var kind in ArmyKinds.Fighting)
            Slide($"Own/Share{kind}", 0);
        Assert.Equal(["30", "30", "30"], Planned());
        Slide("Own/SharePikeman", 1);
        Slide("Own/ShareArcher", 1);
        Assert.Equal(["45", "45", "0"], Planned());
        Assert.Equal("90", TextOf("Own/Total"));
    }

    private static string[] Planned() => [.. ArmyKinds.Fighting.Select(kind => TextOf($"Own/Share{kind}/Amount"))];

    private static void Slide(string selector, float share)
    {
        PlaceOf("Assault/Start");
        // Some sliders have a knob area, which is narrower ground for the drag; the others are
        // measured by the whole slider.
        var track = (
            (RectObject)(FindAll($"{selector}/KnobArea").FirstOrDefault() ?? Find($"{selector}/Slider"))
        ).ScreenRect;
        // The ends are overshot by 10 so that the knob surely reaches them: on a track from 100 to
        // 300, a share of 1 is dropped at 310, but 0.75 at exactly 250.
        var overshoot = share switch
        {
            0 => -10,
            1 => 10,
            _ => 0,
        };
        Drag(track.Center, track.Center.WithX(track.X + track.Width * share + overshoot));
    }

    /// <summary>Times every turn and step, and follows the damage numbers.</summary>
    private static void WatchReplay(CellBattleStage stage)
    {
        // The list of turns belongs to the server's running battle and grows during the wait,
        // which is how the start of a turn is noticed.
        var (client, turns, start) = (stage.Client, stage.Server.battle.battleLog.turns, Time.Now);
        var turnTimes = new List<float>();
        var steps = new List<(TurnStep Step, float Time)>();
        var heights = new Dictionary<UIFlyDamage, (float First, float Last)>();
        var popup = WaitFor<PopupBattlePlayer>();
        WaitUntil(
            () =>
            {
                if (turns.Count > turnTimes.Count)
                    turnTimes.Add(Time.Now - start);
                // The client's current step is seen many times over, so it is noted just when it
                // differs from the last one.
                if (
                    client.battle.battleLog.GetStep(client.currentTurnNumber, client.currentStepNumber) is { } step
                    && step != steps.LastOrDefault().Step
                )
                    steps.Add((step, Time.Now));
                foreach (var number in popup.GetAllInChildren<UIFlyDamage>())
                {
                    var y = number.Object.LocalPosition.Y;
                    // Keeps the height at which a number was first seen and replaces the last one,
                    // so the difference is how far it rose.
                    heights[number] = (heights.GetValueOrDefault(number, (y, y)).Item1, y);
                }
                return stage.Results.Count > 0;
            },
            "the battle to end",
            seconds: 900
        );

        // The first turn comes 3 seconds after the start and the others 10 seconds apart.
        Assert.Equal(3, turnTimes[0], 0.1);
        Assert.All(turnTimes.Zip(turnTimes.Skip(1)), pair => Assert.Equal(10, pair.Second - pair.First, 0.05));
        Assert.Equal(turns.SelectMany(turn => turn.steps), steps.Select(shown => shown.Step));
        // A turn's first step waits for the turn itself, so pairs that end in one are left out.
        // Within a turn, a step with an attack lasts 2 seconds and another 1.
        foreach (var (shown, next) in steps.Zip(steps.Skip(1)).Where(pair => pair.Second.Step.stepNumber > 1))
            Assert.Equal(Count(shown.Step, TurnStepActionType.Attack) > 0 ? 2 : 1, next.Time - shown.Time, 0.05);
        Assert.Equal(steps.Sum(shown => Count(shown.Step, TurnStepActionType.Damage)), heights.Count);
        // The last two numbers may still be rising when the result ends the watch, so they are not
        // held to the full 40.
        Assert.All(heights.Values.SkipLast(2), height => Assert.Equal(40, height.Last - height.First, 1.0));
        Assert.Equal(($"{client.battle.army1.amountBattleUnits}", "0"), (TextOf("Army1/Total"), TextOf("Army2/Total")));
    }

    private static int Count(TurnStep step, TurnStepActionType type) =>
        step.listActions.Count(action => action.actionType == type);

    private static void AssertOutcome(CellBattleStage stage, int winner)
    {
        // Gives the client time to finish its replay before the armies are compared, and a stray
        // second result time to arrive and fail the check.
        WaitSeconds(12);
        var (server, client) = (stage.Server.battle, stage.Client.battle);
        Assert.Equal((MapSteps.EnemyForest, winner), Assert.Single(stage.Results));
        Assert.Equal(server.battleLog.turns, client.battleLog.turns);
        for (var side = 1; side <= 2; side++)
            Assert.Equal(
                server.ArmyOf(side).listUnits.Select(unit => unit.amount),
                client.ArmyOf(side).listUnits.Select(unit => unit.amount)
            );
        stage.Results.Clear();
    }
}
