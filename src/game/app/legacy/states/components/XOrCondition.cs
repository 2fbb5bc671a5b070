namespace Hexhold.App;

/// <summary>Holds when exactly one of two conditions does.</summary>
public sealed class XOrCondition(SceneCondition leftCondition, SceneCondition rightCondition) : SceneCondition
{
    public override bool Test() => leftCondition.Test() ^ rightCondition.Test();
}
