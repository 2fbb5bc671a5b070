namespace Hexhold.Tutoring;

/// <summary>When a step may start, and what happens before its first state.</summary>
public sealed class TutorStepOptions
{
    public Action? OnRewind;

    /// <summary>Must be completed first: all of them, or without <see cref="AllCompletedSteps"/> at least one.</summary>
    public List<TutorStep?>? CompletedSteps;
    public bool AllCompletedSteps;

    /// <summary>Must not be completed: none of them, or without <see cref="AllNotCompletedSteps"/> not every one.</summary>
    public List<TutorStep?>? NotCompletedSteps;
    public bool AllNotCompletedSteps;

    /// <summary>The only scene in which the step starts; empty for any.</summary>
    public string Scene = "";
    public TutorEventTypes EventType;
    public string? EventName;
    public MarkerStateTypes MarkerState;
    public string? MarkerName;
    public TutorCustomCondition? CustomCondition;

    /// <summary>The step may cut the running one short.</summary>
    public bool ActivateImmediately;
    public Action? OnInit;

    /// <summary>Seconds from the activation to the start.</summary>
    public float Delay;
    public bool PauseGame;
    public Action? BeforeStart;

    private bool markerCheckResult;
    private bool customConditionResult;

    internal IsEventValidDelegate Condition => field ??= CheckConditions;

    public bool CheckConditions(EventRecord? record, bool isFirstPass)
    {
        if (isFirstPass)
        {
            if (EventType == TutorEventTypes.Auto)
                return true;
            customConditionResult = CustomCondition?.IsTrue() ?? true;
            markerCheckResult =
                MarkerState == MarkerStateTypes.None || TutorMarkerVerifier.VerifyState(MarkerState, MarkerName);
            if (EventType == TutorEventTypes.None)
                return customConditionResult && markerCheckResult;
        }
        return customConditionResult
            && markerCheckResult
            && TutorEventManager.VerifyEvent(record, EventType, EventName);
    }
}
