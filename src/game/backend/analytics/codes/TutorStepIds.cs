namespace Hexhold.Backend;

/// <summary>Reserved tutorial steps; every other number is a step's own id.</summary>
public enum TutorStepIds
{
    IgnoreStep = -1,
    NotAssigned = 0,
    TutorialCompleted = 1,
}
