/*
 * Shows one squad through its atlas animator, setting the figure's place, facing and playback
 * speed, and hands blows to the attack behaviour. Create takes a figure from a unit pool and binds
 * it to a squad; Dispose returns it to that same pool. The squad's token is the source of position
 * and the figure only follows it: StartMove notes a starting point, and Move measures steps from
 * there.
 */
namespace Hexhold.Units;

/// <summary>The pooled figure that draws a squad and launches its blows; the squad's states direct it.</summary>
public class UnitPresenter : Component, IDisposable
{
    /// <summary>
    /// Compared with a squared length, so 0.01 stands for a step of 0.1.
    /// </summary>
    public const float SQR_POSITION_EPSILON = 0.01f;
    public const float MAX_ANIMATION_TIMESCALE = 2;
    public const string DEATH_ANIMATION = "DEAD";

    internal UnitSoundsController? _soundController;
    internal AtlasAnimator _atlasAnimator = null!;
    internal AtlasAnimatorFallingAgent? _fallingAgent;
    internal UnitAttackBehaviour _unitAttackBehaviour = null!;
    internal TargetFilter? _targetFilter;
    private SceneObjectPool _pool = null!;
    private CombatUnitToken _squadToken = null!;
    private Vector2 _lastPosition;
    private Vector2 _lastDeltaPosition;
    /// <summary>
    /// Armor at the last look; a fall below it is what FlinchIfHurt shows.
    /// </summary>
    private int _lastArmor;

    public SquadModel squadModel { get; private set; } = null!;
    public SquadPresenter squadPresenter { get; private set; } = null!;
    public CharacterRotator rotator { get; private set; } = null!;
    public TargetFilter? targetFilter => _targetFilter;
    public float logicalAltitude => _atlasAnimator.logicalAltitude;

    public Vector2 footing => _atlasAnimator.logicalPosition.XY;

    public static UnitPresenter Create(
        SquadPresenter squadPresenter,
        SquadModel squadModel,
        SceneObjectPool unitPool,
        Vector3 position
    )
    {
        var view = unitPool.Pop<UnitPresenter>(position);
        view._pool = unitPool;
        view._squadToken = squadPresenter.token;
        view.squadModel = squadModel;
        // Taken from the new model, or a reused figure would flinch at the difference from its
        // former squad.
        view._lastArmor = squadModel.armorPoints.Value;
        view.squadPresenter = squadPresenter;
        view._unitAttackBehaviour.Init(squadPresenter, squadModel, squadPresenter.damageManager);
        view._atlasAnimator.SetSide(squadPresenter.controller.player);
        // Needs _squadToken, as it places the figure at the token's position.
        view.Idle();
        return view;
    }

    public void Idle(bool preserveAltitude = false)
    {
        Place(preserveAltitude ? logicalAltitude : 0);
        // Marching and attacking change the playback speed, so it is set back here.
        SetSpeed(1);
        _atlasAnimator.PlayIdle();
    }

    public void Stop() => Idle();

    public void StartMove(Vector2 destination)
    {
        _lastPosition = _squadToken.position;
        // With no earlier step, the first facing in Move comes from its own step alone.
        _lastDeltaPosition = Vector2.Zero;
        _atlasAnimator.lookDirection = destination - _lastPosition;
        Place(0);
        SetSpeed(1);
        _atlasAnimator.PlayMove();
    }

    public void Move(Vector2 velocity)
    {
        // Measured from the last accepted position, not from the last call, so slow steps add up:
        // of steps of 0.04 in a line, the third makes 0.12 and passes the threshold of 0.1.
        var delta = _squadToken.position - _lastPosition;
        if (delta.LengthSquared() > SQR_POSITION_EPSILON)
        {
            // Two steps together keep a jostled figure from flickering between facings.
            _atlasAnimator.lookDirection = delta + _lastDeltaPosition;
            _lastPosition = _squadToken.position;
            _lastDeltaPosition = delta;
            // The legs keep pace with the squad up to a limit: velocity 1.5 plays at 1.5, velocity
            // 3 at 2.
            SetSpeed(Math.Min(MAX_ANIMATION_TIMESCALE, velocity.Length()));
        }
        // Done even for steps too small to turn the figure, so that it does not lag behind the
        // token.
        Place(0);
    }

    public void Arrive()
    {
        Stop();
        _soundController?.PlayArriveInBuilding();
    }

    public void Attack(ICombatUnitPresenter target, float attackCooldown) =>
        _unitAttackBehaviour.Attack(target, attackCooldown);

    /// <summary>
    /// Hits between two calls show as one sum. Armor going from 10 to 7 shows 3; a rise to 9 shows
    /// nothing, but the next loss counts from 9.
    /// </summary>
    public void FlinchIfHurt()
    {
        var armor = squadModel.armorPoints.Value;
        if (armor < _lastArmor)
            _atlasAnimator.DamageHealth(_lastArmor - armor, showFX: true);
        _lastArmor = armor;
    }

    /// <summary>Plays the fall; returns the seconds that it takes.</summary>
    public float Kill()
    {
        rotator.StopRotation();
        // An attack or march may have left another speed, and the squad's removal is timed by the
        // duration returned here.
        SetSpeed(1);
        _atlasAnimator.Play(DEATH_ANIMATION);
        return _atlasAnimator.GetAnimationDuration(DEATH_ANIMATION);
    }

    public void SetSpeed(float speed) => _atlasAnimator.timeScale = speed;

    public void ApplyFx(MaterialFXTypes effect, bool on) => _atlasAnimator.HoldFx(effect, on);

    public Observable<Nothing>? Fall() => _fallingAgent?.Fall(_atlasAnimator);

    public void PlayGetOutOfBuilding() => _soundController?.PlayGetOutOfBuilding();

    public virtual void Dispose()
    {
        _atlasAnimator.Stop();
        _pool.ReturnBack(this);
    }

    protected override void OnCreate()
    {
        rotator = Object.Require<CharacterRotator>();
        rotator.Inject(_atlasAnimator);
        _atlasAnimator.Initialize();
    }

    private void Place(float altitude) => _atlasAnimator.logicalPosition = _squadToken.position.ToVector3(altitude);
}
