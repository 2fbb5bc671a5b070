/*
 * Owns a machine that exists only between Init and Dispose. Init builds it from the begin state's
 * inner state, fixed steps advance it, and Dispose closes it; without a machine, stepping and
 * disposing do nothing.
 */
namespace Hexhold.App;

/// <summary>Runs a machine of state components on the fixed step.</summary>
public class PredciatedStateMachineComponent : Component, IDisposable
{
    internal StateComponent beginState = null!;

    public PredicatedStateMachine? stateMachine { get; private set; }

    public void Init() => stateMachine = new PredicatedStateMachine(beginState.predicatedState);

    public void Dispose()
    {
        stateMachine?.ForceClose();
        stateMachine = null;
    }

    protected override void FixedUpdate() => stateMachine?.UpdateFSM(Time.FixedDelta);

    protected override void OnDestroy() => Dispose();
}
