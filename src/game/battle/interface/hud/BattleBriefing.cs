namespace Hexhold.BattleInterface;

/// <summary>Tells the battle's goal for the first seconds, and later what is left to do.</summary>
public sealed class BattleBriefing : Component
{
    private const float GoalTime = 7f;
    private const float StragglersDelay = 3f;
    private const float PointingDelay = 1.5f;
    private const float FadeTime = 0.4f;

    // No shield reaches the strip under the forces bar. Where a clock takes that, the one over the abilities serves.
    private const float GoalUnderBar = 72f;
    private const float GoalHeight = 40f;
    private const float GoalOverAbilities = 174f;

    private Label _goal = null!;

    public void Init()
    {
        var goal = Scenes.Find<BattleGoal>()?.winCondition ?? WinCondition.KillAll;
        _goal.Text = BattleGoal.Describe(goal, Scenes.ActiveName);
        if (goal != WinCondition.KillAll)
            ((RectObject)_goal.Object.Parent!).Anchor(Align.Bottom).At(0f, GoalOverAbilities);
        StartRoutine(Show(_goal, GoalTime, () => HUDBattle.instance?.GetInChildren<RadialMenu>() is not null));
        StartRoutine(PointOutGoals());
        StartRoutine(RemindOfStragglers());
    }

    internal static BattleBriefing AddTo(RectObject hud)
    {
        var root = hud.AddRect("Briefing").Stretch();
        return root.Add(
            new BattleBriefing
            {
                _goal = AddNote(
                    root.AddPanel("Goal", "ui/pill_dark", 0f, GoalHeight).Anchor(Align.Top).At(0f, -GoalUnderBar),
                    TextStyle.Gold with
                    {
                        Size = 24f,
                    }
                ),
            }
        );
    }

    private static Label AddNote(RectObject plate, TextStyle style)
    {
        plate.Add(new AlphaGroup { Alpha = 0f });
        return plate.AddValue("Text", "", style, 0f).At(0f, 1f);
    }

    private static IEnumerator Show(Label note, float seconds, Func<bool> isUnderstood)
    {
        var plate = (RectObject)note.Object.Parent!;
        var group = plate.Require<AlphaGroup>();
        plate.SizeDelta = plate.SizeDelta with { X = note.PreferredSize.X + 64f };
        group.TweenAlpha(1f, FadeTime);
        var end = Time.Now + seconds;
        yield return Wait.Seconds(FadeTime);
        yield return Wait.Until(() => Time.Now >= end || isUnderstood());
        group.TweenAlpha(0f, FadeTime);
        yield return Wait.Seconds(FadeTime);
    }

    /// <summary>Has the buildings that the goal is about show their arrows while it is being read.</summary>
    private static IEnumerator PointOutGoals()
    {
        yield return Wait.Seconds(PointingDelay);
        if (Scenes.Find<DialogController>() is not { hasDialog: true })
            BattleEvents.OnBattleStart.Send();
    }

    /// <summary>Without a word, a battle that goes on after the enemy's last building has fallen looks stuck.</summary>
    private IEnumerator RemindOfStragglers()
    {
        var status = BattleManager.instance.battleStatusController;
        yield return Wait.Seconds(GoalTime + 2 * FadeTime);
        while (true)
        {
            yield return Wait.Until(() => status.areStragglersLeft);
            yield return Wait.Seconds(StragglersDelay);
            if (!status.areStragglersLeft)
                continue;
            _goal.Text = Texts.Get("Battle.Goal.Stragglers");
            yield return Show(_goal, float.PositiveInfinity, () => !status.areStragglersLeft);
        }
    }
}
