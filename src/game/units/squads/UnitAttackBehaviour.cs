namespace Hexhold.Units;

/// <summary>How a squad's figure strikes. The base plays the attack so that it fills the cooldown.</summary>
public abstract class UnitAttackBehaviour : Component
{
    internal AtlasAnimator atlasAnimator = null!;
    protected SquadPresenter presenter = null!;
    protected SquadModel model = null!;
    protected DamageManager damageManager = null!;

    public void Init(SquadPresenter presenter, SquadModel model, DamageManager damageManager)
    {
        this.presenter = presenter;
        this.model = model;
        this.damageManager = damageManager;
    }

    public virtual void Attack(ICombatUnitPresenter target, float attackCooldown)
    {
        atlasAnimator.PlayAttackOnce();
        atlasAnimator.timeScale = 1 / attackCooldown;
    }
}
