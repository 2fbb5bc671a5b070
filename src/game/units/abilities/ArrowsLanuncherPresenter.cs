/*
 * Runs one use of the arrows ability as a chain of callbacks. Create takes a launcher from the
 * pool, fills its fields and calls Init, which aims the animator and shoots the first volley. Each
 * landing calls Attack on whatever stands in the damage area and then shoots the next, so flights
 * do not overlap. When the count runs out, the launcher goes back to its pool and the area
 * callback runs.
 */
namespace Hexhold.Units;

/// <summary>The unseen archers of the arrows ability: each volley hits everything in an area as it lands.</summary>
public sealed class ArrowsLanuncherPresenter : CombatUnitPresenter<ArrowsLauncherModel>
{
    internal TargetFilterBase targetFilter = null!;
    internal EllipseArea damageArea = null!;
    internal AtlasAnimator atlasAnimator = null!;
    internal AudioClip[] projectileSounds = [];
    private PlayerController _controller = null!;
    private ArrowsLauncherModel _model = null!;
    private SceneObjectPool arrowsPresenterPool = null!;
    private TargetIndentifier<ICombatUnitPresenter> targetIdentifier = null!;
    private Action? abilityAreaDestroyCallback;
    private int _volleysLeft;

    public override PlayerController controller => _controller;
    public override ArrowsLauncherModel concreteModel => _model;

    public static ArrowsLanuncherPresenter Create(
        SceneObjectPool pool,
        PlayerController controller,
        ArrowsLauncherModel model,
        Vector3 position,
        Vector3 targetPosition,
        Action? abilityAreaDestroyCallback
    )
    {
        var launcher = pool.Pop<ArrowsLanuncherPresenter>(position);
        launcher.arrowsPresenterPool = pool;
        launcher._controller = controller;
        launcher._model = model;
        launcher.abilityAreaDestroyCallback = abilityAreaDestroyCallback;
        // Init comes last because it reads the model and may already use the pool: with a
        // shotsCount of 0 the launcher is returned before Create ends.
        launcher.Init(targetPosition);
        return launcher;
    }

    /// <summary>Lands one volley.</summary>
    public void Attack()
    {
        foreach (var target in targetIdentifier.targets)
        {
            // Each target takes the full damage; it is not shared out.
            target.model?.TakeHit(_model, _model.damage, isMeleeHit: false);
            SoundManager.PlayRandomSound(SoundTypes.DamageSFX, projectileSounds);
        }
    }

    // Its token stays out of the registry, so that no search finds it.
    protected override void OnCreate()
    {
        token = new CombatUnitToken(this);
        atlasAnimator.Initialize();
        targetIdentifier = new TargetIndentifier<ICombatUnitPresenter>(damageArea.Radius);
    }

    private void Init(Vector3 targetPosition)
    {
        ResetToken(_model, radius: 0);
        targetIdentifier.BindPositionTo(damageArea.Object).SetTargetFilter(targetFilter, token);
        atlasAnimator.logicalPosition = Position;
        atlasAnimator.SetAttackTarget(targetPosition);
        // The next volley starts as the last one lands, so a flight as long as the cooldown spaces
        // the hits one cooldown apart.
        atlasAnimator.SetProjectileFlyTime((float)_model.attackCoolDown.TotalSeconds);
        damageArea.Object.Position = targetPosition;
        _volleysLeft = _model.shotsCount;
        ShootNextVolley();
    }

    private void ShootNextVolley()
    {
        // The count is tested before it drops: a shotsCount of 3 passes at 3, 2 and 1, and the
        // fourth call, at 0, ends the ability.
        if (_volleysLeft-- > 0)
        {
            atlasAnimator.OnProjectileAttackAsObservable().Subscribe(OnVolleyEnded);
            return;
        }
        arrowsPresenterPool.ReturnBack(this);
        abilityAreaDestroyCallback?.Invoke();
    }

    // A volley only falls short when the battle is torn down in its flight.
    private void OnVolleyEnded(ProjectileOnCompleteActionInfo flight)
    {
        if (!flight.isReachedTarget)
            return;
        Attack();
        ShootNextVolley();
    }
}
