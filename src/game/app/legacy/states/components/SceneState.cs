/*
 * Joins a state's behaviour to its ways out. The order of the transitions is their priority: the
 * first triggered one supplies the target, and later ones are not tested.
 */
namespace Hexhold.App;

/// <summary>A state of a <see cref="SceneFSM"/>.</summary>
public abstract class SceneState : Component, IState
{
    public List<SceneTransition> transitions = [];

    public abstract void OnEnter();
    public abstract void OnUpdate(float deltaTime);
    public abstract void OnExit();

    public bool TryGetTrigerredState(out SceneState? state)
    {
        state = transitions.Find(static transition => transition.isTrigerred)?.targetState;
        return state != null;
    }
}
