namespace Hexhold.Workbench;

/// <summary>Sends a dragon to wherever the field is pressed.</summary>
internal sealed class TestInputController : Component
{
    public required ReactiveInput reactiveInput;
    public required DragonMoveAgent moveAgent;

    protected override void OnStart() =>
        reactiveInput.onDownWorldPosition.Subscribe(point => moveAgent.destination = point.XY).AddTo(this);
}
