/*
 * Runs each attack as a routine: turn and animate, wait, then pass a position to the position
 * strategy with the damage scaled by attackSplash. The position is taken when the attack starts,
 * so a unit that walks away is not followed. A critical hit changes only the healing afterwards,
 * not the damage.
 */
namespace Hexhold.Units;

/// <summary>The warrior hero's swing: it lands a moment later where the target stood, and heals on a critical hit.</summary>
public sealed class HeroAttackDelayStrategy
    : AttackToCombatUnitStrategy,
        IDependencyReceiver<HeroModel>,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<HeroPresenter>
{
    internal bool _runAnimation = true;
    internal string _animationName = "ATTACK";
    internal float _delay = 0.5f;
    internal AttackToPositionStrategy _attackToPositionStrategy = null!;
    private HeroModel _heroModel = null!;
    private AtlasAnimator _atlasAnimator = null!;
    private HeroPresenter _heroPresenter = null!;

    public void Inject(HeroModel heroModel) => _heroModel = heroModel;

    public void Inject(AtlasAnimator atlasAnimator) => _atlasAnimator = atlasAnimator;

    public void Inject(HeroPresenter heroPresenter) => _heroPresenter = heroPresenter;

    public override void Attack(ICombatUnitPresenter target, int damage, bool isCrit) =>
        StartRoutine(Swing(target.logicalPosition.XY, damage, isCrit));

    private IEnumerator Swing(Vector2 position, int damage, bool isCrit)
    {
        if (_runAnimation && _animationName.Length > 0)
        {
            _atlasAnimator.LookAt(position);
            _atlasAnimator.PlayOnce(_animationName);
        }
        yield return Wait.Seconds(_delay);

        var stats = _heroModel.ttx;
        // The cast drops the fraction: a damage of 15 at an attackSplash of 0.5 strikes for 7.
        _attackToPositionStrategy.Attack(position, (int)(stats.attackSplash * damage));
        // The hero may have died during the wait, and a dead one must not heal. Leech gets the
        // unscaled damage: 50 at a leech of 0.2 gives 10.
        if (!isCrit || _heroModel.GetHealth() < 1)
            yield break;
        _heroModel.Leech(stats.leech * damage);
        _heroPresenter.ShowHealingFX();
    }
}
