namespace Hexhold.Shopping;

/// <summary>Always holds: a rating task asks by itself whether the fights are unlocked.</summary>
public sealed class RatingFightsCondition : ConditionObject
{
    public override bool IsTrue(WeightedObject asker) => true;
}
