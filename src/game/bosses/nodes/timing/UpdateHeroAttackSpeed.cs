namespace Hexhold.Bosses;

/// <summary>Paces the hero's animation by its attack rate. It never ends, so it runs beside the attack in a parallel.</summary>
public sealed class UpdateHeroAttackSpeed
    : BehaviorNode,
        IDependencyReceiver<HeroPresenter>,
        IDependencyReceiver<AtlasAnimator>
{
    private HeroPresenter _hero = null!;
    private AtlasAnimator _animator = null!;

    public void Inject(HeroPresenter hero) => _hero = hero;

    public void Inject(AtlasAnimator animator) => _animator = animator;

    protected override NodeStatus UpdateAction()
    {
        if (_hero.concreteModel is { } model)
            _animator.timeScale = 1 / model.attackCooldown;
        return NodeStatus.Running;
    }
}
