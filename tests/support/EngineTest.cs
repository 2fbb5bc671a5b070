using System.Runtime.CompilerServices;

// The engine is one static machine.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Hexhold.Tests;

/// <summary>A test with a fresh engine and data directory, which fails if an error that it did not expect is logged.</summary>
/// <remarks>Make scene objects in the constructor: a subclass's field initialisers run before the engine is reset.</remarks>
public abstract class EngineTest : IDisposable
{
    protected const float FrameSeconds = 1 / 60f;

    private readonly List<string> _errors = [];
    private readonly List<string> _expected = [];

    protected EngineTest()
    {
        Runtime.Reset();
        Rng.Seed(1);
        Clock.Source = Calendar;
        Application.DataDirectory = DataDirectory;
        Log.Written += Note;
    }

    protected string DataDirectory { get; } = Directory.CreateTempSubdirectory("hexhold-test-").FullName;

    protected SteppedClock Calendar { get; } = new(new DateTime(2030, 1, 7, 10, 0, 0, DateTimeKind.Utc));

    /// <summary>Every line logged so far.</summary>
    protected List<string> Logged { get; } = [];

    public virtual void Dispose()
    {
        Log.Written -= Note;
        Runtime.Reset();
        Directory.Delete(DataDirectory, recursive: true);
        GC.SuppressFinalize(this);
        if (_errors.Find(error => !_expected.Exists(error.Contains)) is { } unexpected)
            Assert.Fail($"Logged: {unexpected}");
        if (_expected.Find(text => !_errors.Exists(error => error.Contains(text))) is { } absent)
            Assert.Fail($"No error with \"{absent}\" was logged.");
    }

    protected static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Runtime.Step(FrameSeconds);
    }

    /// <summary>Runs the frames of that much real time.</summary>
    protected static void Seconds(float seconds) => Step((int)MathF.Ceiling(seconds / FrameSeconds - 1e-3f));

    /// <summary>Runs frames until the condition holds, and fails when that takes too long.</summary>
    protected static void Until(
        Func<bool> condition,
        [CallerArgumentExpression(nameof(condition))] string what = "",
        float seconds = 30
    )
    {
        for (var frames = seconds / FrameSeconds; !condition(); frames--)
        {
            Assert.True(frames > 0, $"Waited {seconds} s in vain for {what}.");
            Step();
        }
    }

    /// <summary>An error with this text must be logged at some point of the test, and is no failure.</summary>
    protected void ExpectError(string text) => _expected.Add(text);

    /// <summary>Presses and releases the mouse button at a screen point.</summary>
    protected static void Click(Vector2 point)
    {
        Input.ReportMove(point);
        Input.ReportButton(true);
        Input.ReportButton(false);
        Step(2);
    }

    private void Note(LogLevel level, string message)
    {
        Logged.Add(message);
        if (level >= LogLevel.Error)
            _errors.Add(message);
    }
}
