using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>A newcomer who knows nothing of the script: he does what the hand shows and clicks when he is asked to.</summary>
internal sealed class Pupil
{
    public const string ChosenName = "Aldric";

    private const float LongestTutorial = 1200;
    private const float LongestBattle = 480;

    /// <summary>How long he looks at a cue before he acts on it.</summary>
    private const float ReadingSeconds = 0.9f;

    private float _unguidedSince;

    /// <summary>Runs once a cue has come to rest, before he follows it.</summary>
    public Action<TutorCue>? OnCue { get; init; }

    /// <summary>Whether he gives up the battle that he is left alone in.</summary>
    public bool Retreats { get; init; }

    /// <summary>Plays until the tutorial is over or the condition holds, which is asked in most frames.</summary>
    public void Learn(Func<bool>? stop = null)
    {
        bool IsOver() => !Tutor.isTutorActive || stop?.Invoke() == true;

        var end = Time.Real + LongestTutorial;
        while (!IsOver())
        {
            Assert.True(Time.Real < end, $"Stuck in step {Tutor.activeStep} at '{TutorCue.Current?.SpeechKey}'.");
            if (TutorCue.Current is not { } cue)
            {
                FendForHimself();
                continue;
            }

            if (TryWaitUntil(() => TutorCue.Current != cue || IsOver(), ReadingSeconds))
                continue;
            OnCue?.Invoke(cue);
            if (TutorCue.Current == cue)
                Follow(cue);
            _unguidedSince = Time.Real;
        }
    }

    private static void Follow(TutorCue cue)
    {
        if (cue.Hand is { } hand)
        {
            var (from, to) = (TutorHandView.ToScreen(hand.FromPosition), TutorHandView.ToScreen(hand.ToPosition));
            if (hand.IsDrag)
                Drag(from, to);
            else
                ClickAt(from);
        }
        else if (IsShown("Adviser/Prompt"))
        {
            ClickAt(Screen.Rect.Center);
        }
        else if (Scenes.Find<TextInput>() is { Text: "" })
        {
            Type(ChosenName);
            PressKey(Key.Enter);
        }
    }

    /// <summary>Without a cue he leafs through the story, fights the real battle, and closes what the game opens.</summary>
    private void FendForHimself()
    {
        WaitFrames();
        if (Time.Real - _unguidedSince < 2 || SceneLoader.IsActiveSplachScreen() || Tutor.holdsInput)
            return;

        _unguidedSince = Time.Real;
        if (Scenes.Find<Introduction>() is not null)
            Click("Story/Pages");
        else if (Tutor.activeStep is null && BattleSteps.Battle.IsAlive() && !PopupManager.IsAnyPopupOpen())
            Fight();
        else if (PopupManager.IsAnyPopupOpen())
            PressKey(Key.Escape);
    }

    private void Fight()
    {
        if (Retreats)
            BattleSteps.Battle.battleStatusController.OnBattleEvent(new(Player.Player1, isWin: false, false));
        else
            ArmyBot.Play(LongestBattle);
        Click(BattleSteps.WaitForFinish() ? "Victory/Continue" : "Defeat/Continue");
        if (TryWaitUntil(() => IsShown("Rewards/Collect"), 5))
            Click("Rewards/Collect");
    }
}
