namespace Hexhold.Bosses;

/// <summary>A node that takes one number from its decorator.</summary>
public abstract class ParameterizedBehaviorNode : BehaviorNode, IParameterized<float>
{
    public abstract void SetParameterValue(float value);
}
