namespace Hexhold.Tutoring;

/// <summary>What a step can do to the course of the tutorial itself.</summary>
public sealed class TutorStepActions : Component
{
    public List<TutorStep?> stepList = [];

    /// <summary>For a step that is only there to bring a restarted game back to its place.</summary>
    public void StopStepIfNotFirst()
    {
        if (Tutor.instance?.activatedStepsCount > 1)
            Tutor.StopActiveStep();
    }

    public void MarkStepListAsCompleted() => stepList.ForEach(step => Tutor.instance?.MarkStepAsCompleted(step));

    public void MarkStepListAsNotCompleted() => stepList.ForEach(step => Tutor.instance?.MarkStepAsNotCompleted(step));
}
