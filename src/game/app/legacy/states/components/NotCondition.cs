namespace Hexhold.App;

/// <summary>Holds when another condition does not.</summary>
public sealed class NotCondition(SceneCondition sourceCondition) : SceneCondition
{
    public override bool Test() => !sourceCondition.Test();
}
