using System.Diagnostics;
using Hexhold.Storage;

namespace Hexhold.Desktop;

/// <summary>The frames of the running program: input in, a step of the game, sound and a picture out.</summary>
public sealed class GameLoop(GameWindow window) : IDisposable
{
    private static readonly TimeSpan MinimisedNap = TimeSpan.FromMilliseconds(50);

    // Work that the game does a step per frame runs undrawn for this long between pictures.
    private static readonly TimeSpan LongestHurry = TimeSpan.FromMilliseconds(50);

    // Behind another window the game runs on, but drawing it is most of the work and few look at it.
    private static readonly TimeSpan UnwatchedPicturePeriod = TimeSpan.FromSeconds(1 / 6.0);
    private static readonly TimeSpan AttentionSpan = TimeSpan.FromSeconds(1);

    private readonly AudioDevice _audio = new();
    private readonly SleepWatch _sleep = new();
    private long? _frameStart;
    private long _lastPicture;
    private long _lastAttention;
    private Vector2 _lastMouse;

    /// <summary>Runs frames at the game's frame rate until the player or the game ends it.</summary>
    public void Run()
    {
        while (!Application.IsQuitRequested && !(window.IsCloseRequested && !HoldsUpQuitting()))
            RunPacedFrame();
    }

    /// <summary>Runs one frame and waits out the rest of its time.</summary>
    public void RunPacedFrame()
    {
        var start = Stopwatch.GetTimestamp();
        RunFrame();
        var period = Application.IsPaused ? MinimisedNap : TimeSpan.FromSeconds(1.0 / Application.TargetFrameRate);
        var spare = period - Stopwatch.GetElapsedTime(start);
        if (spare > TimeSpan.Zero)
            Thread.Sleep(spare);
    }

    /// <summary>Runs one frame in real time, and after it those that the game hurries on to. A minimised window draws nothing.</summary>
    public void RunFrame()
    {
        if (_sleep.CatchUp())
            _frameStart = null;
        window.ReadInput();
        var start = Stopwatch.GetTimestamp();
        var delta = (float)Stopwatch.GetElapsedTime(_frameStart ?? start, start).TotalSeconds;
        _frameStart = start;
        if (Application.IsPaused)
        {
            Runtime.PassPaused(delta);
            _audio.Update();
            return;
        }

        Runtime.Step(delta);
        while (Application.IsHurrying && Stopwatch.GetElapsedTime(start) < LongestHurry)
            Runtime.Step(0);
        _audio.Update();
        if (!IsWatched(start) && Stopwatch.GetElapsedTime(_lastPicture, start) < UnwatchedPicturePeriod)
            return;
        _lastPicture = start;
        window.Draw();
        window.Present();
    }

    public void Dispose() => _audio.Dispose();

    /// <summary>The reason is told in the window, so a minimised one has to come back.</summary>
    private bool HoldsUpQuitting()
    {
        if (!SaveFiles.HoldsUpQuitting())
            return false;
        window.Restore();
        return true;
    }

    /// <summary>The window has the keyboard, or the mouse has just moved over it.</summary>
    private bool IsWatched(long now)
    {
        if (Application.IsFocused || Input.MousePosition != _lastMouse)
            (_lastAttention, _lastMouse) = (now, Input.MousePosition);
        return Stopwatch.GetElapsedTime(_lastAttention, now) < AttentionSpan;
    }
}
