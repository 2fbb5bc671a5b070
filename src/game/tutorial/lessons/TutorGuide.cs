namespace Hexhold.Tutoring;

/// <summary>
/// Shows the last of a step's cues that fits what is on the screen now. As it goes by what is there and not by what was
/// clicked, it finds its place again whatever has opened or closed.
/// </summary>
internal sealed class TutorGuide : Component
{
    /// <summary>A step that turns out to be done already goes by within this time, unseen.</summary>
    private const float QuietSeconds = 0.1f;

    /// <summary>A window that no cue knows for this long is the game's own, and the player must be able to close it.</summary>
    private const float StrangerSeconds = 1;

    /// <summary>Longer than any wait in the lessons.</summary>
    private const float PatienceSeconds = 90;

    private TutorCue? _shown;
    private float _age;
    private float _strangerAge;
    private float _idleSeconds;
    private bool _hasYielded;

    public required TutorStep Step { get; init; }

    public List<TutorCue> Cues { get; } = [];

    /// <summary>The player is doing it: the hand rests, and without a mask the whole cue does.</summary>
    private bool IsSuspended => Step.phase == TutorStep.Phases.Suspend;

    private bool IsMasked => Step.StartParams.MaskParams.MaskState == ScreenMaskStates.Enabled;

    protected override void Update()
    {
        _age += Time.UnscaledDelta;
        var window = PopupManager.FrontWindow;
        var isSilent = _age < QuietSeconds || TutorScript.IsBetweenScenes || (IsSuspended && !IsMasked);
        Show(isSilent ? null : Choose(window));
        if (!IsMasked)
            return;

        _strangerAge = window is not null && _shown is null ? _strangerAge + Time.UnscaledDelta : 0;
        Yield(_strangerAge > StrangerSeconds);
        WatchForDeadEnd();
    }

    private TutorCue? Choose(PopupBase? window)
    {
        for (var i = Cues.Count - 1; i >= 0; i--)
        {
            if (Cues[i].Applies(window))
                return Cues[i];
        }
        return null;
    }

    private void Show(TutorCue? cue)
    {
        if (cue != _shown)
            _shown?.Object.SetActive(false);
        _shown = cue;
        cue?._handAgent?.Object.SetActive(!IsSuspended);
        cue?.Object.SetActive(true);
    }

    private void Yield(bool yields)
    {
        if (yields == _hasYielded)
            return;
        _hasYielded = yields;
        if (yields)
            Step.HideMask();
        else
            Step.StartParams.ApplyScreenMask();
    }

    /// <summary>
    /// A mask with nothing to do behind it must never be the end of somebody's game. A battle's lessons go on without
    /// the step; those of the realm build on each other, so they are given up.
    /// </summary>
    private void WatchForDeadEnd()
    {
        var isPlayersTurn = _hasYielded || _shown is { _handAgent: not null } or { AsksForTap: true };
        _idleSeconds = isPlayersTurn ? 0 : _idleSeconds + Time.UnscaledDelta;
        if (_idleSeconds < PatienceSeconds)
            return;
        Tutor.LogError($"Step {Step} has waited in vain.");
        if (WorldStatic.instance is null)
            Step.Stop();
        else
            Tutor.Deactivate();
    }
}
