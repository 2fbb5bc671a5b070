/*
 * Keeps the animator's named states and switches between them. InitializeStates fills two lookups,
 * by name and by predefined role; the Play methods find a state there and meet in PlayState, which
 * either swaps flags between states that share an object or runs StartState. Stopping one state
 * shuts the animator down only when no other state is left, while StopAll goes straight to
 * Deactivate and ResetPlayback. UpdateAnimator asks IsOneShotOver whether it is time to fall back
 * to idle.
 */
namespace Hexhold.Animation;

public sealed partial class AtlasAnimator
{
    /// <summary>
    /// Order matters: a name's index is its PredefinedStateIDs value, so IDLE is 1 in both, and
    /// NONE, 4, lies just past the end.
    /// </summary>
    private static readonly string[] _predefinedNames = ["PREVIEW", "IDLE", "MOVE", "ATTACK"];

    private readonly AAState?[] _predefinedStates = new AAState?[_predefinedNames.Length];
    private readonly Dictionary<string, AAState> StateDictionary = [];
    /// <summary>
    /// Holds a role only after PlayPredefinedState; playing by name puts NONE here. So ATTACK
    /// played by role ends after one cycle, while the same state played by its name loops.
    /// </summary>
    private PredefinedStateIDs _playingPredefinedID = PredefinedStateIDs.NONE;
    private int _playingStateCount;
    private bool _isPlayingOnce;
    /// <summary>
    /// Once a move or an attack has started, later starts begin at time 0 until the animator stops.
    /// </summary>
    private bool _isAttackOrMovePlayed;
    /// <summary>
    /// Deactivate and ResetVariables drop this callback, so it must be set again after a full stop.
    /// </summary>
    private Action<string?, string?>? _onAnimationStateChangedAction;

    /// <summary>The time from which newly played components start.</summary>
    public int StartTimeForComponents { get; private set; }

    /// <summary>The current state, not counting autonomous ones that play on top of it.</summary>
    public AAState? playingState
    {
        get;
        private set
        {
            // The field changes before the callback runs, so a listener that reads playingState
            // sees the new state. Assigning the same state again is silent.
            var previous = field;
            field = value;
            if (previous != value)
                _onAnimationStateChangedAction?.Invoke(previous?.Name, value?.Name);
        }
    }

    /// <summary>Sets the one callback that hears the previous and the new state's names.</summary>
    public void SetOnAnimationStateChangedAction(Action<string?, string?>? callback) =>
        _onAnimationStateChangedAction = callback;

    public override bool Play() => PlayIdle();

    public bool PlayIdle() => PlayPredefinedState(PredefinedStateIDs.IDLE);

    public bool PlayMove() => PlayPredefinedState(PredefinedStateIDs.MOVE);

    /// <summary>
    /// The lookup comes first because PlayPredefinedState stops the whole animator when a role has
    /// no state.
    /// </summary>
    public bool PlayPreview() =>
        GetState(PredefinedStateIDs.PREVIEW) != null ? PlayPredefinedState(PredefinedStateIDs.PREVIEW) : PlayIdle();

    public bool PlayAttack(float projectileFlyTime)
    {
        SetProjectileFlyTime(projectileFlyTime);
        return PlayPredefinedState(PredefinedStateIDs.ATTACK);
    }

    public bool PlayAttackOnce()
    {
        characterAnimator?.SetAnimationState(CharacterAnimatorBase.AnimationState.Attack);
        return PlayPredefinedState(PredefinedStateIDs.ATTACK);
    }

    public bool PlayPredefinedState(PredefinedStateIDs id, bool forceRestart = false)
    {
        if (GetState(id) is not { } state)
        {
            LogWarning($"Predefined state \"{id}\" not found.");
            Stop();
            return false;
        }
        _playingPredefinedID = id;
        return PlayState(state, forceRestart);
    }

    /// <summary>Plays a state in a loop. An unknown name stops the current state.</summary>
    public bool Play(string? animationName)
    {
        if (GetState(animationName) is { } state)
        {
            _playingPredefinedID = PredefinedStateIDs.NONE;
            return PlayState(state);
        }
        // Only the current state ends here; the animator itself keeps running if autonomous states
        // still play.
        if (isPlaying && playingState != null)
            Stop(playingState.Name, deactivateSceneObject: true);
        return false;
    }

    /// <summary>Plays a state once and then idles.</summary>
    public bool PlayOnce(string? animationName) => _isPlayingOnce = Play(animationName);

    public bool PlayState(AAState newState, bool forceRestart = false)
    {
        if (!isReady)
            return RaiseError("Not ready to play.");
        characterAnimator?.PlayAnimation(newState.Name);
        // Cleared on each play; PlayOnce sets it from the result after this method has returned.
        _isPlayingOnce = false;

        // States that share an object swap by flags alone, so its components are not restarted and
        // the playing count stays as it is. Clearing before setting matters when both are the same
        // state: the flag must end up true.
        if (!forceRestart && playingState is { } current && CanSwitchSoftly(current, newState))
        {
            current.isPlaying = false;
            newState.isPlaying = true;
        }
        else if (!StartState(newState))
            return false;

        MaterialController.SetMaterialForState(newState);
        if (!newState.Autonomous)
            playingState = newState;
        return true;
    }

    public override bool Stop() => StopAll(deactivateSceneObject: true);

    /// <summary>
    /// An unknown name stops everything. Otherwise state.Stop adjusts the count by reference: a
    /// positive rest returns true with the animator still running, and 0 leads to Deactivate.
    /// </summary>
    public bool Stop(string animationName, bool deactivateSceneObject)
    {
        if (!StateDictionary.TryGetValue(animationName, out var state))
        {
            Stop();
            return LOG.Refuse(this, $"Animation state \"{animationName}\" not found.");
        }
        state.Stop(ref _playingStateCount);
        if (state.predefinedID != PredefinedStateIDs.NONE)
            _playingPredefinedID = PredefinedStateIDs.NONE;
        if (!state.Autonomous)
            playingState = null;
        return _playingStateCount > 0 || Deactivate(deactivateSceneObject);
    }

    public bool StopAll(bool deactivateSceneObject)
    {
        if (!isPlaying)
            return true;
        foreach (var component in GlobalComponents)
            if (component.State != PlayStates.STOPPED)
                component.Stop();
        // Subscribers are told while isPlaying is still true, and are then forgotten.
        _spawnerWasStopped?.InvokeAndClear();
        _animationUpdate?.Clear();
        foreach (var state in AnimationStates)
            state.isPlaying = false;
        return Deactivate(deactivateSceneObject);
    }

    public bool IsPlaying(string stateName) => StateDictionary.TryGetValue(stateName, out var state) && state.isPlaying;

    public AAState? GetState(string? animationName)
    {
        if (string.IsNullOrEmpty(animationName))
            LogWarning("Animation state name not specified.");
        else if (StateDictionary.TryGetValue(animationName, out var state))
            return state;
        else
            LogWarning($"Animation state \"{animationName}\" not found.");
        return null;
    }

    public AAState? GetState(PredefinedStateIDs id) => GetState((int)id);

    /// <summary>
    /// The cast turns a negative index into a huge one, so one comparison rejects both ends: -1
    /// becomes 4294967295 and NONE is 4, neither below the length of 4.
    /// </summary>
    public AAState? GetState(int idx) => (uint)idx < _predefinedStates.Length ? _predefinedStates[idx] : null;

    /// <summary>A state's length in seconds, or 0 when there is no such state.</summary>
    public float GetAnimationDuration(string animationName) =>
        AATime.ToSeconds(GetState(animationName)?.DurationComponent.Duration ?? 0);

    /// <summary>Makes one attack last the given seconds. The attack's object must carry a transform and a spawner.</summary>
    public void SetAttackInterval(float attackInterval)
    {
        // Speed is the inverse of the interval: 0.5 seconds an attack gives 2.
        characterAnimator?.SetAttackSpeed(1 / attackInterval);
        if (GetState(PredefinedStateIDs.ATTACK)?.PlayerObject is not { } attack)
            return;
        attack.Require<AATransform>().SetPlayTime(attackInterval);
        attack.Require<AASpawner>().Initialize(this);
    }

    /// <summary>
    /// Initialises the states and then rebuilds both lookups from nothing, so it can run again. It
    /// fails at the first state that does not initialise or whose name is empty or repeated. Names
    /// must match a role exactly; the others get NONE.
    /// </summary>
    private bool InitializeStates()
    {
        if (AnimationStates.Count == 0)
            return RaiseError("Animation States not defined.");
        foreach (var state in AnimationStates)
            if (!state.Initialize(this))
                return false;

        StateDictionary.Clear();
        Array.Clear(_predefinedStates);
        foreach (var state in AnimationStates)
        {
            if (string.IsNullOrEmpty(state.Name) || !StateDictionary.TryAdd(state.Name, state))
                return RaiseError($"Animation state name \"{state.Name}\" is missing or repeated.");
            var role = Array.IndexOf(_predefinedNames, state.Name);
            state.predefinedID = role < 0 ? PredefinedStateIDs.NONE : (PredefinedStateIDs)role;
            if (role >= 0)
                _predefinedStates[role] = state;
        }
        return true;
    }

    private bool CanSwitchSoftly(AAState current, AAState next) =>
        isPlaying && next.DoNotRestart && current.ActualObject == next.ActualObject;

    /// <summary>
    /// Wakes the animator if it was stopped, then plays the state. A failure stops the whole
    /// animator, other states included.
    /// </summary>
    private bool StartState(AAState state)
    {
        UpdateProjectedAltitude();
        if (!isPlaying)
        {
            base.Play();
            isPlaying = true;
            Enabled = true;
            Object.SetActive(true);
            // Each start from rest takes a new ID, so code that compares liveID, as
            // AttackTargetData does, can tell this run from an earlier one.
            liveID = AATools.GetUniqueID();
        }
        ChooseStartPhase(state.predefinedID);
        var started = state.Play(playingState, ref _playingStateCount);
        // Zeroed again so that the random phase reaches only the components started by this call.
        StartTimeForComponents = 0;
        if (!started)
        {
            Stop();
            return false;
        }
        state.sortingOrder = _sortingOrder;
        return true;
    }

    /// <summary>
    /// With RandomMOVEFrame on, an idle start gets a random phase and leaves the next one random
    /// too; the first move gets one and ends the randomness; an attack ends it without getting one.
    /// Starting IDLE, MOVE, IDLE gives random, random, 0.
    /// </summary>
    private void ChooseStartPhase(PredefinedStateIDs role)
    {
        if (!_isAttackOrMovePlayed && RandomMOVEFrame && role is PredefinedStateIDs.IDLE or PredefinedStateIDs.MOVE)
        {
            StartTimeForComponents = AATime.ToInt(Rng.Value);
            _isAttackOrMovePlayed = role == PredefinedStateIDs.MOVE;
        }
        else if (role == PredefinedStateIDs.ATTACK)
            _isAttackOrMovePlayed = true;
    }

    private bool IsOneShotOver()
    {
        var oneShot =
            _playingPredefinedID == PredefinedStateIDs.ATTACK ? GetState(PredefinedStateIDs.ATTACK)
            : _isPlayingOnce ? playingState
            : null;
        // Looks one update ahead, since the components have not advanced yet: with a duration of
        // 1000, a clock at 980 and a delta of 33, 1013 is past the end and the state is over.
        return oneShot?.DurationComponent is { } clock && clock.Time + DeltaTime >= clock.Duration;
    }

    private bool Deactivate(bool deactivateSceneObject)
    {
        StopMovement();
        StopJumpingFX(restoreAltitude: false);
        MaterialController.Stop();
        ScaleController.ResetComponent();
        // The callback goes before ResetPlayback so that clearing playingState stays silent.
        // ResetPlayback in turn comes before the object is hidden, so that OnDisable finds
        // isPlaying false and its StopAll returns at once.
        _onAnimationStateChangedAction = null;
        ResetPlayback();
        Enabled = false;
        if (deactivateSceneObject)
            Object.SetActive(false);
        return base.Stop();
    }

    private void ResetPlayback()
    {
        isPlaying = _isPlayingOnce = _isPaused = isSoftPaused = _isAttackOrMovePlayed = false;
        liveID = 0;
        playingState = null;
        _playingPredefinedID = PredefinedStateIDs.NONE;
        _playingStateCount = 0;
    }
}
