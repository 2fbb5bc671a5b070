namespace Hexhold.Engine;

/// <summary>Plays named tween clips, chosen directly or through named parameters.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, Func<Tween?>> _clips = [];
    private readonly Dictionary<(string Parameter, float Value), string> _transitions = [];
    private readonly Dictionary<string, float> _parameters = [];
    private Tween? _clip;
    private string? _pendingState;

    /// <summary>Played whenever the animator is enabled without another state waiting.</summary>
    public string? DefaultState { get; set; }

    /// <summary>Whether clips ignore the game's time scale.</summary>
    public bool Unscaled { get; set; }

    public string? CurrentState { get; private set; }

    /// <summary>A factor on the pace of every clip.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            _clip?.TimeScale = value;
        }
    } = 1;

    /// <summary>Adds a state. Its function sets up what it shows and returns the clip, or null for a still state.</summary>
    public Animator AddState(string name, Func<Tween?> clip)
    {
        _clips[name] = clip;
        return this;
    }

    /// <summary>Binds a state to <see cref="SetTrigger"/>.</summary>
    public Animator OnTrigger(string trigger, string state) => OnInteger(trigger, 1, state);

    /// <summary>Binds states to the changes of a flag; null leaves that change without effect.</summary>
    public Animator OnBool(string parameter, string? whenTrue = null, string? whenFalse = null) =>
        OnInteger(parameter, 1, whenTrue).OnInteger(parameter, 0, whenFalse);

    /// <summary>Binds a state to a parameter taking that value.</summary>
    public Animator OnInteger(string parameter, int value, string? state)
    {
        if (state is not null)
            _transitions[(parameter, value)] = state;
        return this;
    }

    /// <summary>Plays a state from its start, or as soon as the animator is enabled.</summary>
    public void Play(string state)
    {
        if (!_clips.TryGetValue(state, out var makeClip))
        {
            Log.Warning($"[Animator] '{Object.Path}' has no state '{state}'.");
            return;
        }
        _clip?.Kill();
        CurrentState = state;
        _pendingState = IsActiveAndEnabled ? null : state;
        _clip = IsActiveAndEnabled ? makeClip()?.BindTo(this).SetUnscaled(Unscaled) : null;
        _clip?.TimeScale = Speed;
    }

    public void SetTrigger(string trigger)
    {
        if (_transitions.TryGetValue((trigger, 1), out var state))
            Play(state);
    }

    public void SetBool(string parameter, bool value) => SetFloat(parameter, value ? 1 : 0);

    public void SetInteger(string parameter, int value) => SetFloat(parameter, value);

    /// <summary>A change of value plays the state bound to the new one.</summary>
    public void SetFloat(string parameter, float value)
    {
        if (GetFloat(parameter) == value)
            return;
        _parameters[parameter] = value;
        if (_transitions.TryGetValue((parameter, value), out var state))
            Play(state);
    }

    public float GetFloat(string parameter) => _parameters.GetValueOrDefault(parameter);

    protected override void OnEnable()
    {
        if ((_pendingState ?? DefaultState) is not { } state)
        {
            _clip?.Play();
            return;
        }
        if (_pendingState is null)
            _parameters.Clear();
        Play(state);
    }

    protected override void OnDisable() => _clip?.Pause();
}
