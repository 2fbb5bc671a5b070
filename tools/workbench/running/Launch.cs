/*
 * Hosts one launch of a journey in its own process and turns the result into an exit code. Run
 * creates the journey and the launch, publishes the launch as Current and plays the steps. The
 * waits in those steps come back to Step, which advances the game by one fixed frame and throws if
 * an unexpected error was logged. The log handler only collects errors, so they surface at the
 * next check, inside the journey's own call stack. The clock and the findings go to the run folder
 * at the end, and the next launch resumes from that clock.
 */
using Hexhold.Desktop;

namespace Hexhold.Workbench;

/// <summary>One launch of a journey, inside its own process: the host that steps the game and watches its log.</summary>
internal sealed class Launch : IDisposable
{
    public const float FrameSeconds = 1 / 60f;

    private const string ClockNote = "clock";
    private const int LogLinesShown = 15;

    // Often enough to run the drawing code of every screen, seldom enough to keep journeys quick.
    private const int FramesPerUnwatchedDraw = 30;

    /// <summary>
    /// Used only while the folder holds no clock note, so that a run's calendar does not depend on
    /// the day it is played.
    /// </summary>
    private static readonly DateTime FirstStart = new(2030, 1, 7, 10, 0, 0, DateTimeKind.Utc);

    private readonly string? _pictures;
    private readonly bool _isWatched;
    private readonly DrawList _headlessFrame = new();
    private readonly List<string> _errors = [];
    /// <summary>
    /// A set, because the same faulty label may be met in several pictures of one launch.
    /// </summary>
    private readonly HashSet<string> _findings = [];
    private bool _hasQuit;

    private Launch(RunFolder folder, int index, string? pictures, bool isBare)
    {
        (Folder, _pictures) = (folder, pictures);
        // With a note, the calendar resumes five seconds after the reading that the previous
        // launch saved.
        Clock.Source = Calendar = new SteppedClock(
            folder.Remembers(ClockNote) ? folder.Recall<DateTime>(ClockNote).AddSeconds(5) : FirstStart
        );
        Application.DataDirectory = folder.DataDirectory;
        // Launch 0 gets seed 1 and launch 1 seed 2: replaying a launch repeats its seed, while a
        // restart within the journey gets another.
        Rng.Seed(index + 1);
        Log.Written += Note;
        if (pictures is null)
            return;
        Directory.CreateDirectory(pictures);
        _isWatched = Environment.GetEnvironmentVariable(VirtualScreen.UnwatchedVariable) is null;
        Window = isBare ? new GameWindow(isForPlay: false) : GameWindow.OpenForGame(isForPlay: false);
    }

    public static Launch Current { get; private set; } = null!;

    public RunFolder Folder { get; }

    public SteppedClock Calendar { get; }

    public GameWindow? Window { get; }

    /// <summary>
    /// Created on first use and then kept, so what a journey upsets before StartGame is what the
    /// game starts with.
    /// </summary>
    public ExternalServices Services => field ??= ExternalServices.CreateLocal(Folder.DataDirectory);

    public List<string> Logged { get; } = [];

    /// <summary>Errors with any of these texts are no failure.</summary>
    public List<string> ExpectedErrors { get; } = [];

    /// <summary>Only exceptions are a failure.</summary>
    public bool ToleratesErrors { get; set; }

    public static int Run(string journeyType, int index, string folder, string pictures)
    {
        // The journey is constructed before Current is set, so its constructor and field
        // initialisers cannot use the launch.
        var journey = (Journey)
            Activator.CreateInstance(Type.GetType(journeyType, throwOnError: true)!, nonPublic: true)!;
        using var launch = Current = new Launch(
            new RunFolder(folder),
            index,
            pictures == JourneyRun.Headless ? null : pictures,
            isBare: journey is FloorBenchmark
        );
        try
        {
            journey.Play(index);
            // Does nothing if the journey has quit already. The check after it catches errors
            // logged while quitting, which no further frame would report.
            launch.Quit();
            launch.FailOnErrors();
            return 0;
        }
        catch (Exception failure)
        {
            // The message of a LoggedError already carries the journey's stack lines; other
            // exceptions are printed in full.
            Console.WriteLine(
                $"Launch {index + 1} failed at frame {Time.Frame}: {(failure is LoggedError ? failure.Message : failure)}"
            );
            Console.WriteLine(
                string.Join(
                    '\n',
                    [
                        "The log ends:",
                        .. launch.Logged.TakeLast(LogLinesShown).Select(line => "  " + line.Split('\n')[0]),
                    ]
                )
            );
            launch.Picture($"{journey.Name}-failure");
            return 1;
        }
    }

    /// <summary>Runs one frame, and fails if it logged an unexpected error.</summary>
    public void Step()
    {
        Runtime.Step(FrameSeconds);
        // Unwatched, one frame in 30 is drawn, twice per second of game time, and into the draw
        // list instead of the window.
        if (_isWatched || Time.Frame % FramesPerUnwatchedDraw == 0)
            Draw(inWindow: _isWatched);
        if (_isWatched)
            Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds / 2));
        FailOnErrors();
    }

    /// <summary>Notes the texts that overflow or are too small to read now and, in a window, saves the frame.</summary>
    public void Picture(string name)
    {
        foreach (var label in Scenes.FindAll<Label>().Where(label => label.Enabled && label.CharacterCount > 0))
        {
            var subject = $"{label.Object.Path}: \"{label.Text.ReplaceLineEndings(" ")}\"";
            if (label.Overflows)
                _findings.Add($"overflow {subject}");
            else if (label.ShownSize < Kit.SmallestText && label.GetInParent<Canvas>() is not null)
                _findings.Add($"too small at {label.ShownSize:0.#} {subject}");
        }
        // Asks for the window even when nobody watches. Without a window, Draw falls back to the
        // draw list, so the drawing code still runs.
        Draw(inWindow: true, _pictures is null ? null : Path.Combine(_pictures, name + ".png"));
    }

    /// <summary>Does what closing the window does, once.</summary>
    public void Quit()
    {
        if (!_hasQuit)
            Application.AnnounceQuit();
        _hasQuit = true;
    }

    /// <summary>Leaves the notes that the next launch needs.</summary>
    public void SaveNotes()
    {
        // Journey.Crash calls this itself, because Environment.Exit skips the Dispose that
        // otherwise does.
        Folder.Remember(ClockNote, Clock.UtcNow);
        Folder.AddFindings([.. MissingContent.Entries.Select(entry => $"missing {entry}"), .. _findings]);
    }

    public void Dispose()
    {
        SaveNotes();
        Window?.Dispose();
    }

    private void Draw(bool inWindow, string? picturePath = null)
    {
        if (Window is null || !inWindow)
        {
            Graphics.Draw(_headlessFrame);
            return;
        }
        Window.Draw();
        if (picturePath is not null)
            Window.SavePicture(picturePath);
        Window.Present();
    }

    private void Note(LogLevel level, string message)
    {
        // Kept at any level for the failure report. The test below relies on LogLevel rising with
        // severity, and reads ToleratesErrors at the moment of logging.
        Logged.Add($"{level}: {message}");
        if (level >= (ToleratesErrors ? LogLevel.Exception : LogLevel.Error))
            _errors.Add(message);
    }

    public void FailOnErrors()
    {
        if (_errors.Count == 0)
            return;
        // An expected text may stand anywhere in the error. Expectations are read here and not at
        // logging, so one added before the next check still covers an error already logged.
        var unexpected = _errors.Where(error => !ExpectedErrors.Exists(error.Contains)).Distinct().Take(3).ToList();
        // Cleared before the throw, so that a later check does not raise the same errors again.
        _errors.Clear();
        if (unexpected.Count > 0)
            throw new LoggedError(string.Join('\n', ["the game logged", .. unexpected, .. JourneyFrames()]));
    }

    /// <summary>
    /// Takes the stack of the check, not of the logging. The lower-case word does not match the
    /// namespace Hexhold.Journeys; it matches a source path, which .NET adds to a stack line when
    /// debug symbols are present.
    /// </summary>
    private static IEnumerable<string> JourneyFrames() =>
        Environment
            .StackTrace.Split('\n')
            .Where(line => line.Contains("journeys"))
            .Take(4)
            .Select(line => $"while{line}");

    private sealed class LoggedError(string message) : Exception(message);
}
