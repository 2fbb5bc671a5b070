namespace Hexhold.App;

/// <summary>A transition that is taken when a condition holds.</summary>
public sealed class CustomTransition(SceneState target, SceneCondition condition) : SceneTransition
{
    public override SceneState targetState => target;
    public override bool isTrigerred => condition.Test();
}
