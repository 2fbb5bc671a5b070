namespace Hexhold.App;

/// <summary>Holds when either condition does.</summary>
public sealed class OrCondition(SceneCondition leftCondition, SceneCondition rightCondition) : SceneCondition
{
    public override bool Test() => leftCondition.Test() || rightCondition.Test();
}
