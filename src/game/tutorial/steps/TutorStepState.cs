namespace Hexhold.Tutoring;

/// <summary>One stage of a step: the condition that enters it, and what it then shows and for how long.</summary>
public sealed class TutorStepState
{
    private const float NoDuration = -1;

    /// <summary>Tells a state that has had its first tick from one that has not.</summary>
    private const float FirstTickSeconds = 0.000001f;

    /// <summary>The state may be entered while the one before still plays.</summary>
    public bool PreCheck;
    public TutorEventTypes EventType;
    public string? EventName;
    public MarkerStateTypes MarkerState;
    public string? MarkerName;

    /// <summary>When positive, the least seconds that the state plays.</summary>
    public float OverrideDuration;

    /// <summary>A tap on the mask ends the state, once <see cref="SkippingDelay"/> has passed.</summary>
    public bool AllowSkipping;
    public float SkippingDelay;
    public bool PauseGame;
    public ScreenMaskParams MaskParams = new();
    public Action? BeforeAnimation;
    public TweenWrapper? tween;
    public Action? AfterAnimation;

    private float localTime;
    private float exactDuration = NoDuration;
    private bool markerCheckResult;

    public enum Phases
    {
        Initialized,
        Playing,
        Finished,
    }

    public Phases phase { get; private set; }

    public bool isFinished => phase == Phases.Finished;

    internal IsEventValidDelegate Condition => field ??= CheckConditions;

    private IsEventValidDelegate SkipCondition => field ??= CanSkip;

    public void Init() => (phase, localTime) = (Phases.Initialized, 0);

    public float GetDuration(bool includeLoops) =>
        OverrideDuration > 0 ? OverrideDuration : tween?.GetApproximateDuration(includeLoops) ?? 0;

    public void ApplyScreenMask() => Tutor.instance?.screenMaskController.ApplyScreenMaskParams(MaskParams);

    public bool CheckConditions(EventRecord? record, bool isFirstPass)
    {
        if (phase == Phases.Playing)
            return false;
        if (isFirstPass)
        {
            if (EventType == TutorEventTypes.Auto)
                return true;
            markerCheckResult = TutorMarkerVerifier.VerifyState(MarkerState, MarkerName);
        }
        if (EventType == TutorEventTypes.None)
            return isFirstPass && markerCheckResult;
        return (MarkerState == MarkerStateTypes.None || markerCheckResult)
            && TutorEventManager.VerifyEvent(record, EventType, EventName);
    }

    public bool CanSkip(EventRecord? record, bool isFirstPass) =>
        AllowSkipping && record?.EventType == TutorEventTypes.TutorMaskClicked && SkippingDelay <= localTime;

    /// <summary>Plays a frame, and tells whether there is more.</summary>
    public bool Tick()
    {
        if (isFinished)
            return false;

        phase = Phases.Playing;
        var isFirstTick = localTime == 0;
        if (isFirstTick)
        {
            BeforeAnimation?.Invoke();
            tween?.Play();
            ApplyScreenMask();
            exactDuration = OverrideDuration > 0 ? OverrideDuration : NoDuration;
        }

        var isSkipped = !isFirstTick && TutorEventManager.VerifyEvents(SkipCondition, dontClearEvents: false);
        if (exactDuration <= localTime)
            exactDuration = NoDuration;
        if (isSkipped || (exactDuration < 0 && (tween?.IsComplete(ignoreInfiniteLoops: true) ?? true)))
            Finish();

        localTime += isFirstTick ? FirstTickSeconds : Tutor.tutorDeltaTime;
        return !isFinished;
    }

    public void Finish()
    {
        if (phase != Phases.Playing)
            return;
        Tutor.instance?.screenMaskController.FinalizeMaskTransition(force: false);
        tween?.Stop(complete: true);
        AfterAnimation?.Invoke();
        phase = Phases.Finished;
    }
}
