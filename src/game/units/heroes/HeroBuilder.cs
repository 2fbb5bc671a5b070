/*
 * Wires up one hero from its stats, its class's attack and the battle's shared services. Init
 * files the attack strategy on a blackboard under attackKey, sets the search radius and walking
 * speed, and then offers the dependencies to this component's side and to the behaviour tree.
 * Setup, InitBehaviors and the bridge's Initialize come after the injections, so that what they
 * start finds its dependencies in place.
 */
namespace Hexhold.Units;

/// <summary>Hands a hero's components and behaviour tree what they need, then starts them.</summary>
public sealed class HeroBuilder : Component
{
    internal string attackKey = "";
    internal CharacterRotator _rotator = null!;
    internal CharacterMoveAgent _moveAgent = null!;
    internal NavMeshAgent2D _navMesh = null!;
    internal CombatUnitIdentifier _targetIndentifier = null!;
    private BehaviorTreeBridge _behaviorTreeBridge = null!;

    public void Init(
        HeroAttack heroAttack,
        HeroModel heroModel,
        HeroPresenter heroPresenter,
        BehaviorTreeBridge behaviorTreeBridge,
        BattleState battleState,
        DamageManager damageManager,
        IBattleEventListener battleEventListener,
        CompositeDisposable subscriptions
    )
    {
        var stats = heroModel.ttx;
        var strategy = heroAttack._attackStrategy;
        var adapter = new HeroModelInjectAdapter(heroModel);
        var attacks = new BlackBoard<AttackToCombatUnitStrategy>();
        attacks.Set(attackKey, strategy);

        // InjectInAll reads this field, so it has to be set before the first of those calls.
        _behaviorTreeBridge = behaviorTreeBridge;
        _targetIndentifier.instance.BindPositionTo(heroPresenter.token).SetTargetFilter(heroAttack.targetFilter);
        // Only the warrior searches by sword radius; the other hero types use the bow radius.
        _targetIndentifier.Radius =
            stats.heroType == HeroType.Warrior ? stats.swordAttackRadius : stats.bowAttackRadius;
        _moveAgent.SetSpeed(stats.moveSpeed);

        this.Inject(_navMesh);
        this.Inject(battleEventListener);
        InjectInAll(battleState);
        InjectInAll(damageManager);
        InjectInAll(heroAttack._atlasAnimator);
        InjectInAll(heroModel);
        InjectInAll(heroPresenter);
        InjectInAll(_rotator);
        InjectInAll(subscriptions);
        InjectInAll(_moveAgent);
        // The explicit type argument passes the wrapper on as the interface; left to inference, T
        // would be the concrete class. The same holds for the interface injections below.
        InjectInAll<ITargetsQueue<ICombatUnitPresenter>>(
            new CombatUnitIdentifierTargetsQueueWrapper(_targetIndentifier)
        );
        InjectInAll<ICombatUnitPresenter>(heroPresenter);
        InjectInAll<IBlackBoard<AttackToCombatUnitStrategy>>(attacks);
        InjectInAll<IDamageable>(adapter);
        InjectInAll<IDelayable>(adapter);
        InjectionUtils.Inject(strategy, _targetIndentifier);
        strategy.Setup();

        this.InitBehaviors();
        behaviorTreeBridge.Initialize();
        Get<DamageUIController>()?.Init(heroPresenter, BattleManager.instance!.poolRepository, subscriptions);
    }

    public void InjectInAll<T>(T value)
    {
        this.Inject(value);
        _behaviorTreeBridge.Inject(value);
    }

    /// <summary>The hero's numbers as tree nodes ask for them.</summary>
    public sealed class HeroModelInjectAdapter(HeroModel model) : IDamageable, IDelayable
    {
        public int damage => model.ttx.attackDamage;
        /// <summary>
        /// Read from the model at each request, so a changed cooldown counts at once. The clamp
        /// keeps FromSeconds from overflowing: -1 becomes zero, and an infinite cooldown becomes
        /// one day.
        /// </summary>
        public TimeSpan delay => TimeSpan.FromSeconds(Math.Clamp(model.attackCooldown, 0, TimeSpan.SecondsPerDay));
    }
}
