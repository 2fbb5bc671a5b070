namespace Hexhold.App;

/// <summary>A test that a <see cref="CustomTransition"/> waits for.</summary>
public abstract class SceneCondition : Component
{
    public abstract bool Test();
}
