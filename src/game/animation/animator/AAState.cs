/*
 * Holds what one animator state shows and switches it between playing and stopped. Initialize
 * gathers the components of the player's and the enemy's object, following trackers to the objects
 * they drive, into one Side each, and SetOwner picks the Side that the other members work on. Play
 * releases the previous state, then starts the root object's own components and subscribes them to
 * the animator's updates, while tracked ones are left to their tracker. Initialize has to succeed
 * before Play, Stop or SetOwner is used.
 */
namespace Hexhold.Animation;

/// <summary>One named way of showing an animator: the components of one object, and those that its tracker drives.</summary>
public sealed class AAState
{
    public string Name = "";
    public SceneObject? PlayerObject;
    public SceneObject? EnemyObject;

    /// <summary>Taking over from a state that shows the same object leaves the components running.</summary>
    public bool DoNotRestart;

    /// <summary>The state plays on top of the current one instead of replacing it.</summary>
    public bool Autonomous;

    private Side? _player;
    private Side? _enemy;
    private Side _actual = null!;

    public bool isPlaying { get; internal set; }
    public AtlasAnimator RootAnimator { get; private set; } = null!;
    public PredefinedStateIDs predefinedID { get; internal set; } = PredefinedStateIDs.NONE;

    /// <summary>The component whose period is the state's length.</summary>
    public AABase DurationComponent => _actual.DurationComponent;
    public SceneObject ActualObject => _actual.Root;
    public List<AASprite> AASprites => _actual.Sprites;

    /// <summary>
    /// Reaches only the side shown now, so the order has to be set again after SetOwner switches
    /// sides.
    /// </summary>
    public int sortingOrder
    {
        set
        {
            foreach (var sprite in _actual.Sprites)
                if (!sprite.freeOrderInLayer)
                    sprite.MainRend.SortingOrder = AAMathf.ClampSortingOrder(value);
        }
    }

    public bool Initialize(AtlasAnimator root)
    {
        RootAnimator = root;
        isPlaying = false;
        // Collect leaves a side as it is when its object is null, so sides from an earlier call
        // must be cleared first.
        _player = _enemy = null;
        if (PlayerObject == null && EnemyObject == null)
            return root.RaiseError($"{Name}: Player or Enemy game object must be specified.");
        // One object given for both owners is collected once, and SetOwner falls back to the
        // player's side for the enemy.
        if (EnemyObject == PlayerObject)
            EnemyObject = null;
        if (!Collect(PlayerObject, ref _player) || !Collect(EnemyObject, ref _enemy))
            return false;
        SetOwner(root.owner);
        return true;
    }

    /// <summary>Chooses the side to show; a state that has only one side shows it for both owners.</summary>
    public void SetOwner(OwnerTypes owner) =>
        _actual = (owner == OwnerTypes.ENEMY ? _enemy ?? _player : _player ?? _enemy)!;

    public bool Play(AAState? previousState, ref int playingStateCount)
    {
        // On a normal switch the caller's count goes from 1 to 0 here and back to 1 below. An
        // autonomous state leaves the previous one running, so the count grows to 2.
        if (previousState != null && !Autonomous)
        {
            if (!TakeOver(previousState))
                return false;
            previousState.isPlaying = false;
            playingStateCount--;
        }

        var updates = RootAnimator.AnimationUpdate_subscription;
        foreach (var component in _actual.TopComponents)
        {
            if (!component.Play())
            {
                // The previous state is already released by now, so a component that fails to play
                // takes the whole animator down.
                RootAnimator.Stop();
                return RootAnimator.RaiseError("Play failed.");
            }
            // An overlay that is played again is already on the list, and would run twice as fast.
            updates.Remove(component.cachedDelegate_UpdateAnimationState);
            updates.Add(component.cachedDelegate_UpdateAnimationState);
        }
        // An overlay played again while it still runs is already counted.
        if (!isPlaying)
            playingStateCount++;
        isPlaying = true;
        return true;
    }

    /// <summary>
    /// Stops tracked components too. If one fails, isPlaying and the count stay as they were. The
    /// count is lowered without a look at isPlaying, so call this only on a playing state.
    /// </summary>
    public bool Stop(ref int playingStateCount)
    {
        foreach (var component in _actual.AllComponents)
            if (component.State != PlayStates.STOPPED && !Release(component, stop: true))
                return false;
        isPlaying = false;
        playingStateCount--;
        return true;
    }

    private bool TakeOver(AAState previous)
    {
        foreach (var component in previous._actual.AllComponents)
        {
            if (component.State == PlayStates.STOPPED || component.isAutonomous)
                continue;
            // The component loses its update subscription either way, but it is not stopped if a
            // tracker of the new state drives it, so it runs on under that tracker.
            if (!Release(component, stop: !_actual.IsUsedInTracker[component.globalIndex]))
                return false;
        }
        return true;
    }

    private bool Release(AABase component, bool stop)
    {
        RootAnimator.AnimationUpdate_subscription.Remove(component.cachedDelegate_UpdateAnimationState);
        return !stop || component.Stop();
    }

    private bool Collect(SceneObject? root, ref Side? result)
    {
        if (root == null)
            return true;
        // The side's flags are indexed by globalIndex, so the animator's global component list has
        // to be complete before its states are initialised.
        var side = new Side(root, RootAnimator.GlobalComponents.Count);
        if (!FindComponents(root, side, isObjectUsedInTracker: false))
            return false;
        // Tracked components do not count towards the length: top components of 2 and 3 give 3,
        // even if a tracked one lasts 5.
        side.DurationComponent = side.TopComponents.MaxBy(component => component.Duration)!;
        side.Sprites.AddRange(side.AllComponents.OfType<AASprite>());
        result = side;
        return true;
    }

    private bool FindComponents(SceneObject? obj, Side side, bool isObjectUsedInTracker)
    {
        // An object may occur once per side, which also ends the recursion when two trackers point
        // at each other's objects. A null object skips this test and is left to
        // GetAnimationComponents.
        if (obj != null && !side.UsedObjects.Add(obj))
            return RootAnimator.RaiseError($"{Name}: Duplicate usage of game object: {obj.Name}");
        List<AABase> found = [];
        if (!RootAnimator.GetAnimationComponents(obj, found, Name, checkZeroCount: true))
            return false;

        foreach (var component in found)
        {
            if (!RootAnimator.GlobalComponents.Contains(component))
                return RootAnimator.RaiseError($"{Name}: Game object is out of scope of the animator: {obj!.Name}");
            component.isAutonomous = Autonomous;
            side.IsUsedInTracker[component.globalIndex] = isObjectUsedInTracker;
        }
        if (!isObjectUsedInTracker)
            side.TopComponents.AddRange(found);
        side.AllComponents.AddRange(found);

        return found.Find(static component => component is AATracker) is not AATracker tracker
            || FindTracked(tracker, side);
    }

    private bool FindTracked(AATracker tracker, Side side)
    {
        foreach (var track in tracker.Tracks)
            if (!FindComponents(track.SceneObject, side, isObjectUsedInTracker: true))
                return false;
        return true;
    }

    /// <summary>Everything that the state shows for one owner, prepared once so that switching is free.</summary>
    private sealed class Side(SceneObject root, int componentCount)
    {
        public readonly SceneObject Root = root;
        public readonly HashSet<SceneObject> UsedObjects = [];
        public readonly List<AABase> TopComponents = [];
        public readonly List<AABase> AllComponents = [];
        public readonly List<AASprite> Sprites = [];
        public readonly bool[] IsUsedInTracker = new bool[componentCount];
        public AABase DurationComponent = null!;
    }
}
