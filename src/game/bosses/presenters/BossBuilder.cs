/*
 * Init is the single entry point, and its order matters: rage settings are read, services are
 * injected into the components, the subclass adds its own wiring in InitHook, and only then are
 * the behaviours initialised. The tree gets its services next and is initialised after them,
 * followed by the indicators.
 */
namespace Hexhold.Bosses;

/// <summary>Wires a boss: every component gets its services before any of them starts, and the tree starts last.</summary>
public abstract class BossBuilder : Component
{
    public const string RAGE_REDUCE_TIME_KEY = "RAGE_REDUCE_TIME";
    public const string RAGE_REDUCE_AMOUNT_KEY = "RAGE_REDUCE_AMOUNT";
    public const string RAGE_THRESHOLD_KEY = "RAGE_THRESHOLD";
    public const string RAGE_GAIN_MODIFIER_KEY = "RAGE_GAIN_MODIFIER";

    /// <summary>The object of the battle scene that holds the indicators of bosses and dens.</summary>
    public const string CanvasName = "BossUICanvas";

    public BossRage bossRage = null!;
    public CharacterRotator bossRotator = null!;
    public Template<BossCooldownUIController> cooldownUITemplate = null!;
    public CooldownsBlackboard cooldownsBlackboard = null!;

    public InterruptionObserver interruptionObserver { get; } = new();

    public void Init(BossServices boss)
    {
        interruptionObserver.Init();
        SetUpRage(boss.Parameters);
        InjectComponents(boss);
        // Runs after the shared injection and before InitBehaviors, so a subclass can rely on the
        // services and still supply what behaviours need when they initialise.
        InitHook(boss);
        this.InitBehaviors();
        boss.Tree.Inject(boss.BattleState)
            .Inject(boss.Presenter)
            .Inject(boss.Model)
            .Inject(boss.DamageManager)
            .Inject(boss.Animator)
            .Inject(bossRage)
            .Inject(bossRotator)
            .Inject(interruptionObserver)
            .Inject<IBlackBoard<Cooldown>>(cooldownsBlackboard)
            .Inject(boss.Parameters)
            .Initialize();
        ShowIndicators(boss.Presenter);
    }

    /// <summary>Tidies up after the boss's death.</summary>
    public abstract void Dispose();

    /// <summary>The wiring that only this kind of boss needs.</summary>
    protected abstract void InitHook(BossServices boss);

    private void SetUpRage(ParametersBlackboard parameters)
    {
        bossRage.rageReduceSeconds = Read(RAGE_REDUCE_TIME_KEY);
        bossRage.rageReduceAmount = Read(RAGE_REDUCE_AMOUNT_KEY);
        bossRage.rageThreshold = Read(RAGE_THRESHOLD_KEY);
        bossRage.rageGainModifier = Read(RAGE_GAIN_MODIFIER_KEY);

        // A missing key doesn't stop the setup: it is logged and the setting becomes 0.
        float Read(string key)
        {
            if (!parameters.TryGet(key, out var value))
                Log.Error($"Key {key} wasn't found. Setting 0");
            return value;
        }
    }

    private void InjectComponents(BossServices boss)
    {
        this.Inject(boss.Model);
        this.Inject(boss.Presenter.compositeDisposable);
        this.Inject(boss.Controller);
        this.Inject(boss.BattleState);
        this.Inject(boss.DamageManager);
        this.Inject(boss.Animator);
        this.Inject(boss.Tree);
        this.Inject(boss.Presenter);
        this.Inject(bossRage);
        this.Inject(bossRotator);
        this.Inject(cooldownsBlackboard);
        this.Inject(boss.Parameters);
        // The presenter is injected a second time under its interface, for components that ask for
        // ICombatUnitPresenter instead of BossPresenter.
        this.Inject<ICombatUnitPresenter>(boss.Presenter);
    }

    private void ShowIndicators(BossPresenter boss)
    {
        var panel = BossCooldownUIController.Create(
            cooldownUITemplate,
            cooldownsBlackboard,
            bossRage,
            Scenes.Find(CanvasName)
        );
        // Ties the cooldown panel to the boss's subscriptions, so clearing them also destroys the
        // panel, which lives on the scene's canvas and not on the boss.
        boss.compositeDisposable.Add(Disposable.Create(() => panel.Object.Destroy()));

        var numbers = new PooledSceneObjectFactory<AddedValueView>(
            BattleManager.instance.poolRepository.damageUIViewPool
        );
        // The damage numbers are optional: a boss without this controller simply shows none.
        Get<DamageUIController>()?.Init(boss, numbers, boss.compositeDisposable);
    }
}
