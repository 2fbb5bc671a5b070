namespace Hexhold.App;

/// <summary>A way out of a <see cref="SceneState"/>.</summary>
public abstract class SceneTransition : Component
{
    public abstract SceneState targetState { get; }
    public abstract bool isTrigerred { get; }
}
