/*
 * Plays the hand as a state machine: a play puts it at the from position and writes a state number
 * to the animator, whose clips call back when they end. A drag goes through the Show clip, the
 * move tween and the Hide clip, a click through a single clip, and both end in Repeat, which plays
 * again or hides. Init must come before a play, since it creates the move tween whose presence
 * marks the view as initialized.
 */
namespace Hexhold.Tutoring;

/// <summary>The pointing hand. It clicks at its start position, or presses there, drags to the end and lets go.</summary>
public sealed partial class TutorHandView : Component
{
    private const string StateParameter = "State";

    /// <summary>
    /// Read only when the first Init creates the move tween; a later change has no effect.
    /// </summary>
    internal Ease _moveEase = Ease.InOutSine;
    internal Action? _executeBeforePlay;
    internal Action? _executeAfterHide;
    internal Action? _executeOnEnable;
    internal Action? _executeOnDisable;

    private Animator _animator = null!;
    private SceneObject _scaleTransform = null!;
    private Tween<Vector3>? _moveTweener;
    private Tween? _repeatDelayTween;
    private Component? _owner;
    private float _scale = 1;
    private float _moveDuration = 1;
    private bool _repeat = true;
    private float _repeatDelay;
    private bool _leftHand;
    /// <summary>
    /// Set by each play and cleared only when the Show clip ends. A click never clears it, so a
    /// clicking hand keeps following new from positions.
    /// </summary>
    private bool _isAtStart;

    public event Action<Vector3>? onShowAnimationCompleted;
    public event Action<Vector3>? onHideAnimationStarted;
    public event Action<Vector3>? onMovePositionUpdated;
    public event Action? onDisable;
    public event Action? onHide;

    public enum AnimStates
    {
        Reset = -1,
        Hide = 0,
        Show = 1,
        DoubleClick = 2,
        Click = 3,
    }

    public Vector3 FromPosition { get; private set; }

    public Vector3 ToPosition { get; private set; }

    /// <summary>
    /// Hiding does not reset this, so it tells what is running only together with IsPlaying.
    /// </summary>
    public AnimStates State { get; private set; } = AnimStates.Reset;

    /// <summary>From a play until it is hidden, pauses between repeats included.</summary>
    public bool IsPlaying => _animator.Enabled;

    public bool IsDrag => State is AnimStates.Show or AnimStates.Hide;

    private bool IsInitialized => _moveTweener is not null;

    /// <summary>The screen point of one of the hand's positions.</summary>
    public static Vector2 ToScreen(Vector3 position) => Tutor.tutorCamera!.WorldToScreenPoint(position).XY;

    public string GetDebugName() => $"[{nameof(TutorHandView)}]";

    public void Init(float scale, float moveDuration, bool repeat, float repeatDelay, bool leftHand, Component owner)
    {
        (_scale, _moveDuration, _repeat, _repeatDelay) = (scale, moveDuration, repeat, repeatDelay);
        (_leftHand, _owner) = (leftHand, owner);
        CreateTweener();
    }

    /// <summary>A hand that has not set off yet moves there at once, so it can stay on something that moves.</summary>
    public TutorHandView SetFromPosition(Vector3 from)
    {
        FromPosition = from;
        if (_isAtStart)
            Position = from;
        return this;
    }

    public TutorHandView SetToPosition(Vector3 to)
    {
        ToPosition = to;
        return this;
    }

    public TutorHandView SetFromToPositions(Vector3 from, Vector3 to) => SetFromPosition(from).SetToPosition(to);

    public void Play_ShowMoveHide() => Play(AnimStates.Show);

    public void Play_Click() => Play(AnimStates.Click);

    public void Play_DoubleClick() => Play(AnimStates.DoubleClick);

    /// <summary>Lets the running clip end, and plays no more.</summary>
    public void Hide()
    {
        if (!IsInitialized)
            return;
        // In the pause between repeats no clip is left to end, so the hand goes at once. A drag
        // that is pressing or moving turns to the Hide clip where it is.
        if (_repeatDelayTween is { IsPlaying: true })
            HideImmediately();
        else if (IsPlaying && State == AnimStates.Show)
            PlayState(AnimStates.Hide);
        StopMoving();
        // A clip still running ends in Repeat, which now finds no repeat wanted and calls
        // HideImmediately.
        _repeat = false;
    }

    public void HideImmediately()
    {
        if (!IsInitialized)
            return;
        // Since _repeat is cleared as well, a later play without a new Init runs only once.
        _animator.Enabled = _repeat = false;
        StopMoving();
        _executeAfterHide?.Invoke();
        onHide?.Invoke();
    }

    public void OnShowAnimationCompleted()
    {
        _isAtStart = false;
        onShowAnimationCompleted?.Invoke(FromPosition);
        // The target is read here, so a to position set during the Show clip still counts for this
        // round, and a later one for the next.
        _moveTweener!.Run(FromPosition, ToPosition, _moveDuration);
    }

    public void OnMoveCompleted()
    {
        onHideAnimationStarted?.Invoke(ToPosition);
        PlayState(AnimStates.Hide);
    }

    public void OnHideAnimationCompleted() => Repeat(Play_ShowMoveHide);

    public void OnClickCompleted() => Repeat(Play_Click);

    public void OnDoubleClickCompleted() => Repeat(Play_DoubleClick);

    protected override void OnCreate() => _animator.Enabled = false;

    protected override void OnEnable() => _executeOnEnable?.Invoke();

    protected override void Update()
    {
        // Before Init there is no owner yet, and without the first check that would pass for a
        // dead one.
        if (!IsInitialized || _owner.IsAlive())
            return;
        Enabled = false;
        Destroy();
    }

    protected override void OnDisable()
    {
        _animator.Enabled = false;
        StopMoving();
        _executeOnDisable?.Invoke();
        onDisable?.Invoke();
    }

    private void CreateTweener() =>
        _moveTweener ??= KeptTween
            .Of(this, () => Position, MoveTo)
            .SetEase(_moveEase)
            .SetPhase(TweenPhase.Late)
            .SetUnscaled()
            .OnComplete(OnMoveCompleted);

    private void MoveTo(Vector3 position)
    {
        Position = position;
        onMovePositionUpdated?.Invoke(position);
    }

    private void StopMoving()
    {
        // The move tween is only paused because the next Run uses it again; the delay is killed
        // because Repeat makes a new one each time.
        _moveTweener?.Pause();
        _repeatDelayTween?.Kill();
    }

    private void Play(AnimStates state)
    {
        if (TryPrepareToPlay())
            PlayState(state);
    }

    private bool TryPrepareToPlay()
    {
        if (!IsInitialized)
        {
            Log.Error(GetDebugName() + ": Can't play because not initialized");
            return false;
        }

        StopMoving();
        _executeBeforePlay?.Invoke();
        // A negative X mirrors the hand: scale 1.5 gives (-1.5, 1.5, 1.5) for the left one.
        _scaleTransform.LocalScale = new Vector3(_leftHand ? -_scale : _scale, _scale, _scale);
        Position = FromPosition;
        _animator.Enabled = _isAtStart = true;
        // A repeated click thus takes the parameter from 3 to -1 and back to 3, instead of setting
        // the value it already has.
        PlayState(AnimStates.Reset);
        return true;
    }

    private void PlayState(AnimStates state) => _animator.SetInteger(StateParameter, (int)(State = state));

    private void Repeat(Action play)
    {
        if (!_repeat)
            HideImmediately();
        else if (_repeatDelay > 0)
            _repeatDelayTween = Tween.Delay(_repeatDelay, play).SetUnscaled().BindTo(this);
        else
            play();
    }
}
