using System.Diagnostics;
using Hexhold.Desktop;

namespace Hexhold.Workbench;

/// <summary>A journey that measures and prints lines of "name value", for ./dev bench.</summary>
public abstract class Benchmark : Journey
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(2);

    /// <summary>Whether its launches open a window.</summary>
    public virtual bool IsDrawn => false;

    /// <summary>Milliseconds since just before this launch's process was started.</summary>
    protected static double MillisecondsSinceLaunch =>
        Stopwatch.GetElapsedTime(Recall<long>(RunFolder.LaunchedAt)).TotalMilliseconds;

    protected static double ResidentMebibytes => Environment.WorkingSet / (1024.0 * 1024);

    /// <summary>Of the last frame that was drawn.</summary>
    protected static int DrawCalls => Launch.Current.Window!.DrawCalls;

    /// <summary>Prints a figure under this benchmark's name.</summary>
    protected void Report(string figure, double value) => Console.WriteLine($"{Name}.{figure} {value:0.###}");

    /// <summary>Runs one frame as the program does when it has no time to spare, with or without drawing it.</summary>
    protected static void RunFrame(bool drawn)
    {
        Runtime.Step(Launch.FrameSeconds);
        if (drawn)
            Launch.Current.Window!.Draw();
    }

    /// <summary>Runs the program's own loop, in real time and without its frame cap, up to a drawn frame in which the condition holds.</summary>
    protected static void RunProgramUntil(GameLoop loop, Func<bool> condition)
    {
        var start = Stopwatch.GetTimestamp();
        do
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < LongestWait, "The game did not get there.");
            loop.RunFrame();
            Launch.Current.FailOnErrors();
        } while (!condition());
        Launch.Current.Window!.Present();
    }

    /// <summary>Times frames one by one. What <paramref name="between"/> does before each is not measured.</summary>
    protected static FrameSample Measure(int frames, bool drawn, Action? between = null)
    {
        var milliseconds = new double[frames];
        var bytes = new long[frames];
        for (var i = 0; i < frames; i++)
        {
            between?.Invoke();
            var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            RunFrame(drawn);
            milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        Array.Sort(milliseconds);
        return new FrameSample(milliseconds[frames / 2], milliseconds[frames * 99 / 100], bytes);
    }

    /// <summary>Frame times in milliseconds, and what each frame allocated.</summary>
    protected readonly record struct FrameSample(double Median, double P99, long[] Bytes)
    {
        public double BytesPerFrame => Bytes.Average();
    }
}
