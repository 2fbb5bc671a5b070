/*
 * Drives one animator by hand on the logical board. OnCreate makes the animator from the template,
 * and OnStart collects the targets' animators, places the figure and deploys it. Each Update then
 * offers the frame to the mouse, next to the keys, and only if neither takes it to the search for
 * a target. Clicks and searches both end in Attack, which takes its aim from the last target found
 * or else from the clicked point. Targets, and instances whose setup failed, skip Update
 * altogether.
 */
namespace Hexhold.Workbench;

/// <summary>
/// One figure on the board of two islands, led with the mouse, or a target for those that are. The left button sends it,
/// the right and middle ones carry it, Space destroys it, 1 to 3 switch its autonomous states and R the recalculation mode.
/// </summary>
internal sealed class TestAtlasAnimator : Component
{
    private const float InitialHealth = 1200;
    private const float SecondsBetweenSearches = 0.25f;
    private static readonly Vector2 BoardSize = new(AALogicalSpaceDrovemere.MapSizeX, AALogicalSpaceDrovemere.MapSizeY);

    private readonly List<AtlasAnimator> _targets = [];
    private AALogicalSpaceDrovemere _space = null!;
    /// <summary>
    /// Set by Fail. Unit may then be null, so OnStart and Update return early, and other instances
    /// leave this one out of their targets.
    /// </summary>
    private bool _isError;
    private bool _wasPoolingDisabled;
    private float _lastSearchTime;
    /// <summary>
    /// Set only by the search, so it stays null while there are no targets, and Attack then keeps
    /// the point that GoTo stored.
    /// </summary>
    private AtlasAnimator? _lastTarget;

    public bool ThisIsTarget { get; init; }
    public Template? Template { get; init; }
    public OwnerTypes Owner { get; set; }
    public Vector2 InitialPosition { get; init; } = new(3, 3);
    public float Speed { get; set; } = 4;
    public float AttackRadius { get; set; } = 4;
    public string IdleAnimation { get; set; } = "IDLE";
    public string MoveAnimation { get; set; } = "MOVE";
    public string AttackAnimation { get; set; } = "ATTACK";
    public string Autonomous1 { get; set; } = "";
    public string Autonomous2 { get; set; } = "";
    public string Autonomous3 { get; set; } = "";
    public float ChargeValue { get; set; }
    public bool OverrideMoveStartPosition { get; set; }
    public bool OverrideAttackStartPosition { get; set; }
    public Vector3 StartPositionForPlayer { get; set; }
    public Vector3 StartPositionForEnemy { get; set; }
    public float RandomInSplashRadius { get; set; }

    public AtlasAnimator Unit { get; private set; } = null!;
    public Vector3 LogicalPosition { get; private set; }
    public Vector3 TargetLogicalPosition { get; private set; }
    public Vector3 RealPosition { get; private set; }

    /// <summary>
    /// Any owner other than PLAYER gets the enemy's position.
    /// </summary>
    private Vector3 StartPosition => Owner == OwnerTypes.PLAYER ? StartPositionForPlayer : StartPositionForEnemy;

    /// <summary>
    /// The mouse position in board cells, measured from the pivot of both islands. Points off the
    /// board are clamped to its edge. An inverted board is mirrored on both axes: where an axis is
    /// 10 cells long, 3 becomes 7.
    /// </summary>
    private Vector3 PointerPosition
    {
        get
        {
            var offset = Camera.Main!.ScreenPointToRay(Input.MousePosition).Origin - _space.BothIslandsPivot.Position;
            var cell = Vector2.Clamp(offset.XY / _space.CellSize.XY, Vector2.Zero, BoardSize);
            return (_space.invertXY ? BoardSize - cell : cell).ToVector3();
        }
    }

    protected override void OnCreate()
    {
        (_wasPoolingDisabled, AAObjectPool.disablePooling) = (AAObjectPool.disablePooling, true);
        _space = (AALogicalSpaceDrovemere)AASettings.LogicalSpace;
        if (Template?.InstantiateObject(Object).GetInChildren<AtlasAnimator>(includeInactive: true) is not { } animator)
            Fail("there is no template with an animator");
        else if (animator.Initialize(OwnerTypes.PLAYER))
            Unit = animator;
        else
        {
            // Unit is assigned only after a successful Initialize, so the animator that failed is
            // destroyed here and nothing refers to it.
            Fail("the animator cannot be initialised");
            animator.Destroy();
            Enabled = false;
        }
    }

    protected override void OnStart()
    {
        if (_isError)
            return;
        // Reads Unit, which the targets assign in their own OnCreate. The list is filled once, so
        // targets added afterwards are not seen.
        if (!ThisIsTarget)
            _targets.AddRange(
                Scenes
                    .FindAll<TestAtlasAnimator>()
                    .Where(other => other is { ThisIsTarget: true, Enabled: true, _isError: false })
                    .Select(other => other.Unit)
            );
        Unit.logicalPosition = InitialPosition.ToVector3();
        Unit.owner = Owner;
        Deploy();
    }

    protected override void Update()
    {
        if (ThisIsTarget || _isError)
            return;
        (LogicalPosition, RealPosition) = (Unit.logicalPosition, Unit.Position);
        Unit.chargeValue = ChargeValue;
        if (!HandleMouse() && !HandleKeys())
            SearchForTarget();
    }

    // Only the first of several instances found pooling on, and only that one turns it on again.
    protected override void OnDestroy() => AAObjectPool.disablePooling &= _wasPoolingDisabled;

    private void Fail(string reason)
    {
        _isError = true;
        Log.Error($"[TestAtlasAnimator] {Name}: {reason}.");
    }

    /// <summary>
    /// Handles at most one action a frame and tells whether it did. Press and release are tested
    /// before held, so they get their own handling even in a frame where the button also counts as
    /// held.
    /// </summary>
    private bool HandleMouse()
    {
        if (Input.MouseDown)
            GoTo(PointerPosition);
        else if (Input.KeyDown(Key.RightButton))
        {
            Unit.StopMovement();
            Carry();
            Unit.owner = Owner;
            Unit.PlayPreview();
        }
        else if (Input.KeyUp(Key.RightButton))
            Unit.Play(IdleAnimation);
        else if (Input.KeyHeld(Key.RightButton))
            Carry();
        else if (Input.KeyHeld(Key.MiddleButton))
        {
            Unit.logicalPosition = PointerPosition;
            if (_lastTarget is not null)
                Unit.LookAt(_lastTarget.logicalPosition.XY);
        }
        else
            return false;
        return true;
    }

    /// <summary>
    /// Returns true for a recognised key even when Switch finds nothing to do, so the search is
    /// still skipped in that frame.
    /// </summary>
    private bool HandleKeys()
    {
        if (Input.KeyDown(Key.Space))
        {
            Unit.PlayDeathFX(stopAllAnimations: false);
            Unit.Play("DESTROYED");
        }
        else if (Input.KeyUp(Key.Space))
            Deploy();
        else if (Input.KeyDown(Key.Digit1))
            Switch(Autonomous1);
        else if (Input.KeyDown(Key.Digit2))
            Switch(Autonomous2);
        else if (Input.KeyDown(Key.Digit3))
            Switch(Autonomous3);
        else if (Input.KeyDown(Key.R))
            AASettings.recalculationMode = !AASettings.recalculationMode;
        else
            return false;
        return true;
    }

    private void Deploy()
    {
        Unit.Play(IdleAnimation);
        Unit.PlayDeployFX();
    }

    /// <summary>
    /// Moves the aim along with the figure, so that it does not stay at an earlier target while the
    /// figure is carried.
    /// </summary>
    private void Carry()
    {
        Unit.logicalPosition = PointerPosition;
        Unit.SetAttackTarget(Unit.logicalPosition);
    }

    /// <summary>
    /// Toggles the state: a playing one is stopped, another is started. An empty name, the default,
    /// starts nothing.
    /// </summary>
    private void Switch(string state)
    {
        if (Unit.IsPlaying(state))
            Unit.Stop(state, deactivateSceneObject: false);
        else if (state.Length > 0)
            Unit.Play(state);
    }

    /// <summary>With targets on the board the figure walks to the point; without any it attacks the point.</summary>
    private void GoTo(Vector3 point)
    {
        // Stored first because Attack reads it when there is no last target.
        TargetLogicalPosition = point;
        var start = OverrideMoveStartPosition ? StartPosition : Unit.logicalPosition;
        if (_targets.Count > 0)
        {
            Unit.MoveFromTo(start, point, Speed, MoveAnimation, IdleAnimation);
            return;
        }
        Unit.SetAttackTarget(point);
        // Out of range, the figure walks just far enough to reach the point. With a distance of 10
        // and a radius of 4 the fraction is 0.6, so it stops after 6, and the attack animation
        // takes the place that idle has in the walk above. Points in range, including the figure's
        // own place, never get to the division.
        var distance = Vector3.Distance(start, point);
        if (distance <= AttackRadius)
            Attack();
        else
            Unit.MoveFromTo(
                start,
                Vector3.Lerp(start, point, (distance - AttackRadius) / distance),
                Speed,
                MoveAnimation,
                AttackAnimation
            );
    }

    private void SearchForTarget()
    {
        if (
            Time.Now - _lastSearchTime < SecondsBetweenSearches
            || Unit.isMoving
            || !Unit.isPlaying
            || Unit.IsPlaying(AttackAnimation)
        )
            return;
        // Set only once the checks above pass, so a busy figure is checked again next frame, while
        // a search that finds nothing waits a quarter of a second.
        _lastSearchTime = Time.Now;
        // MinBy gives null for an empty list. A target at exactly the attack radius is not
        // attacked here, although GoTo does attack a point at that distance.
        if (_targets.MinBy(DistanceTo) is not { } nearest || DistanceTo(nearest) >= AttackRadius)
            return;
        _lastTarget = nearest;
        Attack();
    }

    private float DistanceTo(AtlasAnimator target) => Vector3.Distance(Unit.logicalPosition, target.logicalPosition);

    private void Attack()
    {
        Unit.StopMovement();
        if (_lastTarget is { } target)
        {
            TargetLogicalPosition = target.logicalPosition;
            // Refills a spent target before the hit, so the same one can be attacked without end.
            if (target.HealthBar.ActualHealth <= 0)
                target.HealthBar.SetHealth(InitialHealth, InitialHealth);
            target.DamageHealth(10, showFX: true);
        }
        if (OverrideAttackStartPosition)
        {
            // One random shift, no longer than the splash radius, is added to both the start and
            // the aim, so shots scatter but keep their direction and length.
            var shift = (Rng.InsideUnitCircle * RandomInSplashRadius).ToVector3();
            Unit.logicalPosition = StartPosition + shift;
            TargetLogicalPosition += shift;
        }
        // Comes after the shift and before Play, so the animation starts with the final aim.
        Unit.SetAttackTarget(TargetLogicalPosition);
        Unit.Play(AttackAnimation);
    }
}
