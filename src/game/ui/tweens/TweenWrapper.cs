/*
 * Plays the entries of TweenList side by side and reports one shared start and end. Play asks each
 * entry to start and counts those that did; an entry calls INTERNAL_OnSingleTweenCompleted when it
 * ends, and the last one raises the completion events. Autoplay is only a due time, set in
 * OnEnable and checked in the update of the chosen phase. Play, Stop, Complete and Rewind clear
 * it.
 */
namespace Hexhold.UI;

/// <summary>Plays, stops, completes and rewinds a list of tweens as one animation.</summary>
public sealed class TweenWrapper : Component
{
    public enum WhenComponentDisabledActions
    {
        DoNothing,
        StopAllTweens,
        CompleteAllTweens,
    }

    private static uint _idCounter = 0xC0FFEE;

    public bool AutoPlay;
    public float AutoPlayDelay;
    public WhenComponentDisabledActions WhenComponentDisabled = WhenComponentDisabledActions.StopAllTweens;
    public float DefaultDuration = 1f;
    public float DefaultDelay;
    public TweenPhase UpdateType = TweenPhase.Late;

    /// <summary>Runs on real time.</summary>
    public bool Independent = true;
    public float TimeScale = 1f;
    public float OvershootOrAmplitude;
    public float Period;
    public bool Snapping;

    /// <summary>When off, the tweens are kept and each play starts again from the saved state.</summary>
    public bool AutoKill = true;

    /// <summary>Switches on the three callbacks below, which a template binds.</summary>
    public bool InvokeEditorEvents;
    public Action? OnPlay;
    public Action? OnComplete;
    public Action? OnRewind;
    public List<TweenData> TweenList = [];

    private float? _autoPlayTime;
    private int _playingCount;

    public event Action? OnPlayAction;
    public event Action? OnCompleteAction;

    public bool isPlaying => _playingCount > 0;

    private float Now => Independent ? Time.Real : Time.Now;

    /// <summary>
    /// The counter is shared by all wrappers, so entries of different wrappers get different ids as
    /// well.
    /// </summary>
    public static uint CreateId() => ++_idCounter;

    /// <summary>Logs the message and returns false.</summary>
    public static bool Error(string msg)
    {
        Log.Error($"{nameof(TweenWrapper)}: {msg}");
        return false;
    }

    protected override void OnEnable()
    {
        // A delay of 0 or less plays at once, and Play clears the due time, so the next update
        // doesn't start it again.
        _autoPlayTime = AutoPlay ? Now + AutoPlayDelay : null;
        if (AutoPlay && AutoPlayDelay <= 0f)
            Play();
    }

    protected override void Update() => PlayIfDue(TweenPhase.Normal);

    protected override void LateUpdate() => PlayIfDue(TweenPhase.Late);

    protected override void FixedUpdate() => PlayIfDue(TweenPhase.Fixed);

    protected override void OnDisable()
    {
        if (WhenComponentDisabled == WhenComponentDisabledActions.CompleteAllTweens)
            Complete();
        else if (WhenComponentDisabled == WhenComponentDisabledActions.StopAllTweens)
            Stop();
    }

    public void Play() => Play(false);

    /// <summary>With <paramref name="isEditorButtonPressed"/> the tweens are made anew even if they are kept.</summary>
    public void Play(bool isEditorButtonPressed)
    {
        _autoPlayTime = null;
        Raise(OnPlay);
        OnPlayAction?.Invoke();
        // Starts from 0 so that leftovers of an interrupted play don't count. Disabled or failed
        // entries return false and aren't waited for.
        _playingCount = 0;
        foreach (var entry in TweenList)
        {
            if (entry.CreateAndPlay(this, isEditorButtonPressed))
                _playingCount++;
        }
    }

    public void Stop(bool complete = false, bool isEditorButtonPressed = false)
    {
        _autoPlayTime = null;
        // Zeroed before the entries stop, so a tween completed by this call takes the count below
        // 0 and raises no completion event. Complete leaves the count alone, so there the events
        // can fire.
        _playingCount = 0;
        foreach (var entry in TweenList)
            entry.Stop(complete, isEditorButtonPressed || AutoKill);
    }

    public void Complete()
    {
        _autoPlayTime = null;
        TweenList.ForEach(entry => entry.Complete());
    }

    /// <summary>Puts every target back as it was before the first play.</summary>
    public void Rewind()
    {
        _autoPlayTime = null;
        foreach (var entry in TweenList)
        {
            entry.Rewind();
            Raise(OnRewind);
        }
    }

    public void KillTweeners()
    {
        ForgetInitialValues();
        TweenList.ForEach(entry => entry.Kill(false));
    }

    public void ForgetInitialValues() => TweenList.ForEach(entry => entry.ForgetSavedValue());

    /// <summary>
    /// True for an empty list; an entry with no live tween counts as complete.
    /// </summary>
    public bool IsComplete(bool ignoreInfiniteLoops) =>
        TweenList.TrueForAll(entry => entry.IsComplete(ignoreInfiniteLoops));

    /// <summary>
    /// The entries run together, so the longest one decides: 0.5 and 2 give 2. An empty list gives
    /// 0.
    /// </summary>
    public float GetApproximateDuration(bool includeLoops) =>
        TweenList.Select(entry => entry.GetApproximateDuration(this, includeLoops)).DefaultIfEmpty().Max();

    internal void INTERNAL_OnSingleTweenCompleted()
    {
        // Only the step from 1 to 0 passes. With three tweens the count goes 3, 2, 1, 0, and the
        // third ending raises the events.
        if (_playingCount-- != 1)
            return;
        Raise(OnComplete);
        OnCompleteAction?.Invoke();
    }

    private void PlayIfDue(TweenPhase phase)
    {
        // With no due time the comparison with null is false, so nothing plays.
        if (phase == UpdateType && Now >= _autoPlayTime)
            Play();
    }

    private void Raise(Action? templateEvent)
    {
        if (InvokeEditorEvents)
            templateEvent?.Invoke();
    }
}
