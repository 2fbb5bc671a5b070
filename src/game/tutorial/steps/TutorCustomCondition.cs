namespace Hexhold.Tutoring;

/// <summary>A further condition for a step to start. It is asked on the step's template, so it must need no callback.</summary>
public abstract class TutorCustomCondition : Component
{
    public abstract bool IsTrue();
}
