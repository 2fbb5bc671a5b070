/*
 * Drives one current state at a time. Each fixed step either follows a triggered transition or
 * updates the state, not both, so a newly entered state gets its first update on a later step.
 * Null means the machine is idle.
 */
namespace Hexhold.App;

/// <summary>A machine assembled from state, transition and condition components; it runs on the fixed step.</summary>
public class SceneFSM : Component
{
    public SceneState? beginState;
    public bool initializeOnLoad;

    public SceneState? currentState { get; private set; }

    public void Init() => SetState(beginState);

    public void Close() => SetState(null);

    public void SetState(SceneState? target)
    {
        // The old state leaves before the new one enters, and currentState still names the old one
        // during both calls.
        currentState?.OnExit();
        target?.OnEnter();
        currentState = target;
    }

    protected override void OnStart()
    {
        if (initializeOnLoad)
            Init();
    }

    protected override void FixedUpdate()
    {
        if (currentState is null)
            return;
        if (currentState.TryGetTrigerredState(out var next))
            SetState(next);
        else
            currentState.OnUpdate(Time.FixedDelta);
    }
}
