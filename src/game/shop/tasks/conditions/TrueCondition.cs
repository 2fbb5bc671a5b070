/*
 * Satisfies the demand of CheckConfig for a condition while restricting nothing.
 */
namespace Hexhold.Shopping;

/// <summary>Always holds.</summary>
public sealed class TrueCondition : ConditionObject
{
    public override bool IsTrue(WeightedObject asker) => true;
}
