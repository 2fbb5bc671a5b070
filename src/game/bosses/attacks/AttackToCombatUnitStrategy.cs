namespace Hexhold.Bosses;

/// <summary>Base of a character's attacks. Each kind overrides the forms of attack that it knows.</summary>
public class AttackToCombatUnitStrategy
    : Component,
        IAttackStrategy<ICombatUnitPresenter>,
        IDependencyReceiver<ICombatUnitPresenter>,
        IDependencyReceiver<CompositeDisposable>
{
    /// <summary>Whom the attack's area hurts; everyone when there is none.</summary>
    public TargetFilter? targetFilter;
    public ICombatUnitPresenter attacker = null!;

    /// <summary>The speed of the attack's animation.</summary>
    public float timeScale = 1;

    protected CompositeDisposable _compositeDisposable = null!;

    public virtual void SetTimeScale(float scale) => timeScale = scale;

    public virtual void Inject(ICombatUnitPresenter unit) => attacker = unit;

    public void Inject(CompositeDisposable subscriptions) => _compositeDisposable = subscriptions;

    public virtual void Attack(ICombatUnitPresenter target, int damage) => throw WrongKind();

    public virtual void Attack(ICombatUnitPresenter target, int damage, bool isCrit) => throw WrongKind();

    public virtual void Attack(DamageInfoObject info) => Attack(info.target, info.damage);

    public virtual void Setup() { }

    /// <summary>Has an area strike everyone that the filter's masks let through, each for the full damage.</summary>
    protected void Arm(AoeImpactor impactor, int damage, float delay, Action<AoeImpactor.AttackInfo>? onHit = null) =>
        impactor.Init(
            attacker,
            targetFilter.GetTargetCombatUnitFlags(),
            targetFilter.GetTargetPlayerFlags(attacker.controller.player),
            damage,
            splitDamage: false,
            delay,
            targetFilter: null,
            onHit
        );

    /// <summary>Asks a building to go over to the attacker's side; any other target is left alone.</summary>
    protected void TryCapture(ICombatUnitPresenter? target) =>
        (target as BuildingPresenterProxy)?.TryCaptureBy(attacker.controller);

    /// <summary>Gives a spawned area its reach, and draws it that large.</summary>
    protected static void Resize(AoeImpactor area, float radius)
    {
        area._targetIdentifier.Radius = radius;
        area.GetOrAdd<CustomTransformScaler>().SetScale(new(radius, radius, 1));
    }

    private NotSupportedException WrongKind() => new($"This attack is not implemented by {GetType().Name}.");
}
