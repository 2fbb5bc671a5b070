namespace Hexhold.Engine;

/// <summary>Runs one frame of everything, in a fixed order. A host calls <see cref="Step"/> and then draws.</summary>
public static class Runtime
{
    private static readonly PhaseList _starts = new(FramePhase.Start, "OnStart");
    private static readonly PhaseList _fixedUpdates = new(FramePhase.Fixed, "FixedUpdate");
    private static readonly PhaseList _updates = new(FramePhase.Update, "Update");
    private static readonly PhaseList _lateUpdates = new(FramePhase.Late, "LateUpdate");
    private static readonly List<(Entity Entity, double Due)> _doomed = [];
    private static readonly Queue<Action> _nextFrame = [];

    static Runtime() => R3.ObservableSystem.RegisterUnhandledExceptionHandler(Log.Exception);

    /// <summary>Raised by <see cref="Reset"/>, for static state outside the engine. Its listeners stay.</summary>
    public static event Action? WasReset;

    /// <summary>Runs a frame that began <paramref name="realDelta"/> seconds after the last.</summary>
    public static void Step(float realDelta)
    {
        Application.IsHurrying = false;
        Time.BeginFrame(realDelta);
        Input.BeginFrame();
        Scenes.Step();
        for (var due = _nextFrame.Count; due > 0; due--)
            Log.Guard(_nextFrame.Dequeue());
        _starts.Drain();

        while (Time.NextFixedStep())
        {
            _fixedUpdates.Run();
            Streams.Fixed.OnNext();
            Tween.StepAll(TweenPhase.Fixed);
            Routine.ResumeAll(Wait.FixedStep);
        }

        Log.Guard(Pointer.Step);
        _starts.Drain();
        _updates.Run();
        Streams.Update.OnNext();
        Routine.ResumeAll(null);
        Tween.StepAll(TweenPhase.Normal);

        _starts.Drain();
        _lateUpdates.Run();
        Streams.Late.OnNext();
        Tween.StepAll(TweenPhase.Late);
        Log.Guard(Canvas.ArrangeAll);

        Routine.ResumeAll(Wait.EndOfFrame);
        Streams.EndOfFrame.OnNext();
        DestroyDue();
        SaveVault.EndFrame();
    }

    /// <summary>Lets real time pass without frames, as while the window is minimised.</summary>
    public static void PassPaused(float seconds) => Time.PassPaused(seconds);

    /// <summary>Runs an action at the start of the next frame, whatever scene is loaded by then.</summary>
    public static void NextFrame(Action action) => _nextFrame.Enqueue(action);

    /// <summary>Destroys everything and rewinds the clocks, for a test that needs a fresh engine.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        _doomed.Clear();
        _nextFrame.Clear();
        Routine.Reset();
        Tween.Reset();
        Streams.Reset();
        MessageBroker.Reset();
        Input.Reset();
        Pointer.Reset();
        Texts.Reset();
        Application.Reset();
        Time.Reset();
        SaveVault.Reset();
        WasReset?.Invoke();
    }

    internal static void Join(Component component, bool needsStart)
    {
        if (needsStart)
            _starts.Add(component);
        _fixedUpdates.Add(component);
        _updates.Add(component);
        _lateUpdates.Add(component);
    }

    internal static void Leave(Component component)
    {
        _starts.Remove(component);
        _fixedUpdates.Remove(component);
        _updates.Remove(component);
        _lateUpdates.Remove(component);
    }

    internal static void DestroyLater(Entity entity, float delay) => _doomed.Add((entity, Time.PreciseNow + delay));

    /// <summary>Tells every component of every active object.</summary>
    internal static void Broadcast(Action<Component> tell)
    {
        foreach (var component in Scenes.FindAll<Component>())
        {
            if (!component.IsDestroyed)
                Log.Guard(tell, component);
        }
    }

    private static void DestroyDue()
    {
        for (var i = 0; i < _doomed.Count; i++)
        {
            if (_doomed[i].Due <= Time.PreciseNow)
                _doomed[i].Entity.DestroyNow();
        }
        _doomed.RemoveAll(static doomed => doomed.Entity.IsDestroyed);
    }
}
