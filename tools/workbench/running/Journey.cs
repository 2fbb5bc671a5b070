namespace Hexhold.Workbench;

/// <summary>
/// Plays the real game as a person would. Each launch runs in a fresh process on the same data directory and ends as if
/// the window were closed. A failed assertion, an exception or an unexpected error in the log fails the journey.
/// </summary>
public abstract class Journey : Hands
{
    /// <summary>What ./dev calls it.</summary>
    public abstract string Name { get; }

    internal int LaunchCount => Launches.Length;

    protected abstract Action[] Launches { get; }

    /// <summary>The outside world of this launch; a journey may upset it before or after <see cref="StartGame"/>.</summary>
    protected static ExternalServices Outside => Launch.Current.Services;

    protected static string DataDirectory => Launch.Current.Folder.DataDirectory;

    /// <summary>Every line logged in this launch.</summary>
    protected static IReadOnlyList<string> Logged => Launch.Current.Logged;

    internal void Play(int launch) => Launches[launch]();

    /// <summary>Errors with this text do not fail the journey from now on.</summary>
    protected static void ExpectError(string text) => Launch.Current.ExpectedErrors.Add(text);

    /// <summary>Closes the game now, so that the journey can go on to look at files or let time pass.</summary>
    protected static void QuitGame() => Launch.Current.Quit();

    /// <summary>Ends the launch as a power cut would: nothing more is saved.</summary>
    protected static void Crash()
    {
        Launch.Current.SaveNotes();
        Environment.Exit(0);
    }

    /// <summary>Keeps a value, as JSON, for a later launch.</summary>
    protected static void Remember<T>(string key, T value) => Launch.Current.Folder.Remember(key, value);

    protected static T Recall<T>(string key) => Launch.Current.Folder.Recall<T>(key);
}
