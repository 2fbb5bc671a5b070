/*
 * Stands between marching and attacking: OnEnter takes over the squad's current target and starts
 * the turn, and OnUpdate waits for its end, then sends Attack or Move. A target that dies on the
 * way sends the squad marching again.
 */
namespace Hexhold.Units;

/// <summary>A squad that turns to face the enemy it has spotted.</summary>
public sealed class SquadRotateState(SquadPresenter squad) : SquadState(squad)
{
    private LiveToken _liveTarget;
    private bool _needToLookAtDestination = true;
    private bool _isIdleAnimationStarted;

    /// <summary>Readies the state for the pooled squad's next life.</summary>
    public void Reset() => _needToLookAtDestination = true;

    public override void OnEnter()
    {
        UpdateEvery(TimeSpan.Zero);
        _isIdleAnimationStarted = false;
        // Only the first entry in a life snaps the figure towards its march goal; later turns
        // start from the facing it has.
        if (_needToLookAtDestination)
        {
            _needToLookAtDestination = false;
            View.rotator.LookAt(_squad.moveAgent.currentMoveTaskDestination);
        }

        _liveTarget = _squad.currentLiveTarget;
        if (_liveTarget.IsDead())
        {
            _squad.Send(SquadStateSymbol.Move);
            return;
        }
        View.rotator.SetAngularSpeed(Model.rotateSpeed);
        View.rotator.RotateTo(_liveTarget.token.position);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (_liveTarget.IsDead())
        {
            View.rotator.StopRotation();
            _squad.Send(SquadStateSymbol.Move);
        }
        else if (!View.rotator.isRotating)
        {
            // The side is checked after the turn, so a target that is no longer an enemy is left
            // alone.
            _squad.Send(_squad.IsEnemy(_liveTarget.token.presenter) ? SquadStateSymbol.Attack : SquadStateSymbol.Move);
        }
        else if (!_isIdleAnimationStarted)
        {
            // Started once per entry, so the animation is not begun anew on each update.
            _isIdleAnimationStarted = true;
            View.Idle();
        }
    }

    public override void OnExit() => View.Stop();
}
