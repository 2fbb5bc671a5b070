namespace Hexhold.Shopping;

/// <summary>Decides whether a task or a category may appear.</summary>
public abstract class ConditionObject
{
    public string name = "";

    /// <param name="asker">The task or category that has this condition.</param>
    public abstract bool IsTrue(WeightedObject asker);

    public override string ToString() => $"Condition(type={GetType().Name}, asset={name})";
}
