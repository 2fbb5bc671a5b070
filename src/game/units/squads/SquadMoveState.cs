/*
 * Drives a marching squad frame by frame, choosing between fighting, arriving, walking and
 * standing. SquadMoveAgent finds the way; this state sets its speed, plays the animations and
 * watches for enemies. It leaves for Rotation when an enemy can be targeted, and the squad is
 * destroyed when it captures its destination.
 */
namespace Hexhold.Units;

/// <summary>A squad on the march, looking out for enemies and for its destination's door.</summary>
public sealed class SquadMoveState(SquadPresenter squad) : SquadState(squad)
{
    public const float TARGET_SEARCH_INTERVAL = 0.2f;

    private float _nextSearchTime;
    private bool _isMoveAnimationStarted;

    private SquadMoveAgent Agent => _squad.moveAgent;

    /// <summary>Small squads are quicker; the bonus dwindles with every warrior.</summary>
    public float GetSpeedWithPenalty(int warriors) =>
        Model.moveSpeed * (30f / (10 * warriors + 15) + Model.moveReduce) / Model.moveReduce;

    /// <summary>
    /// A squad without an origin building matches any building.
    /// </summary>
    public bool IsOriginBuildingsSameOrDoesntExist(BuildingPresenterProxy building) =>
        _squad.originBuildingProxy is null || _squad.originBuildingProxy == building;

    public override void OnEnter()
    {
        _nextSearchTime = Time.Now;
        _isMoveAnimationStarted = false;
        UpdateEvery(TimeSpan.Zero);
    }

    public override void OnUpdate(float deltaTime)
    {
        // An enemy within reach comes before arrival, so a squad fights at the door before it
        // tries to enter.
        if (HasSpottedEnemy())
            _squad.Send(SquadStateSymbol.Rotation);
        else if (!Agent.IsHunting && Agent.destinationBuilding is { } building && IsArrivedToBuilding(building))
            Arrive(building);
        else if (Agent.IsBusy())
            Move();
        else
            Stand();
    }

    /// <summary>
    /// Only the speed is dropped. The agent keeps its tasks, so the march goes on when this state
    /// is entered again.
    /// </summary>
    public override void OnExit() => Agent.speed = 0;

    private bool HasSpottedEnemy()
    {
        if (Time.Now < _nextSearchTime)
            return false;
        // Added to the due time rather than to the present, to keep the rhythm. Entered at 10.0
        // with the first frame at 10.5, it searches in consecutive frames until the due time has
        // passed the clock.
        _nextSearchTime += TARGET_SEARCH_INTERVAL;
        if (_squad.TrySelectTarget() && _squad.IsEnemy(_squad.currentLiveTarget.token?.presenter))
            return true;
        if (_squad.FindStraggler() is { } straggler)
            Agent.Hunt(straggler);
        return false;
    }

    private void Move()
    {
        if (!_isMoveAnimationStarted)
        {
            _isMoveAnimationStarted = true;
            View.StartMove(Agent.currentMoveTaskDestination);
        }

        // Every frame, so that a freeze takes hold and wears off in mid-march.
        Agent.speed = GetSpeedWithPenalty(Model.warriorsCount.Value);
        View.Move(Agent.velocity);
    }

    private void Stand()
    {
        // Stop is played once, not in each frame of standing.
        if (!_isMoveAnimationStarted)
            return;
        _isMoveAnimationStarted = false;
        Agent.speed = 0;
        View.Stop();
    }

    private bool IsArrivedToBuilding(BuildingPresenterProxy building)
    {
        // The agent has ended its walk, so this counts as arrival even if the squad does not touch
        // the collider.
        if (!Agent.IsBusy())
            return true;

        var token = _squad.token;
        if (!building.arrivalColliderBounds.Contains(token.position.ToVector3()))
            return false;

        // Tests the squad's edge nearest the centre rather than its middle: at (4, 0) with radius
        // 0.5 and the centre at (0, 0), the point is (3.5, 0).
        var inward = (building.arrivalColliderBounds.Center.XY - token.position).Normalized;
        return building.arrivalCollider.OverlapPoint(token.position + inward * token.radius);
    }

    private void Arrive(BuildingPresenterProxy building)
    {
        if (!building.TryCaptureBy(_squad))
        {
            // Walk on until the defenders are within reach, and back to the door if the crowd has pushed it away.
            if (!Agent.IsBusy())
                Agent.InitMoveToTarget(building.clickableUnit);
            Move();
            return;
        }
        View.Arrive();
        _squad.DestroySquad();
    }
}
