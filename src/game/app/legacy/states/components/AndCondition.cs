namespace Hexhold.App;

/// <summary>Holds when both conditions do.</summary>
public sealed class AndCondition(SceneCondition leftCondition, SceneCondition rightCondition) : SceneCondition
{
    public override bool Test() => leftCondition.Test() && rightCondition.Test();
}
