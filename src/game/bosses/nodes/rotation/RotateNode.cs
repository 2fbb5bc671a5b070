namespace Hexhold.Bosses;

/// <summary>Base of the nodes that start a turn and run until it is over.</summary>
public abstract class RotateNode(string? rotatorKey = null) : BehaviorNode, IDependencyReceiver<CharacterRotator>
{
    private CharacterRotator? _rotator;
    private bool _hasTurned;

    /// <summary>The injected rotator, or else the one in the tree's variables.</summary>
    protected CharacterRotator Rotator =>
        rotatorKey == null ? _rotator! : variables.GetIfNull(rotatorKey, ref _rotator);

    public void Inject(CharacterRotator rotator) => _rotator = rotator;

    /// <summary>The point to face, or null when there is none.</summary>
    protected abstract Vector2? Aim();

    protected sealed override void StartAction()
    {
        var point = Aim();
        _hasTurned = point != null;
        if (point != null)
            Rotator.RotateTo(point.Value);
    }

    protected override NodeStatus UpdateAction() =>
        _hasTurned && Rotator.isRotating ? NodeStatus.Running : FinishedIf(_hasTurned);
}
