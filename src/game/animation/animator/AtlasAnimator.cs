/*
 * Runs the animator's life cycle and its update. Initialize resets everything, gathers the
 * components of the object tree, initialises them and then the states, and leaves the object
 * hidden until a state is played. From then on the updater subscription calls UpdateAnimator,
 * which works out the delta, advances time and position, and passes time on to subscribers and to
 * the material and scale controllers. Disabling the object stops playback, and a reset also drops
 * the callbacks that others have set.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>
/// The root of an animated thing on the battlefield. It owns the animation components below it and plays them in
/// named states. It hides its own object while stopped, so it belongs on a child of whatever it draws.
/// </summary>
public sealed partial class AtlasAnimator : AABase, IAngleUpdater, IAnimationUpdater, IChargeUpdater, ISpawner
{
    public List<AAState> AnimationStates = [];

    /// <summary>Starts the first idle or walk at a random phase, so that a squad does not move in step.</summary>
    public bool RandomMOVEFrame = true;
    /// <summary>
    /// DEFAULT is resolved to AASettings.defaultShadowType by ResetVariables, so a change made here
    /// shows only after the next Initialize.
    /// </summary>
    public ShadowTypes ShadowType;

    /// <summary>A hero model that is animated alongside.</summary>
    public CharacterAnimatorCombat? characterAnimator;
    public HBController HealthBar = new();
    public bool VerboseLog;
    /// <summary>
    /// Scales DeltaTime, but not the time given to the material and scale controllers. A reset puts
    /// it back to 1, so set it after Initialize.
    /// </summary>
    public float timeScale = 1;

    /// <summary>Something visible changed, so paused components draw again this frame.</summary>
    public bool forceUpdatePaused;

    private UpdateToken? _update;
    private bool _isPaused;
    /// <summary>
    /// Nonzero only while ForcedUpdate runs. Below MicroTime the update counts as an ordinary one:
    /// it takes the frame's delta and obeys the pause.
    /// </summary>
    private int _forcedUpdateDeltaTime;
    private OwnerTypes _owner;
    private int _sortingOrder = int.MaxValue;
    private AnimationUpdateSubscription? _animationUpdate;

    public MaterialController MaterialController { get; } = new();
    public ScaleController ScaleController { get; } = new();
    /// <summary>
    /// Filled depth first, an object's own components before its children's; each globalIndex is
    /// the place in this list.
    /// </summary>
    public List<AABase> GlobalComponents { get; } = [];
    public ShadowTypes actualShadowType { get; private set; }
    public bool isPlaying { get; private set; }

    /// <summary>Time and movement go on, but the components keep their frame.</summary>
    public bool isSoftPaused { get; set; }
    /// <summary>
    /// Is 0 while stopped; AttackTargetData treats a target with 0 as a fixed point.
    /// </summary>
    public uint liveID { get; private set; }
    public AnimationUpdateSubscription AnimationUpdate_subscription => _animationUpdate ??= new();

    public bool isPaused
    {
        // Clearing the animator's own flag does not resume it while the global pause is on.
        get => _isPaused || AASettings.globalPause;
        set => _isPaused = value;
    }

    /// <summary>Changing the owner stops the animator; play a state again afterwards.</summary>
    public OwnerTypes owner
    {
        get => _owner;
        set
        {
            if (_owner == value)
                return;
            _owner = value;
            if (!isReady)
                return;
            Stop();
            foreach (var state in AnimationStates)
                state.SetOwner(value);
        }
    }

    public int sortingOrder
    {
        get => _sortingOrder;
        set
        {
            if (_sortingOrder == value)
                return;
            // While stopped the value is only stored; StartState hands it to the state it plays.
            _sortingOrder = value;
            if (isPlaying)
                UpdateSortingOrder();
        }
    }

    public bool Initialize(OwnerTypes owner)
    {
        // Written to the field because the property could stop the animator and call SetOwner on
        // states that are about to be initialised anyway. The reset below leaves the owner alone.
        _owner = owner;
        return Initialize();
    }

    public bool Initialize()
    {
        // Comes first because it also resolves actualShadowType, which AAShadow reads when the
        // components are initialised.
        ResetComponent();
        if (!Initialize(this))
            return RaiseError("Initialization failed.");
        characterAnimator?.Setup();
        Enabled = false;
        Object.SetActive(false);

        GlobalComponents.Clear();
        if (!CollectComponents(Object))
            return false;
        // All indices are set before the first component initialises, so a component can already
        // rely on those of the others.
        for (var i = 0; i < GlobalComponents.Count; i++)
            GlobalComponents[i].globalIndex = i;
        foreach (var component in GlobalComponents)
            if (!component.Initialize(this))
                return RaiseError("Initialization failed.");
        if (!InitializeStates())
            return false;

        MaterialController.Initialize(this);
        aaMover = Get<AAMover>();
        UpdateProjectedAltitude();
        ScaleController.Initialize(this, null, Object, disableCache: false);
        return true;
    }

    public override bool ResetComponent()
    {
        // Has to precede ResetVariables, which clears isPlaying: after that StopAll would return
        // at once and leave the components running.
        StopAll(deactivateSceneObject: false);
        ResetVariables();
        foreach (var component in GlobalComponents)
            component.ResetComponent();
        MaterialController.ResetComponent();
        ScaleController.ResetComponent();
        // Called here as well because StopAll does not reach it when nothing is playing.
        StopJumpingFX(restoreAltitude: false);
        return true;
    }

    /// <summary>Runs one update now with the given milliseconds, whatever pause is on.</summary>
    public void ForcedUpdate(int intDeltaTime)
    {
        _forcedUpdateDeltaTime = intDeltaTime;
        UpdateAnimator();
        _forcedUpdateDeltaTime = 0;
    }

    public void ForcedUpdate(float deltaTimeInSeconds) => ForcedUpdate(AATime.ToInt(deltaTimeInSeconds));

    /// <summary>Appends the sprite renderers of a tree, depth first.</summary>
    public static void GetSpriteRenderers(SceneObject root, List<SpriteRenderer> list) =>
        list.AddRange(root.GetAllInChildren<SpriteRenderer>(includeInactive: true));

    /// <summary>
    /// The handler ignores its argument and takes the delta from AATime. Without an updater there
    /// is no subscription, and only ForcedUpdate moves the animator.
    /// </summary>
    protected override void OnCreate() =>
        _update = BattleManager.updater?.PassiveSubscribe(UpdateRank.AtlasAnimator, _ => UpdateAnimator());

    protected override void OnEnable()
    {
        // An object switched on before Initialize has succeeded hides itself again.
        if (isReady)
            _update?.enabled = true;
        else
            Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        StopAll(deactivateSceneObject: false);
        _update?.enabled = false;
    }

    protected override void OnDestroy()
    {
        // Dropped first, since ResetVariables clears playingState and would otherwise notify a
        // listener during destruction.
        _onAnimationStateChangedAction = null;
        ResetVariables();
        _update?.Destroy();
    }

    /// <summary>
    /// A child whose name starts with CommentMark is skipped together with its whole subtree. One
    /// failure anywhere ends the search with false.
    /// </summary>
    private bool CollectComponents(SceneObject obj)
    {
        if (!GetAnimationComponents(obj, GlobalComponents, "", checkZeroCount: false))
            return false;
        foreach (var child in obj.Children)
            if (!child.Name.StartsWith(CommentMark) && !CollectComponents(child))
                return false;
        return true;
    }

    private void ResetVariables()
    {
        ResetPlayback();
        _forcedUpdateDeltaTime = 0;
        _onAnimationStateChangedAction = null;
        _spawnerWasStopped?.Clear();
        _animationUpdate?.Clear();
        _angleUpdate1?.Clear();
        _angleUpdate2?.Clear();
        _chargeUpdate?.Clear();
        ResetLinearMove();
        StartTimeForComponents = Time = LastTime = DeltaTime = 0;
        timeScale = 1;
        ResetSpawning();
        logicalRadius = 0;
        LocalAltitudeScale = 1;
        LocalOffsetForShadow = default;
        _sortingOrder = int.MaxValue;
        actualShadowType = ShadowType == ShadowTypes.DEFAULT ? AASettings.defaultShadowType : ShadowType;
    }

    private void UpdateSortingOrder()
    {
        foreach (var state in AnimationStates)
            if (state.isPlaying)
                state.sortingOrder = _sortingOrder;
    }

    private void UpdateAnimator()
    {
        if (!isReady || !isPlaying)
            return;
        // Stands before the pause check, so the target is followed even while paused.
        attackTarget.UpdateLastKnownPosition();

        var isForced = _forcedUpdateDeltaTime >= MicroTime;
        var unscaledDelta = isForced ? _forcedUpdateDeltaTime : AATime.intDeltaTime;
        // The forced path drops the fraction: 33 milliseconds at a scale of 0.5 become 16.
        if (timeScale == 1)
            DeltaTime = unscaledDelta;
        else
            DeltaTime = isForced ? (int)(unscaledDelta * timeScale) : AATime.GetScaledIntDeltaTime(timeScale);
        if (!isForced && isPaused)
            return;
        LastTime = Time;
        Time += DeltaTime;

        // Whoever hears of the fall-back may stop the animator: that is how the dead are despawned.
        if (IsOneShotOver() && (!PlayIdle() || !isPlaying))
            return;
        // Movement must come before the soft pause zeroes DeltaTime, so that it gets the full
        // delta while the subscribers get 0.
        UpdatePosition();
        if (isSoftPaused)
            DeltaTime = 0;
        _animationUpdate?.Invoke(DeltaTime);
        // The controllers get the unscaled delta, so neither timeScale nor a soft pause slows
        // them.
        if (MaterialController.isPlaying)
            MaterialController.AnimationUpdate(unscaledDelta);
        if (ScaleController.isPlaying)
            ScaleController.AnimationUpdate(unscaledDelta);
        forceUpdatePaused = false;
    }
}
