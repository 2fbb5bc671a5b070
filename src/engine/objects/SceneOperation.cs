namespace Hexhold.Engine;

/// <summary>A scene load or unload that happens on a later frame. A routine can wait for it.</summary>
public sealed class SceneOperation : Wait
{
    private const float ReadyProgress = 0.9f;

    private readonly Action _perform;

    internal SceneOperation(Action perform) => _perform = perform;

    public event Action? Completed;

    /// <summary>Stays at 0.9 while activation is held back, and is 1 when done.</summary>
    public float Progress { get; private set; }

    /// <summary>While false, the operation waits just before it would change the scenes.</summary>
    public bool AllowActivation { get; set; } = true;

    public bool IsDone { get; private set; }

    public override bool IsOver => IsDone;

    internal void Advance()
    {
        var wasReady = Progress >= ReadyProgress;
        Progress = ReadyProgress;
        if (!wasReady || !AllowActivation)
            return;
        Log.Guard(_perform);
        Progress = 1;
        IsDone = true;
        Log.Guard(Completed);
    }
}
