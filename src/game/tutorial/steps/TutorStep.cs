/*
 * Runs a tutorial step as a state machine that is driven through Tick. A tick passes through as
 * many phases as are ready, and SetPhase swaps the playing state along with the phase. Conditions
 * and events choose between suspending, resuming and completing. Stop cuts this short, but either
 * way Tick marks the step as completed with the director. IsPotentialStep and CanActivateStep
 * answer beforehand whether the step may begin, and Rewind returns it to its first phase.
 */
namespace Hexhold.Tutoring;

/// <summary>
/// One step of the tutorial. It plays its start state, then suspends and resumes as often as its conditions say, plays
/// its complete state and records itself. Steps with the same id are equal, so an instance stands for its template.
/// </summary>
public sealed class TutorStep : AbstractTemplate
{
    public string StepId = "";
    /// <summary>
    /// With false the step is still marked as completed, but its end does not trigger a save.
    /// </summary>
    public bool SaveProgressOnCompleted = true;
    public readonly TutorStepOptions Options = new();
    public readonly TutorStepState StartParams = new();
    public readonly TutorStepState SuspendParams = new();
    public readonly TutorStepState ResumeParams = new();
    public readonly TutorStepState CompleteParams = new();

    /// <summary>
    /// Null in Init, AfterInit and AfterComplete, which play no state.
    /// </summary>
    private TutorStepState? currentState;
    private float stateLocalTime;
    private bool isStopRequested;
    private bool isProcessingTick;

    public enum Phases
    {
        Init,
        AfterInit,
        Start,
        Suspend,
        Resume,
        Complete,
        AfterComplete,
    }

    public Phases phase { get; private set; }

    public bool isStopped { get; private set; }

    /// <summary>What the engine makes this step's instance from.</summary>
    internal Template<TutorStep>? Origin { get; private set; }

    private static Tutor Director => Tutor.instance!;

    public static bool operator ==(TutorStep? left, TutorStep? right) => Equals(left, right);

    public static bool operator !=(TutorStep? left, TutorStep? right) => !Equals(left, right);

    /// <summary>A step's template: a copy that never comes to life, and from which the engine reads the options.</summary>
    public static TutorStep Define(string id, Action<TutorStep> setUp)
    {
        var origin = new Template<TutorStep>(() =>
        {
            var step = new RectObject($"Step {id}").Stretch().Add(new TutorStep { StepId = id });
            setUp(step);
            return step;
        });
        var template = origin.Build();
        // Set only on the template; a step that comes straight out of the factory has no origin.
        template.Origin = origin;
        return template;
    }

    public override bool Equals(object? obj) => obj is TutorStep other && other.StepId == StepId;

    /// <summary>
    /// The hash follows StepId, so the id must not change while the step is a key in a hashed
    /// collection.
    /// </summary>
    public override int GetHashCode() => StepId.GetHashCode();

    public override string ToString() => $"[id={StepId}, name={Name}]";

    public bool ValidateStepId() => TutorAnalytics.TryConvertStepId(this, out _);

    public bool IsPotentialStep() =>
        Holds(Options.CompletedSteps, Options.AllCompletedSteps, wantsCompleted: true)
        && Holds(Options.NotCompletedSteps, Options.AllNotCompletedSteps, wantsCompleted: false);

    public bool CanActivateStep(bool immediateOnly) =>
        (!immediateOnly || Options.ActivateImmediately)
        && (Options.Scene.Length == 0 || Options.Scene == Tutor.activeSceneName)
        && TutorEventManager.VerifyEvents(Options.Condition, dontClearEvents: true);

    public void Tick()
    {
        isProcessingTick = true;
        while (!isStopRequested && TryAdvance()) { }
        // A requested stop skips whatever phases remain, so the complete state is not played
        // unless it had already begun.
        if (isStopRequested)
            SetPhase(Phases.AfterComplete, null);

        if (phase == Phases.AfterComplete)
        {
            (isStopRequested, isStopped) = (false, true);
            // The step already counts as stopped here, so a call to Stop while it is being
            // recorded returns at once.
            Director.MarkStepAsCompleted(this);
            if (SaveProgressOnCompleted)
                SaveTutorialProgress();
        }
        isProcessingTick = false;
        // Time is added after the checks. With a delay of 0.5 and ticks of 0.2, Init sees 0, 0.2,
        // 0.4 and 0.6, and gives way on the fourth tick.
        stateLocalTime += Tutor.tutorDeltaTime;
    }

    /// <summary>Ends the step early. It counts as completed all the same.</summary>
    public void Stop()
    {
        if (isStopped)
            return;
        isStopRequested = true;
        // Within a tick the flag is enough, since the running Tick picks it up. Otherwise this
        // extra tick ends the step before Stop returns.
        if (!isProcessingTick)
            Tick();
    }

    public void Rewind()
    {
        SetPhase(Phases.Init, null);
        isStopRequested = isStopped = false;
        // Tweens are rewound in the reverse of playing order, so where several touch the same
        // value, the start state has the last word.
        TutorStepState[] states = [CompleteParams, ResumeParams, SuspendParams, StartParams];
        Array.ForEach(states, state => state.tween?.Rewind());
        Options.OnRewind?.Invoke();
        Array.ForEach(states, state => state.Init());
    }

    public void SendTutorMessage(string message) => Tutor.SendCustomMessage(message);

    public void SendTutorMaskClicked() => TutorEventManager.Dispatch(TutorEventTypes.TutorMaskClicked, null);

    public void ShowMask() =>
        Director.screenMaskController.ApplyScreenMaskParams(new() { MaskState = ScreenMaskStates.Enabled });

    public void HideMask() =>
        Director.screenMaskController.ApplyScreenMaskParams(new() { MaskState = ScreenMaskStates.Off });

    public void MarkAnotherStepAsCompleted(TutorStep step) => Director.MarkStepAsCompleted(step);

    public void MarkAnotherStepAsNotCompleted(TutorStep step) => Director.MarkStepAsNotCompleted(step);

    public void SaveTutorialProgress() => Director.SaveProgress();

    protected override bool OnInstanceInit()
    {
        Options.OnInit?.Invoke();
        Object.SetActive(true);
        SetPhase(Phases.Init, null);
        return true;
    }

    /// <summary>
    /// Null entries are dropped, and an empty or missing list holds. The first lesson's list of one
    /// null therefore bars nothing. Without needsAll one match is enough: of two steps, one
    /// completed satisfies wantsCompleted.
    /// </summary>
    private static bool Holds(List<TutorStep?>? steps, bool needsAll, bool wantsCompleted)
    {
        var listed = steps?.OfType<TutorStep>().ToList() ?? [];
        var matches = listed.Count(step => Director.IsStepCompleted(step) == wantsCompleted);
        return matches == listed.Count || (!needsAll && matches > 0);
    }

    /// <summary>Handles the present phase, and tells whether it gave way to another.</summary>
    private bool TryAdvance()
    {
        switch (phase)
        {
            case Phases.Init when stateLocalTime >= Options.Delay:
                Tutor.SetPaused(Options.PauseGame);
                Director.BeforeStepStart?.Invoke();
                Options.BeforeStart?.Invoke();
                SetPhase(Phases.AfterInit, null);
                return true;
            case Phases.AfterInit when TutorEventManager.VerifyEvents(StartParams.Condition, dontClearEvents: false):
                SetPhase(Phases.Start, StartParams);
                return true;
            case Phases.Start or Phases.Resume:
                return PlayUntil(Phases.Suspend, SuspendParams);
            case Phases.Suspend:
                return PlayUntil(Phases.Resume, ResumeParams);
            case Phases.Complete when !CompleteParams.Tick():
                SetPhase(Phases.AfterComplete, null);
                return true;
            default:
                // The phase is still waiting for its delay, its condition or its animation, so the
                // loop in Tick ends until the next tick.
                return false;
        }
    }

    /// <summary>Plays the present state and looks for a way on: to the given state, or failing that to the end.</summary>
    private bool PlayUntil(Phases nextPhase, TutorStepState next)
    {
        // Playing the state may itself request a stop, in which case no further phase may be
        // entered.
        var isPlaying = currentState!.Tick();
        if (isStopRequested)
            return false;

        // The first pass has no event, for conditions that need none.
        for (var index = -1; index < TutorEventManager.eventCount; index++)
        {
            // For the same event the suspend or resume state goes before completion, but an
            // earlier event that completes the step beats a later one that suspends it.
            if (TryEnter(nextPhase, next, index) || TryEnter(Phases.Complete, CompleteParams, index))
                return true;
        }
        return false;

        bool TryEnter(Phases candidatePhase, TutorStepState candidate, int index)
        {
            // While the present state still plays, only a candidate with PreCheck may cut it
            // short.
            if (
                (isPlaying && !candidate.PreCheck)
                || !candidate.CheckConditions(TutorEventManager.GetEvent(index), isFirstPass: index < 0)
            )
                return false;
            TutorEventManager.UseEvent(index);
            SetPhase(candidatePhase, candidate);
            return true;
        }
    }

    private void SetPhase(Phases newPhase, TutorStepState? state)
    {
        (phase, stateLocalTime) = (newPhase, 0);
        // Moving from Init to AfterInit has null on both sides, so only the phase and its clock
        // change.
        if (state == currentState)
            return;

        // The old state is finished before the new one is set up, so its clean-up cannot undo what
        // the new one does.
        currentState?.Finish();
        currentState = state;
        if (state is null)
            return;
        state.Init();
        Tutor.SetPaused(state.PauseGame);
    }
}
