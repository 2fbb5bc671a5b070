using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>Flies an animator along a trajectory on the scene's clock, with one state on the way and one on arrival.</summary>
public sealed class AAMover : AABase
{
    /// <summary>Cells a second, for moves that give no speed.</summary>
    public float Speed = 5;
    public MoveParams Trajectory = new();

    private string? _targetAnimName;

    public bool isMoving { get; set; }

    public static bool MoveLinearTo(
        out AAMover mover,
        SceneObject sceneObject,
        Vector3 position,
        float speed,
        string? moveAnimName,
        string? targetAnimName,
        AtlasAnimator? animator
    )
    {
        mover = Linear(sceneObject);
        return mover.MoveTo(position, speed, moveAnimName, targetAnimName, animator);
    }

    public static bool MoveLinearFromTo(
        out AAMover mover,
        SceneObject sceneObject,
        Vector3 fromPosition,
        Vector3 toPosition,
        float speed,
        string? moveAnimName,
        string? targetAnimName,
        AtlasAnimator? animator
    )
    {
        mover = Linear(sceneObject);
        return mover.MoveFromTo(fromPosition, toPosition, speed, moveAnimName, targetAnimName, animator);
    }

    public bool CheckOrGetAnimator(AtlasAnimator? animator)
    {
        if ((animator ?? Get<AtlasAnimator>()) is { } found)
        {
            Animator = found;
            return true;
        }
        Halt();
        LogError("AtlasAnimator not found on " + Name);
        return false;
    }

    public bool MoveTo(
        Vector3 position,
        float speed,
        string? moveAnimName,
        string? targetAnimName,
        AtlasAnimator? animator
    ) =>
        CheckOrGetAnimator(animator)
        && MoveFromTo(Animator.logicalPosition, position, speed, moveAnimName, targetAnimName, Animator);

    public bool MoveFromTo(
        Vector3 fromPosition,
        Vector3 toPosition,
        float speed,
        string? moveAnimName,
        string? targetAnimName,
        AtlasAnimator? animator,
        bool treatSpeedAsTime = false
    )
    {
        if (!CheckOrGetAnimator(animator))
            return false;
        if (!Animator.canDrivePosition)
        {
            LogError("Can't drive animator's position.");
            return false;
        }
        Animator.LookAt(toPosition.XY);
        if (speed == UninitializedFloat)
            speed = Speed;
        if (treatSpeedAsTime)
            Trajectory.InitializeWithMoveDuration(fromPosition, toPosition, AATime.intGameTime, AATime.ToInt(speed));
        else
            Trajectory.InitializeWithMoveSpeed(fromPosition, toPosition, AATime.intGameTime, speed);
        _targetAnimName = targetAnimName;
        if (!string.IsNullOrEmpty(moveAnimName) && Animator.playingState?.Name != moveAnimName)
            Animator.Play(moveAnimName);

        if (Trajectory.isEndReached)
        {
            Animator.logicalPosition = toPosition;
            Arrive();
            return true;
        }
        isMoving = true;
        Enabled = true;
        Update();
        return true;
    }

    internal void Halt() => Enabled = isMoving = false;

    protected override void OnEnable() => Enabled = isMoving;

    protected override void OnDisable() => isMoving = false;

    protected override void Update()
    {
        if (AASettings.globalPause)
            return;
        Animator.logicalPosition = Trajectory.GetPosition(AATime.intGameTime);
        if (Trajectory.isEndReached)
            Arrive();
    }

    private static AAMover Linear(SceneObject sceneObject)
    {
        var mover = sceneObject.GetOrAdd<AAMover>();
        mover.Trajectory.Trajectory = TrajectoryTypes.LINEAR;
        return mover;
    }

    private void Arrive()
    {
        Halt();
        if (!string.IsNullOrEmpty(_targetAnimName))
            Animator.Play(_targetAnimName);
    }
}
