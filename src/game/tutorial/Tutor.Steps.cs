/*
 * Keeps the tutorial's steps moving from template to running copy to recorded completion. In each
 * frame the engine ticks the cooling steps, lets an immediate step displace the active one, and
 * then ticks the active step and activates successors for as long as the way is free.
 * UpdateStepLists rebuilds the lists from the stored progress after every change, and choosing
 * relies on them being current. At most one step is active, while completed steps that still run
 * are kept in coolingSteps.
 */
namespace Hexhold.Tutoring;

// Choosing, loading, ticking and recording steps.
public sealed partial class Tutor
{
    /// <summary>The steps' templates. Of two that could start, the earlier does.</summary>
    public List<TutorStep> AllSteps = [];

    private readonly List<TutorStep> notStartedSteps = [];
    private readonly List<TutorStep> potentialSteps = [];
    private readonly List<TutorStep> completedSteps = [];

    /// <summary>Marked as completed while they ran, and ticked until they stop.</summary>
    private readonly List<TutorStep> coolingSteps = [];
    private TutorProgressStorage progress = null!;

    public static TutorStep? activeStep { get; private set; }

    public static TutorStep? lastCompletedStep { get; private set; }

    public int activatedStepsCount { get; private set; }

    public static void StopActiveStep()
    {
        // This only asks the step to stop; TickActiveStep unloads it and frees the slot
        // afterwards.
        if (isTutorActive)
            activeStep?.Stop();
    }

    public bool IsStepCompleted(TutorStep? step) => progress.IsStepCompleted(step);

    public bool IsTutorialNotStarted() => progress.IsTutorialNotStarted();

    public void SaveProgress() => progress.SaveToFile();

    public void MarkActiveStepAsCompleted() => MarkStepAsCompleted(activeStep);

    public void MarkStepAsCompleted(TutorStep? step)
    {
        if (step is null || IsStepCompleted(step))
            return;
        // The progress is recorded first because the lists are rebuilt from it. Listeners are told
        // last, when the lists and lastCompletedStep already agree.
        progress.MarkStepAsCompleted(step);
        UpdateStepLists();
        lastCompletedStep = step;
        AfterStepCompleted?.Invoke();
    }

    public void MarkStepAsNotCompleted(TutorStep? step)
    {
        if (!IsStepCompleted(step))
            return;
        progress.MarkStepAsNotCompleted(step);
        UpdateStepLists();
    }

    private void InitProgress()
    {
        progress ??= new TutorProgressStorage();
        UpdateStepLists();
    }

    private void ClearStepLists()
    {
        notStartedSteps.Clear();
        potentialSteps.Clear();
        completedSteps.Clear();
    }

    private void UpdateStepLists()
    {
        ClearStepLists();
        // Once the tutorial is completed the lists stay empty, so no further step can be chosen.
        if (IsTutorialCompleted())
            return;

        // OfType skips null entries of AllSteps, and the order of the templates is kept, which
        // gives earlier steps precedence.
        foreach (var step in AllSteps.OfType<TutorStep>())
        {
            if (IsStepCompleted(step))
                completedSteps.Add(step);
            else if (step != activeStep)
                notStartedSteps.Add(step);
        }
        potentialSteps.AddRange(notStartedSteps.Where(step => step.IsPotentialStep()));
        // Steps may remain unstarted here: if none of them is potential and none is active, the
        // tutorial still ends. An active step holds this off, as its outcome may change the lists.
        if (potentialSteps.Count == 0 && activeStep is null)
            MarkTutorialAsCompleted();
    }

    private TutorStep? ChooseNewStep(bool immediateOnly)
    {
        foreach (var step in potentialSteps)
        {
            if (step.CanActivateStep(immediateOnly))
                return step;
        }
        return null;
    }

    private bool LoadAndActivateStep(TutorStep? step)
    {
        if (step is null)
            return Error("Can't LoadStep: null.");
        if (activeStep is not null)
            return Error($"Can't LoadStep {step}: Previous step not unloaded: {activeStep}");

        BeforeStepLoading?.Invoke();
        // The given step is a template. An inactive copy is made and initialised first, and only a
        // copy that succeeds becomes activeStep.
        if (step.Origin?.InstantiateInactive(Object) is not { } loaded)
            return Error($"Can't LoadStep {step}: Instantiate failed.");

        loaded.Object.LocalPosition = Vector3.Zero;
        if (!loaded.InstanceInit(null, dontDestroyOnLoad: false, reinitialize: false))
            return Error($"Can't LoadStep {step}: TutorStep InstanceInit failed.");

        activeStep = loaded;
        activatedStepsCount++;
        return true;
    }

    private void Activate(TutorStep step, string kind)
    {
        // LateUpdate catches this exception and disables the tutorial.
        if (!LoadAndActivateStep(step))
            throw new InvalidOperationException($"Can't activate {kind} step {step}");
        UpdateStepLists();
    }

    private void TryActivateImmediateStep()
    {
        if (ChooseNewStep(immediateOnly: true) is not { } step)
            return;
        // The choice comes first, so the active step is interrupted only if there is a
        // replacement. It must be unloaded before the activation, which refuses to run beside
        // another active step.
        UnloadActiveStep(forceDisableMask: false);
        Activate(step, "immediate");
    }

    /// <summary>True when the way is free for another step.</summary>
    private bool TickActiveStep()
    {
        if (activeStep is { } step)
        {
            step.Tick();
            // A stopped step is unloaded at once. One that is completed but still running goes on
            // ticking among the cooling steps from the next frame, so its successor need not wait
            // for it.
            if (step.isStopped || IsStepCompleted(step))
            {
                if (step.isStopped)
                    UnloadStep(step, forceDisableMask: false);
                else
                    coolingSteps.Add(step);
                // The slot is cleared before the lists are rebuilt, because UpdateStepLists ends
                // the tutorial only when no step is active.
                activeStep = null;
                UpdateStepLists();
            }
        }

        // A completed tutorial stays enabled until the last cooling step has stopped. Returning
        // false after disabling ends the loop in LateUpdate.
        if (!IsTutorialCompleted() || coolingSteps.Count > 0)
            return activeStep is null;
        DisableTutor();
        return false;
    }

    private void TickCoolingSteps()
    {
        for (var i = 0; i < coolingSteps.Count; i++)
        {
            var step = coolingSteps[i];
            step.Tick();
            if (!step.isStopped)
                continue;
            UnloadStep(step, forceDisableMask: false);
            // Removal shifts the rest down: with A, B and C, removing B at index 1 puts C there,
            // so the index steps back to avoid skipping it.
            coolingSteps.RemoveAt(i--);
        }
    }

    private void UnloadActiveStep(bool forceDisableMask)
    {
        UnloadStep(activeStep, forceDisableMask);
        activeStep = null;
    }

    private void UnloadStep(TutorStep? step, bool forceDisableMask)
    {
        // The mask is handled before the null check, so it can be switched off even when no step
        // is active.
        if (forceDisableMask)
            screenMaskController.TransitMaskState(ScreenMaskStates.Off, 0, 0, filterRaycastsOnly: false);
        if (step is null)
            return;
        step.Stop();
        step.Object.SetActive(false);
        step.Object.Destroy();
        TutorScreenMaskRenderer.SetDirty();
    }
}
