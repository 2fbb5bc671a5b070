/*
 * Create takes a boss from the factory and hands it to Init, which resets the state of the unit
 * and its animator before the builder wires the components and starts the tree. Dispose ends one
 * life of the boss, and Despawn gives the object back to the factory. OnCreate must have run
 * before Init, as it supplies the token and collider.
 */
namespace Hexhold.Bosses;

/// <summary>A boss on the field: one large character that fights by a behaviour tree.</summary>
public sealed class BossPresenter : CombatUnitPresenter<BossModel>, IDisposable, IDespawnable
{
    public AtlasAnimator atlasAnimator = null!;
    public BehaviorTreeBridge behaviorTreeBridge = null!;
    public BossUIController bossUIController = null!;
    internal BossType _bossType;
    internal BossBuilder _builder = null!;

    private PlayerController _controller = null!;
    private BossModel? _concreteModel;
    private ISceneObjectFactory<BossPresenter> _bossFactory = null!;

    /// <summary>Every subscription of the boss's components; they all end when it falls.</summary>
    public CompositeDisposable compositeDisposable { get; } = [];
    public CircleCollider2D sizeCollider { get; private set; } = null!;
    public BossType bossType => _bossType;
    public override PlayerController controller => _controller;
    public override float logicalAltitude => atlasAnimator.logicalAltitude;
    public override BossModel? concreteModel => _concreteModel;

    public static BossPresenter Create(
        BossModel model,
        PlayerController controller,
        Vector2 position,
        ISceneObjectFactory<BossPresenter> factory,
        BattleState battleState,
        DamageManager damageManager,
        ParametersBlackboard parametersBlackboard
    )
    {
        var boss = factory.MakeObject(position, null);
        boss.Init(model, controller, battleState, damageManager, factory, parametersBlackboard);
        return boss;
    }

    public void Init(
        BossModel bossModel,
        PlayerController controller,
        BattleState battleState,
        DamageManager damageManager,
        ISceneObjectFactory<BossPresenter> bossFactory,
        ParametersBlackboard parametersBlackboard
    )
    {
        _controller = controller;
        _concreteModel = bossModel;
        _bossFactory = bossFactory;
        ResetToken(bossModel, sizeCollider.Radius);
        // The animator is initialised only once, while the steps below run on every Init, so the
        // same object can be set up again with another model and side.
        if (!atlasAnimator.isInitialized)
            atlasAnimator.Initialize();
        atlasAnimator.SetSide(controller.player);
        atlasAnimator.logicalPosition = Position;
        atlasAnimator.LookAt(Vector2.Zero);
        atlasAnimator.PlayIdle();
        bossUIController.Init(bossModel, compositeDisposable);
        // Comes last because it starts the behaviour tree, whose nodes may use the model,
        // controller and animator at once.
        _builder.Init(
            new(
                bossModel,
                controller,
                battleState,
                damageManager,
                atlasAnimator,
                behaviorTreeBridge,
                this,
                parametersBlackboard
            )
        );
    }

    public void Dispose()
    {
        // Clear ends the subscriptions but leaves the container usable for another Init; after
        // Dispose it would immediately dispose whatever was added.
        compositeDisposable.Clear();
        _concreteModel?.Dispose();
        behaviorTreeBridge.Interrupt();
        _builder.Dispose();
        // Cleared so that concreteModel reads null after death and OnDestroy doesn't dispose the
        // same model again.
        _concreteModel = null;
    }

    public void Despawn() => _bossFactory.DestroyObject(this);

    protected override void OnCreate()
    {
        token = BattleManager.units.Register(this);
        sizeCollider = Require<CircleCollider2D>();
    }

    protected override void OnDestroy()
    {
        // The object itself is going away, so the container is closed for good here. The model is
        // still set only if Dispose hasn't run since the last Init.
        compositeDisposable.Dispose();
        _concreteModel?.Dispose();
    }
}
