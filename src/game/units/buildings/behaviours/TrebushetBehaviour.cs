/*
 * Holds on to one enemy building and checks it both on a short timer and before each shot. When
 * CheckTarget finds the target no longer valid, FindNewTarget picks the nearest valid one,
 * restarts the reload and turns the machine towards it. Validity depends on what the owner may
 * know under fog of war. The angle is kept in _lastAngle and mirrored to the animator, so that
 * turns start from where the last one ended.
 */
namespace Hexhold.Units;

/// <summary>A trebuchet: keeps pounding the nearest enemy building until nothing is left to hit there.</summary>
public sealed class TrebushetBehaviour : DefenceBuildingBehaviour
{
    public const float CHECK_TARGET_INTERVAL = 0.2f;
    public const float ROTATION_DEGREES_PER_SECOND = 250;
    private const float ReloadShareForTurning = 0.8f;

    internal TrebushetTarget _trebushetTarget = null!;
    internal TrebushetLine _line = null!;
    internal Action? _onAttackPerformed;
    private BuildingPresenterProxy? _target;
    private Vector3 _myPosition;
    private Tween<float>? _angleTweener;
    private float _lastAngle;
    private float _rotationSpeed;
    private IncrementalTimer _checkTargetTimer = new(CHECK_TARGET_INTERVAL);

    public float angle
    {
        get => _lastAngle;
        set => atlasAnimator.angle = _lastAngle = value;
    }

    /// <summary>
    /// True also when this very call has just found a new target, a case in which CheckTarget
    /// returns false.
    /// </summary>
    public override bool HasAnyTarget()
    {
        CheckTarget();
        return _target is not null;
    }

    protected override void Init()
    {
        base.Init();
        _myPosition = Position;
        // A repeated Init keeps the tween and the present angle.
        if (_angleTweener is not null)
            return;

        // Fast enough for a full circle within 80% of the cooldown, but never below 250 degrees
        // per second: a cooldown of 1 gives 360 / 0.8 = 450, while a cooldown of 3 gives 150 and
        // so 250.
        _rotationSpeed = Math.Max(
            ROTATION_DEGREES_PER_SECOND,
            360 / (buildingModel.attackCooldown * ReloadShareForTurning)
        );
        // One tween serves all turns; TurnTo gives it new values and restarts it.
        _angleTweener = Tween.To(() => angle, value => angle = value, 0f, 1);
        _angleTweener.SetEase(Ease.Linear).Keep().BindTo(this).Pause();
        angle = Rng.Range(0f, 360f);
    }

    protected override void OnOwnerChanged()
    {
        base.OnOwnerChanged();
        _target = null;
        _checkTargetTimer.Reset();
    }

    protected override void UpdateState(UpdateToken update)
    {
        base.UpdateState(update);
        if (_checkTargetTimer.IsTriggered(update.deltaTime))
            CheckTarget();
    }

    protected override void Attack()
    {
        // A target found by this check is not shot at yet, because its reload has just been
        // restarted.
        if (!CheckTarget() || _target is null)
            return;
        ShootProjectile(_target);
        _onAttackPerformed?.Invoke();
        // ShootProjectile makes the animator look at the target directly, so its angle is taken
        // back for the next turn.
        _lastAngle = atlasAnimator.angle;
    }

    /// <summary>Whether the target still stands; if not, another is sought.</summary>
    private bool CheckTarget()
    {
        // Any check restarts the interval, so the next timed one comes 0.2 seconds after the
        // latest.
        _checkTargetTimer.Reset();
        if (IsValidTarget(_target))
        {
            // The line shows the share of the reload that has passed: 1 second of a cooldown of 4
            // gives 0.25.
            _line.SetLineProgress(_target, attackCooldownTimer.seconds / buildingModel.attackCooldown);
            return true;
        }

        _trebushetTarget.HideTarget();
        _line.SetLineProgress(null, 0);
        FindNewTarget();
        return false;
    }

    private void FindNewTarget()
    {
        _target = null;
        var least = float.PositiveInfinity;
        foreach (var candidate in targetIndentifier.targets)
        {
            var distance = Vector2.DistanceSquared(candidate.token.position, buildingPresenter.token.position);
            // The distance is compared first, so only nearer candidates are validated; at equal
            // distance the earlier one stays.
            if (distance < least && candidate is BuildingPresenterProxy building && IsValidTarget(building))
                (_target, least) = (building, distance);
        }
        if (_target is null)
            return;

        atlasAnimator.PlayIdle();
        RestartReload();
        TurnTo(_target.token.position);
        _line.SetTarget(_target, buildingPresenter.controller);
        _trebushetTarget.ShowTarget(_target, buildingPresenter.controller);
    }

    private bool IsValidTarget(BuildingPresenterProxy? target)
    {
        // Death is ignored here because IsWorthAShot decides what is left to hit.
        if (target is null || !buildingPresenter.IsEnemy(target, checkIsDead: false))
            return false;

        // Under fog the crew knows only what the player saw last.
        var token = target.token;
        if (BattleManager.instance!.IsPlayerInFogOfWar(buildingPresenter.controller.player))
        {
            if (token.visibilityForHuman == FogOfWarGrid.Visibility.Hidden)
                return false;
            // A dimmed building with a clone is judged by its last seen state, even if it has
            // changed since. Without a clone the live values below apply.
            if (
                token is
                { visibilityForHuman: FogOfWarGrid.Visibility.Dimmed, fowBuildingClone: { hasClone: true } seen }
            )
                return IsWorthAShot(seen.lastBuildType, seen.lastBuildingHealth, seen.lastWarriorsAmount);
        }
        return IsWorthAShot(target.buildingType, target.concreteModel.GetHealth(), target.warriorsAmount.Value);
    }

    /// <summary>
    /// A landmark with no health and no warriors is dropped; any other type stays a target even at
    /// zero.
    /// </summary>
    private static bool IsWorthAShot(BuildType type, int health, int warriors) =>
        health > 0 || warriors > 0 || !type.IsLandmark();

    private void TurnTo(Vector2 position)
    {
        var turn = Maths.DeltaAngle(_lastAngle, CharacterRotator.GetDirectionAngle(position - _myPosition.XY));
        if (Maths.Approximately(turn, 0))
            return;
        // The end is start plus turn and is not wrapped here; a turn of 125 degrees at 250 per
        // second takes half a second.
        _angleTweener!.ChangeValues(_lastAngle, _lastAngle + turn, MathF.Abs(turn) / _rotationSpeed);
        _angleTweener.Restart();
    }
}
