/*
 * Strikes the squad's current target once on entry, then checks every half second whether the
 * cooldown has run out and sends the squad back to marching. A target that is dead or no longer
 * hostile sends it back at once.
 */
namespace Hexhold.Units;

/// <summary>A squad that strikes once and waits out its cooldown.</summary>
public sealed class SquadAttackState(SquadPresenter squad) : SquadState(squad)
{
    private static readonly TimeSpan UpdatePeriod = TimeSpan.FromSeconds(0.5);

    private float _stateEnterTime;

    public override void OnEnter()
    {
        _stateEnterTime = Time.Now;
        UpdateEvery(UpdatePeriod);
        var target = _squad.currentLiveTarget;
        if (target.IsDead() || !_squad.IsEnemy(target.token.presenter))
        {
            _squad.Send(SquadStateSymbol.Move);
            return;
        }
        // A squad that cannot attack still waits out the cooldown here.
        if (!Model.canAttack)
            return;

        View.Attack(target.token.presenter, Model.attackCoolDown);
        if (target.token.player_READONLY == Player.Player1)
            _squad.token.isRevealedForHuman = true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // A cooldown of zero ends the state here, so the division below is not reached with it.
        if (Time.Now >= _stateEnterTime + Model.attackCoolDown)
            _squad.Send(SquadStateSymbol.Move);
        else
            View.SetSpeed(1 / Model.attackCoolDown);
    }

    public override void OnExit() => _squad.token.isRevealedForHuman = false;
}
