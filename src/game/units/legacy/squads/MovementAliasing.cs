namespace Hexhold.Units;

/// <summary>Rounds a unit's turns by limiting how far its heading may swing in one frame.</summary>
public sealed class MovementAliasing : Component
{
    private const float SharpestTurn = 25;

    private NavMeshAgent2D _agent = null!;
    private Vector2 _previousVelocity;

    /// <summary>The wanted velocity, or the old one turned as far toward it as a frame allows.</summary>
    public static Vector2 Limit(Vector2 previous, Vector2 wanted)
    {
        if (previous == Vector2.Zero || wanted == Vector2.Zero)
            return wanted;

        var turn = Maths.SignedAngle(previous, wanted);
        return MathF.Abs(turn) < SharpestTurn ? wanted : previous.Rotated(MathF.CopySign(SharpestTurn, turn));
    }

    protected override void OnCreate() => _agent = Object.Require<NavMeshAgent2D>();

    protected override void OnEnable() => _previousVelocity = Vector2.Zero;

    protected override void Update() => _agent.velocity = _previousVelocity = Limit(_previousVelocity, _agent.velocity);
}
