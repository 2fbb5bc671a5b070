/*
 * Builds the popup's scene in code and hands its parts to the fields that the counting code
 * drives. Build lays out the veil, ribbon, crowns, panels and buttons, while AddExperience and
 * AddScore fill the panels and create the mixers, so both must run before anything is counted. The
 * lit crowns and the two panels start hidden, and the counting code reveals them by switching them
 * active. Skip and Continue share one position, so one has to be hidden while the other shows.
 */
namespace Hexhold.Campaigns;

public sealed partial class PopupBattleEndInfo
{
    public static readonly Template<PopupBattleEndInfo> Template = new(Build);

    private const float PanelWidth = 940;
    private const float BarWidth = 560;
    private const float BarX = 20;
    /// <summary>
    /// Read twice over: by a mixer before a count that asks for a wait, and through GetDelay as the
    /// pause before a panel appears.
    /// </summary>
    private const float CountDelay = 0.3f;

    private static PopupBattleEndInfo Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupBattleEndInfo>(silent: true);
        root.Solid().AddImage("Veil", "ui/white").Tinted(Theme.Navy.WithAlpha(0.75f)).Stretch(-Screen.Width);
        root.AddImage("Vignette", "ui/vignette").Stretch(-200);
        var ribbon = root.AddRibbon("Ribbon", "", 760).At(0, 420);
        ribbon.Object.LocalScale = new Vector3(1.2f);
        popup._missionName = ribbon.GetInChildren<Label>()!;
        // The list order is the order of lighting, since the first activeCrowns entries are
        // switched on: index 0 stands at x -230, 1 at 0 and 2 at 230.
        for (var i = 0; i < MissionModel.MaxCrowns; i++)
            popup._crowns.Add(AddCrown(root, i));
        popup.AddExperience(root.AddPanel("Experience", "ui/navy", PanelWidth, 160).At(0, 10).Hidden());
        popup.AddScore(root.AddPanel("Score", "ui/navy", PanelWidth, 190).At(0, -185).Hidden());
        popup._skipButton = root.AddButton("Skip", "Button.Skip", popup.SkipAnimations, UIColor.Blue, 420).At(0, -370);
        popup._buttonContinue = root.AddButton("Continue", "Battle.Finish.Continue", popup.ClosePopup, width: 420)
            .At(0, -370)
            .Object;
        return popup;
    }

    /// <summary>
    /// Returns the lit crown, not its dark place, which stays visible as the empty slot. Switching
    /// the lit part active also sets off its coin sound.
    /// </summary>
    private static SceneObject AddCrown(RectObject root, int index)
    {
        float size = index == 1 ? 210 : 170;
        var place = root.AddIcon($"Place{index}", "icons/crown", size)
            .Tinted(new Color(0.1f, 0.1f, 0.2f, 0.7f))
            .At((index - 1) * 230, index == 1 ? 235 : 210);
        var crown = place.Rect.AddRect("Crown").Sized(0, 0).Hidden();
        crown.AddIcon("Glow", "ui/glow", size * 1.7f).Tinted(Theme.Gold.WithAlpha(0.6f));
        crown.AddIcon("Icon", "icons/crown", size);
        crown.Add(new Sounds.SoundPlayer { sounds = [AudioClips.Get("coins")], playWhenEnabled = true });
        AddEntrance(crown, fromScale: 2.2f);
        return crown;
    }

    /// <summary>
    /// Both states end at scale 1, so a part told to rest during its entrance still lands at full
    /// size. The crowns' animators are not kept by AddCrown; the bool is set on the two panels.
    /// </summary>
    private static Animator AddEntrance(RectObject part, float fromScale) =>
        part.Add(new Animator { DefaultState = "enter", Unscaled = true })
            .AddState("enter", () => part.TweenScale(1, 0.3f).From(new Vector3(fromScale)).SetEase(Ease.OutBack))
            .AddState("rest", () => part.TweenScale(1, 0.05f))
            .OnBool(IS_COMPLETE_ANIMATOR_BOOL, whenTrue: "rest");

    /// <summary>
    /// This mixer has no bar and no sound, so it ticks silently beside the counting bar and a
    /// maximum given to it affects just the size of its steps.
    /// </summary>
    private static PointTextsMixer AddGain(RectObject panel, float y)
    {
        var gain = panel.AddValue("Gain", "", TextStyle.Title, 140).Anchor(Align.Right).At(-20, y);
        return gain.Object.Add(
            new PointTextsMixer
            {
                _pointsText = gain,
                isColored = true,
                _changeUpColor = Theme.Good,
                delay = CountDelay,
            }
        );
    }

    private static PointTextsMixer AddCountingBar(RectObject panel, UIColor color, float y)
    {
        var bar = panel.AddBar("Bar", color, BarWidth, 48).At(BarX, y);
        return bar.Object.Add(
            new PointTextsMixer
            {
                _progressBar = bar,
                _soundExpPlayer = AudioClips.Get("click"),
                delay = CountDelay,
            }
        );
    }

    private void AddExperience(RectObject panel)
    {
        (_expPanel, _expPanelAnimator) = (panel, AddEntrance(panel, fromScale: 0.6f));
        var badge = panel.AddRect("Badge").Sized(0, 0).Anchor(Align.Left).At(104, 2);
        _levelPS = badge.AddShine(260);
        _levelText = badge.AddIcon("Icon", "ui/badge_level", 124).Rect.AddValue("Level", "", TextStyle.Title, 76);
        // It has no default state, so the badge punches when the level trigger is set and not on
        // appearing.
        _levelIconAnimator = badge
            .Add(new Animator { Unscaled = true })
            .AddState(LevelTrigger, () => badge.PunchScale(0.4f, 0.5f))
            .OnTrigger(LevelTrigger, LevelTrigger);
        _clipChangeLevel = AudioClips.Get("level_up");
        panel.AddText("Caption", "BattleEndInfo.Experience", TextStyle.Gold, BarWidth).At(BarX, 36);
        _expMixer = AddCountingBar(panel, UIColor.Green, -24);
        _expChangeMixer = AddGain(panel, -22);
        // The same label the gain mixer writes to: the total put there by Init lasts until
        // AnimateExp resets the mixer to +0.
        _exp = _expChangeMixer._pointsText!;
    }

    /// <summary>
    /// The tuple that moves the label reads it before clearing it on the bar, so the mixer receives
    /// the label and writes the plain score there.
    /// </summary>
    private void AddScore(RectObject panel)
    {
        (_scorePanel, _scorePanelAnimator) = (panel, AddEntrance(panel, fromScale: 0.6f));
        panel.AddIcon("Icon", "icons/star", 112).Anchor(Align.Left).At(48, 4);
        panel.AddText("Caption", "BattleEndInfo.Score", TextStyle.Gold, BarWidth).At(BarX, 54);
        _scoreMixer = AddCountingBar(panel, UIColor.Orange, 0);
        _scoreChangeMixer = AddGain(panel, 2);

        // The score is its own maximum, so the bar's "n / n" would say nothing.
        (_scoreMixer._pointsText, _scoreMixer._progressBar!._label) = (_scoreMixer._progressBar._label, null);
        _bestResult = panel.AddValue("Best", "", TextStyle.Light with { Color = Theme.Mist }, BarWidth).At(BarX, -52);
    }
}
