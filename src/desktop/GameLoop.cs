using System.Diagnostics;
using Hexhold.App;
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

    // A map that is only looked at needs half the pictures.
    private static readonly TimeSpan IdleSpan = TimeSpan.FromSeconds(30);

    private readonly AudioDevice _audio = new();
    private readonly SleepWatch _sleep = new();
    private long? _frameStart;
    private long _lastPicture;
    private long _lastInput = Stopwatch.GetTimestamp();
    private bool _wasFocused;
    private int _idleFrames;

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
        window.PresentWithin(period - Stopwatch.GetElapsedTime(start));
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
        if (!IsPictureDue(start))
            return;
        _lastPicture = start;
        window.Draw();

        // The next step of loading may be a long one.
        if (SceneLoader.IsActiveSplachScreen())
            window.Present();
    }

    public void Dispose() => _audio.Dispose();

    /// <summary>The reason is told in the window, so a minimised one has to come back.</summary>
    private bool HoldsUpQuitting()
    {
        if (!SaveFiles.WarnBeforeQuitting())
            return false;
        window.Restore();
        return true;
    }

    /// <summary>Whoever has just come, gone or touched anything gets every picture.</summary>
    private bool IsPictureDue(long now)
    {
        if (window.IsInUse || _wasFocused != Application.IsFocused)
            (_lastInput, _wasFocused) = (now, Application.IsFocused);
        var untouched = Stopwatch.GetElapsedTime(_lastInput, now);
        if (!Application.IsFocused)
            return untouched < AttentionSpan || Stopwatch.GetElapsedTime(_lastPicture, now) >= UnwatchedPicturePeriod;
        return untouched < IdleSpan || SceneLoader.IsShowGoingOn || ++_idleFrames % 2 == 0;
    }
}
