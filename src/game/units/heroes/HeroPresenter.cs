/*
 * Binds a hero's model, scene object, attack object and registration with the battle into one
 * unit. Create makes both objects and fills the fields, and only then calls Init, which reads them
 * to set up the token, drop the hero in, hand the parts to the builder and register the hero.
 * Leaving takes two steps: Dispose stops the behaviour tree and unregisters the hero, while
 * Despawn announces the departure and gives both objects back to their factories. Subscriptions
 * for the hero's time in battle share _compositeDisposable.
 */
namespace Hexhold.Units;

/// <summary>The summoned hero: drops in, fights by itself and leaves when killed or when its time is up.</summary>
public class HeroPresenter : CombatUnitPresenter<HeroModel>, IDisposable, IDespawnable
{
    private const float RuneFadeSeconds = 2.5f;

    internal BossUIController _bossUiController = null!;
    internal HeroBuilder _heroBuilder = null!;
    internal BehaviorTreeBridge _behaviorTreeBridge = null!;
    internal CircleCollider2D _bodyRadius = null!;
    internal CombatUnitIdentifier _targetIdentifier = null!;
    internal SpriteRenderer _progressBarSprite = null!;
    internal Sprite _progressHero = null!;
    internal Sprite _progressEnemy = null!;
    internal ParticleSystem _healFX = null!;

    /// <summary>The rune under the human's hero, then the one under an enemy's.</summary>
    internal HeroRune[] _areaRunes = [];
    internal Action? _onChararcterCreateEvent;
    internal Action? _onChararcterKilledEvent;

    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly Signal _onDespawn = new();
    private PlayerController _controller = null!;
    private HeroModel _concreteModel = null!;
    private HeroAttack _heroAttack = null!;
    private BattleState _battleState = null!;
    private ISceneObjectFactory<HeroPresenter> _heroFactory = null!;
    private ISceneObjectFactory<HeroAttack> _heroAttackFactory = null!;
    private HeroType _heroType;

    public override PlayerController controller => _controller;
    public override HeroModel concreteModel => _concreteModel;
    public Observable<Nothing> onDespawn => _onDespawn;
    public BehaviorTreeBridge behaviorTreeBridge => _behaviorTreeBridge;
    /// <summary>
    /// Taken from the attack object, so it can be read only once Create has assigned _heroAttack.
    /// </summary>
    public AtlasAnimator atlasAnimator => _heroAttack._atlasAnimator;

    public static HeroPresenter Create(
        HeroModel heroModel,
        PlayerController controller,
        DamageManager damageManager,
        IBattleEventListener battleEventListener,
        BattleState battleState,
        Vector2 position,
        ISceneObjectFactory<HeroPresenter> heroFactory,
        ISceneObjectFactory<HeroAttack> heroAttackFactory,
        HeroType heroType
    )
    {
        var hero = heroFactory.MakeObject(position, null);
        // The attack is made after the hero because it is given the hero's object, and before the
        // target filter is set because that filter comes from it.
        hero._heroAttack = heroAttackFactory.MakeObject(position, hero.Object);
        hero._targetIdentifier.instance.BindPositionTo(hero.token).SetTargetFilter(hero._heroAttack.targetFilter);
        hero._controller = controller;
        hero._concreteModel = heroModel;
        hero._battleState = battleState;
        hero._heroFactory = heroFactory;
        hero._heroAttackFactory = heroAttackFactory;
        hero._heroType = heroType;
        hero.Init(damageManager, battleEventListener);
        return hero;
    }

    public void ShowHealingFX() => _healFX.Play();

    /// <summary>Takes the hero out of the fight; its figure stays until <see cref="Despawn"/>.</summary>
    public virtual void Dispose()
    {
        // Clear drops the subscriptions but leaves the container usable; OnDestroy disposes of it
        // for good.
        _compositeDisposable.Clear();
        _concreteModel.Dispose();
        _behaviorTreeBridge.Interrupt();
        _onChararcterKilledEvent?.Invoke();
        _battleState.UnRegisterHero(this);
    }

    public virtual void Despawn()
    {
        // Sent before the objects are destroyed, so that listeners run while the hero can still be
        // read.
        _onDespawn.OnNext();
        _concreteModel.OnDespawn();
        _concreteModel.Dispose();
        _heroAttackFactory.DestroyObject(_heroAttack);
        _heroFactory.DestroyObject(this);
    }

    /// <summary>
    /// The token has to exist this early because Create binds the target identifier to it, and Init
    /// then resets it for the model and its body radius.
    /// </summary>
    protected override void OnCreate() => token = BattleManager.units.Register(this);

    protected override void OnDestroy()
    {
        _compositeDisposable.Dispose();
        _onDespawn.Dispose();
    }

    private void Init(DamageManager damageManager, IBattleEventListener battleEventListener)
    {
        var stats = _concreteModel.ttx;
        ResetToken(_concreteModel, stats.bodyRadius);
        token.SetFogOfWarRadius(stats.fowSightRadius, stats.fowRevealRadius);

        // The hero cannot be found or hit until it has landed.
        token.enabled = false;
        _bossUiController.Init(_concreteModel, _compositeDisposable);
        _bodyRadius.Radius = stats.bodyRadius;
        DropIn(stats);

        _heroBuilder.Init(
            _heroAttack,
            _concreteModel,
            this,
            _behaviorTreeBridge,
            _battleState,
            damageManager,
            battleEventListener,
            _compositeDisposable
        );
        // Registered after the builder has run, so that the battle state receives a hero whose
        // parts are connected; Dispose undoes this.
        _battleState.RegisterHero(this);
        _onChararcterCreateEvent?.Invoke();
        _concreteModel.OnSpawn();
        ShowSide(isHumans: _controller.player == Player.Player1);
    }

    private void DropIn(HeroTTX stats)
    {
        var animator = atlasAnimator;
        animator.SetSide(_controller.player);
        // The character animator may be absent, in which case Setup is skipped.
        animator.characterAnimator?.Setup(stats);
        animator.Initialize();
        animator.logicalPosition = Position;
        animator.PlayDeployFX(true, jumpType: JumpFXTrajectoryTypes.FallFromAltitudeToGround);
    }

    /// <summary>
    /// Shows the rune of one side and hides the other: for the human _areaRunes[0] is active and
    /// fades in, otherwise _areaRunes[1]. The array must therefore hold at least two runes.
    /// </summary>
    private void ShowSide(bool isHumans)
    {
        _progressBarSprite.Sprite = isHumans ? _progressHero : _progressEnemy;
        _areaRunes[0].Object.SetActive(isHumans);
        _areaRunes[1].Object.SetActive(!isHumans);

        var rune = _areaRunes[isHumans ? 0 : 1];
        // Both layers start at alpha 0 so that the tweens below have something to fade from: they
        // climb to 0.8 over 2.5 seconds.
        rune.TopRuneSpriteRenderer.Color = HeroSettings.RuneColorWithAlpha(_heroType, 0);
        rune.BottomRuneSpriteRenderer.Color = HeroSettings.RuneGlowColorWithAlpha(_heroType, 0);
        rune.TopRuneSpriteRenderer.TweenAlpha(HeroSettings.RuneAlpha, RuneFadeSeconds);
        rune.BottomRuneSpriteRenderer.TweenAlpha(HeroSettings.RuneAlpha, RuneFadeSeconds);
    }
}
