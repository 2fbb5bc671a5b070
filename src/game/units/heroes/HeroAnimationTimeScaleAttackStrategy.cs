namespace Hexhold.Units;

/// <summary>Gives a hero's real attack its speed and its chance of a critical hit.</summary>
public class HeroAnimationTimeScaleAttackStrategy
    : AttackToCombatUnitStrategy,
        IDependencyReceiver<HeroModel>,
        IDependencyReceiver<AtlasAnimator>
{
    internal AttackToCombatUnitStrategy _decoratedAttack = null!;
    protected HeroModel _heroModel = null!;
    protected AtlasAnimator _atlasAnimator = null!;

    /// <summary>Not while dropping in, fading out or frozen stiff.</summary>
    protected bool CanAttack => attacker.token.enabled && _heroModel.canAttack;

    public void Inject(HeroModel heroModel) => _heroModel = heroModel;

    public void Inject(AtlasAnimator atlasAnimator) => _atlasAnimator = atlasAnimator;

    public override void Attack(ICombatUnitPresenter target, int damage)
    {
        if (!CanAttack)
            return;
        _decoratedAttack.SetTimeScale(1 / _heroModel.attackCooldown);
        _decoratedAttack.Attack(target, damage, RollCritChance());
    }

    protected bool RollCritChance() => _heroModel.ttx.crit > Rng.Range(0, 100);
}
