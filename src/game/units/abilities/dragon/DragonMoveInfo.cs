/*
 * Groups the tuning values that the dragon's presenter and states read while it flies;
 * patrolPosition is set anew for each flight by DragonPresenter.Create.
 */
namespace Hexhold.Units;

/// <summary>How a dragon flies and hunts.</summary>
public sealed class DragonMoveInfo
{
    public Vector2 patrolPosition;
    public float patrolRadius = 4;
    public float patrolUpdateTimeSec = 5;
    public float pursuedTargetSearchInterval = 0.1f;
    public float frontAreaOffset = 3;
    public float frontAreaRadius = 0.5f;
    public float frontAreaSearchInterval = 0.1f;
    public float attackTimeSec = 1;
    public float minDistanceToAttack = 4;
    public float maxDistanceToAttack = 5;
    /// <summary>
    /// The minimum speed goes with the maximum angular speed: both apply when the destination lies
    /// dead ahead.
    /// </summary>
    public float minSpeed = 0.025f;
    public float maxSpeed = 0.05f;
    public float minAngularSpeed = 0.5f;
    public float maxAngularSpeed = 1;
    public float minScreamGenerateTimeSec = 3;
    public float maxScreamGenerateTimeSec = 10;
}
