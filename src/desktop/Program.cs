/*
 * Runs the game from start to exit code: 0 after a normal end, 1 after a refusal or an error. Main
 * checks for a display, takes the data folder and hands over to Play, which sets process-wide
 * state, then opens window, loop and services, and stays in the loop until it returns. What Play
 * throws is logged in Main and shown by Refuse. The loop's end, the X11 session and Windows all
 * lead to Quit, which lets only the first of them through.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Hexhold.App;
using Hexhold.Services;

namespace Hexhold.Desktop;

/// <summary>The game as a program: one data folder, one window, one loop.</summary>
internal static class Program
{
    private static bool _hasQuit;

    private static int Main()
    {
        if (!GameWindow.HasDisplay)
            return Refuse("Hexhold needs a graphical display, and none was found.");
        // Stays open until Main returns, even while an error notice is on screen.
        using var folder = DataFolder.TryOpen(DataFolder.DefaultPath);
        if (folder is null)
            return Refuse("Hexhold is already running.");
        try
        {
            Play(folder.Path);
            return 0;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return Refuse(
                $"Hexhold has met an error and had to close.\n{exception.GetBaseException().Message}\n\n"
                    + $"The log is in {Application.ShownDataDirectory}"
            );
        }
    }

    private static void Play(string dataFolder)
    {
        // From here the window library finds its files: see NativePath.
        Environment.CurrentDirectory = Content.Root;
        Application.SystemLanguage = SystemLanguage.Detect();
        Application.UrlRequested += OpenInBrowser;
        Rng.Seed(Random.Shared.Next());
        using var terminate = QuitOn(PosixSignal.SIGTERM);
        using var interrupt = QuitOn(PosixSignal.SIGINT);
        using var hangUp = QuitOn(PosixSignal.SIGHUP);
        // Disposal runs backwards: services, loop, window, and last the signal handlers.
        using var window = GameWindow.OpenForGame();
        using var loop = new GameLoop(window);
        using var services = ExternalServices.CreateLocal(dataFolder);

        Log.Info($"Hexhold {Application.Version} on {RuntimeInformation.OSDescription}");
        GameStart.Run(services);
        X11Session.BeforeItEnds(Quit);
        WindowsMessages.Hear(Quit);
        loop.Run();
        Quit();
    }

    private static void Quit()
    {
        if (_hasQuit)
            return;
        // Set before the announcement, so a call that comes back here during it ends at once.
        _hasQuit = true;
        Application.AnnounceQuit();
    }

    private static PosixSignalRegistration QuitOn(PosixSignal signal) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
                // No loop runs behind a notice, so the signal itself ends the program.
                if (Notice.IsShown)
                    return;
                // Without this the runtime would end the process once the handler returns.
                context.Cancel = true;
                Application.Quit();
            }
        );

    private static void OpenInBrowser(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    }

    private static int Refuse(string reason)
    {
        Notice.Show(reason);
        return 1;
    }
}
