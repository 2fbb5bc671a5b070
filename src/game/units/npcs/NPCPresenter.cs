/*
 * Runs a pooled creature through one life after another. Create makes a model, takes a figure from
 * the pool and calls Init, which binds the model, token, animation and squad display and then lets
 * NPCBuilder start the tree. Dispose ends the fight, and Despawn gives the figure back to the
 * pool. OnCreate and OnDestroy handle what outlasts a single life, such as the token, the squad
 * display and the despawn signal.
 */
namespace Hexhold.Units;

/// <summary>A creature that is not sent between buildings but acts on its own behaviour tree.</summary>
public abstract class NPCPresenter : CombatUnitPresenter<SquadModel>, IDisposable, IDespawnable
{
    internal NPCBuilder _builder = null!;
    internal AtlasAnimator _atlasAnimator = null!;
    internal Template<SquadUIController> _squadUITemplate = null!;
    internal SceneObject _pivotUI = null!;
    internal BehaviorTreeBridge _behaviorTreeBridge = null!;
    internal Action? _onCharacterCreateEvent;
    internal Action? _onCharacterKilledEvent;

    private readonly Signal _onDespawn = new();
    private SquadModel _model = null!;
    private PlayerController _controller = null!;
    private SceneObjectPool _pool = null!;
    private SquadUIController _squadUIController = null!;

    public override PlayerController controller => _controller;
    public override SquadModel concreteModel => _model;
    public override float logicalAltitude => _atlasAnimator.logicalAltitude;
    public CompositeDisposable compositeDisposable { get; } = [];
    public Observable<Nothing> onDespawn => _onDespawn;

    public static NPCPresenter Create(
        WarriorType warriorType,
        int warriorsCount,
        PlayerController controller,
        Vector2 position,
        SceneObjectPool pool,
        BattleState battleState,
        DamageManager damageManager,
        VariableDictionary spawnPointVariables
    )
    {
        var model = CombatUnitModelFactory.MakeNPCSquadModel(controller.playerModel, warriorType, warriorsCount);
        var npc = pool.Pop<NPCPresenter>(position.ToVector3());
        npc.Init(model, controller, pool, battleState, damageManager, spawnPointVariables);
        return npc;
    }

    /// <summary>Takes the creature out of the fight; its figure stays until <see cref="Despawn"/>.</summary>
    public virtual void Dispose()
    {
        // Clear, not Dispose: it ends this life's subscriptions but leaves the container usable
        // for the next one.
        compositeDisposable.Clear();
        _model.Dispose();
        _behaviorTreeBridge.Interrupt();
        _squadUIController.Object.SetActive(false);
        _onCharacterKilledEvent?.Invoke();
    }

    public virtual void Despawn()
    {
        // Listeners are told before the creature goes back to the pool.
        _onDespawn.OnNext();
        // Hidden here as well, so that Despawn does not depend on Dispose having run.
        _squadUIController.Object.SetActive(false);
        _pool.ReturnBack(this);
    }

    protected override void OnCreate()
    {
        // Registered once for each figure; every Init then resets the token with the new model.
        token = BattleManager.units.Register(this);
        _squadUIController = SquadUIController.CreateHidden(_squadUITemplate);
    }

    protected override void OnDestroy()
    {
        compositeDisposable.Dispose();
        _onDespawn.Dispose();
        // The display is an object of its own and may already be gone when this one is destroyed.
        _squadUIController.OrNull()?.Object.Destroy();
    }

    private void Init(
        SquadModel model,
        PlayerController controller,
        SceneObjectPool pool,
        BattleState battleState,
        DamageManager damageManager,
        VariableDictionary spawnPointVariables
    )
    {
        _model = model;
        _controller = controller;
        _pool = pool;
        // concreteModel and controller read the fields set above, so those come first.
        ResetToken(model, model.bodyRadius);

        // A figure from the pool may have been initialized in an earlier life.
        if (!_atlasAnimator.isInitialized)
            _atlasAnimator.Initialize();
        _atlasAnimator.SetSide(controller.player);
        _atlasAnimator.logicalPosition = Position;
        _atlasAnimator.PlayIdle();
        _atlasAnimator.PlayScaleFX(ScaleFXTypes.Produced);

        _squadUIController.Object.SetActive(true);
        _squadUIController.Init(
            _pivotUI,
            model.warriorsCount,
            model.lastWarriorArmor,
            model.armorPerWarrior,
            controller.playerColor,
            compositeDisposable
        );
        // Comes after the figure and the display are ready, because this starts the behaviour
        // tree.
        _builder.Init(
            model,
            this,
            _behaviorTreeBridge,
            battleState,
            damageManager,
            _atlasAnimator,
            controller,
            compositeDisposable,
            spawnPointVariables
        );
        _onCharacterCreateEvent?.Invoke();
    }
}
