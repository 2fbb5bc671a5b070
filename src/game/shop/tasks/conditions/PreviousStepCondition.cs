namespace Hexhold.Shopping;

/// <summary>
/// Makes a ladder of the sorted pool: a category opens when the one before it has nothing left to do. What the player
/// has built unasked never starts there, and so holds nothing up.
/// </summary>
public sealed class PreviousStepCondition : ConditionObject
{
    // A step that was begun before a restart is open whatever has happened to the earlier ones since.
    public override bool IsTrue(WeightedObject asker) =>
        asker is CategoryObject step
        && (step.previous is null or { IsCleared: true } || step.tasks.Exists(static task => !task.isWaiting));
}
