namespace Hexhold.Engine;

/// <summary>Behaviour or data attached to a scene object.</summary>
public abstract class Component : Entity
{
    private bool _isCreated;
    private bool _isStarted;
    private List<Routine>? _routines;

    /// <summary>The object that this is attached to.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>The object as a rectangle, for components of the interface.</summary>
    public RectObject Rect => (RectObject)Object;

    /// <summary>The object's name.</summary>
    public string Name => Object.Name;

    /// <summary>The object's place in the world.</summary>
    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    /// <summary>A disabled component gets no frame callbacks; its routines go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            if (Object is not null)
                Settle();
        }
    } = true;

    /// <summary>True from the enabled callback to the disabled one.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    internal override SceneObject Node => Object;

    /// <summary>This component's places in the runtime's callback lists.</summary>
    internal PhaseSlots Slots;

    /// <summary>Runs the routine's first step now. It stops when the object is deactivated or destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        if (!Object.IsActive || IsDestroyed)
        {
            Log.Warning($"[Routine] Not started: '{Object.Path}' is inactive.");
            return Routine.Finished;
        }
        var routine = new Routine(steps);
        _routines ??= [];
        _routines.RemoveAll(static old => !old.IsRunning);
        _routines.Add(routine);
        routine.Start();
        return routine;
    }

    public void StopAllRoutines()
    {
        _routines?.ForEach(static routine => routine.Stop());
        _routines?.Clear();
    }

    public sealed override void DestroyNow()
    {
        if (IsDying)
            return;
        IsDying = true;
        Settle();
        if (_isCreated)
            Log.Guard(static component => component.OnDestroy(), this);
        StopAllRoutines();
        Object.ComponentList.Remove(this);
        MarkDestroyed();
    }

    public override string ToString() => $"{Object?.Name} ({GetType().Name})";

    /// <summary>Runs once, when the object is first active.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    /// <summary>Runs once, before this component's first frame callback.</summary>
    protected virtual void OnStart() { }

    protected virtual void FixedUpdate() { }

    protected virtual void Update() { }

    /// <summary>Runs after all updates, routines and tweens of the frame.</summary>
    protected virtual void LateUpdate() { }

    protected virtual void OnDisable() { }

    /// <summary>Runs only for a component that was created.</summary>
    protected virtual void OnDestroy() { }

    protected virtual void OnApplicationPause(bool isPaused) { }

    protected virtual void OnApplicationFocus(bool isFocused) { }

    protected virtual void OnApplicationQuit() { }

    /// <summary>Lets the engine's own components join their registries whatever a subclass overrides.</summary>
    private protected virtual void OnRunningChanged(bool isRunning) { }

    /// <summary>Runs whichever callbacks the present flags call for. Those may change the flags again.</summary>
    internal void Settle()
    {
        if (!_isCreated && Object.IsActive && !IsDying)
        {
            _isCreated = true;
            Log.Guard(static component => component.OnCreate(), this);
        }
        if (!Object.IsActive)
            StopAllRoutines();

        var shouldRun = _isCreated && Enabled && Object.IsActive && !IsDying;
        if (shouldRun == IsActiveAndEnabled)
            return;
        IsActiveAndEnabled = shouldRun;
        OnRunningChanged(shouldRun);
        if (shouldRun)
        {
            Runtime.Join(this, needsStart: !_isStarted);
            Log.Guard(static component => component.OnEnable(), this);
        }
        else
        {
            Runtime.Leave(this);
            Log.Guard(static component => component.OnDisable(), this);
        }
    }

    internal void Run(FramePhase phase)
    {
        if (!_isStarted)
        {
            _isStarted = true;
            OnStart();
        }
        if (!IsActiveAndEnabled)
            return;
        switch (phase)
        {
            case FramePhase.Fixed:
                FixedUpdate();
                break;
            case FramePhase.Update:
                Update();
                break;
            case FramePhase.Late:
                LateUpdate();
                break;
        }
    }

    internal void ReceivePause(bool isPaused) => OnApplicationPause(isPaused);

    internal void ReceiveFocus(bool isFocused) => OnApplicationFocus(isFocused);

    internal void ReceiveQuit() => OnApplicationQuit();
}
