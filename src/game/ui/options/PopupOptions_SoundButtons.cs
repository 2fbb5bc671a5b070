/*
 * Runs the two switches that mute music and effects. AddTo builds a row for each and binds its
 * toggle to OnMusicToggle or OnSoundToggle, which slide the knob and pass the choice to
 * SoundManager. SoundManager holds the actual state: OnEnable reads it back and places the
 * switches without animation, unless a delayed mute is still due.
 */
namespace Hexhold.UI;

/// <summary>The switches for music and sound effects.</summary>
public sealed class PopupOptions_SoundButtons : Component
{
    private const float KnobOffset = 62f;
    private const float LabelOffset = 20f;
    private const float SlideTime = 0.5f;

    public Toggle MusicToggle = null!;
    public Toggle SoundsToggle = null!;
    public Label MusicText = null!;
    public Label SoundsText = null!;
    public Color OnColor = Theme.Good;
    public Color OffColor = Theme.Mist;

    /// <summary>
    /// While this runs, the effects switch already shows off but SoundManager still reports the
    /// group as audible, so reading the state back would flip the switch to on.
    /// </summary>
    private Routine? _pendingMute;

    protected override void OnEnable()
    {
        // A popup that was covered keeps the switches as they stand, a pending mute included.
        if (_pendingMute is { IsRunning: true })
            return;
        ShowAtOnce(MusicToggle, MusicText, SoundGroups.MUSIC);
        ShowAtOnce(SoundsToggle, SoundsText, SoundGroups.SFX);
    }

    public void OnMusicToggle(bool isOn)
    {
        SwitchToggle(isOn, MusicToggle, MusicText, SlideTime);
        SoundManager.MuteAllSounds(SoundGroups.MUSIC, !isOn);
    }

    /// <summary>Effects go silent only once the knob has slid, so that the switch itself is still heard.</summary>
    public void OnSoundToggle(bool isOn)
    {
        SwitchToggle(isOn, SoundsToggle, SoundsText, SlideTime);
        // Switching off and on again within half a second must cancel the waiting mute, or it
        // would silence the effects after the switch has returned to on.
        _pendingMute?.Stop();

        // The pause runs on game time, which stands still behind a battle's menu.
        if (isOn || Time.Scale == 0f)
            SoundManager.MuteAllSounds(SoundGroups.SFX, !isOn);
        else
            _pendingMute = CoreManager.Instance.RoutineHelper.DoAfterPause(
                () => SoundManager.MuteAllSounds(SoundGroups.SFX, true),
                SlideTime
            );
    }

    internal static void AddTo(RectObject column)
    {
        var options = column.Add<PopupOptions_SoundButtons>();
        (options.MusicToggle, options.MusicText) = AddSwitch(column, "Music", "icons/music", options.OnMusicToggle);
        (options.SoundsToggle, options.SoundsText) = AddSwitch(column, "Sounds", "icons/sound", options.OnSoundToggle);
    }

    private static (Toggle Toggle, Label Text) AddSwitch(
        RectObject column,
        string name,
        string icon,
        Action<bool> onChanged
    )
    {
        var track = column
            .AddOptionRow(name, icon)
            .AddPanel("Switch", "ui/pill", 196f, 68f)
            .Anchor(Align.Right)
            .At(-28f, 0f)
            .Solid();
        var text = track.AddValue("State", "", TextStyle.Light, 88f).At(0f, 2f);
        track.AddIcon("Knob", "ui/round_yellow", 80f);
        var toggle = track.Add<Toggle>();
        toggle.Changed += onChanged;
        track.Add(new ToggleSound { toggleSounds = [AudioClips.Get("toggle")] });
        return (toggle, text);
    }

    private void ShowAtOnce(Toggle toggle, Label text, SoundGroups group)
    {
        // The state comes from SoundManager, so the toggle is set without raising Changed, whose
        // handler would only write it back. A duration of 0 then puts knob and label in place at
        // once.
        toggle.SetWithoutNotify(!SoundManager.IsAllSoundsMuted(group));
        SwitchToggle(toggle.IsOn, toggle, text, 0f);
    }

    private void SetTextOn(Label text, bool isOn)
    {
        text.Color = isOn ? OnColor : OffColor;
        text.Key = isOn ? "Popup.Options.On" : "Popup.Options.Off";
    }

    /// <summary>
    /// Knob and label sit on opposite sides of the track: on puts the knob at x = 62 and the label
    /// at -20, off puts them at -62 and 20.
    /// </summary>
    private void SwitchToggle(bool isOn, Toggle toggle, Label text, float animDuration)
    {
        SetTextOn(text, isOn);
        Slide(toggle.Object.Find("Knob") as RectObject, isOn ? KnobOffset : -KnobOffset, animDuration);
        Slide(text.Rect, isOn ? -LabelOffset : LabelOffset, animDuration);
    }

    private static void Slide(RectObject? rect, float x, float duration)
    {
        if (rect == null)
            return;
        // A quick second click finds the first slide still running; without stopping it, two
        // tweens would pull the same rect towards different ends.
        Tween.KillAll(rect);
        var end = rect.AnchoredPosition with { X = x };
        // The tween runs on unscaled time, so the switch still moves while Time.Scale is 0.
        if (duration == 0f)
            rect.AnchoredPosition = end;
        else
            rect.TweenAnchoredPosition(end, duration).SetUnscaled();
    }
}
