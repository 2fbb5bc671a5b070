using System.Diagnostics;
using System.Runtime.InteropServices;
using Hexhold.App;
using Hexhold.Services;

namespace Hexhold.Desktop;

/// <summary>The game as a program: one data folder, one window, one loop.</summary>
internal static class Program
{
    private static readonly TimeSpan MinimisedNap = TimeSpan.FromMilliseconds(50);

    // Work that the game does a step per frame runs undrawn for this long between pictures.
    private static readonly TimeSpan LongestHurry = TimeSpan.FromMilliseconds(50);

    private static int Main()
    {
        if (!GameWindow.HasDisplay)
            return Refuse("Hexhold needs a graphical display, and none was found.");
        using var folder = DataFolder.TryOpen(DataFolder.DefaultPath, out var problem);
        if (folder is null)
            return Refuse(problem);

        Application.SystemLanguage = SystemLanguage.Detect();
        Application.UrlRequested += OpenInBrowser;
        Rng.Seed(Random.Shared.Next());
        using var terminate = QuitOn(PosixSignal.SIGTERM);
        using var interrupt = QuitOn(PosixSignal.SIGINT);
        using var window = new GameWindow();
        using var audio = new AudioDevice();
        using var services = ExternalServices.CreateLocal(folder.Path);

        GameStart.Run(services);
        RunFrames(window, audio);
        Application.AnnounceQuit();
        return 0;
    }

    private static void RunFrames(GameWindow window, AudioDevice audio)
    {
        var lastFrame = Stopwatch.GetTimestamp();
        while (!window.IsCloseRequested && !Application.IsQuitRequested)
        {
            window.ReadInput();
            var frame = Stopwatch.GetTimestamp();
            var delta = (float)Stopwatch.GetElapsedTime(lastFrame, frame).TotalSeconds;
            lastFrame = frame;
            if (Application.IsPaused)
            {
                Runtime.PassPaused(delta);
                audio.Update();
                Thread.Sleep(MinimisedNap);
                continue;
            }

            Runtime.Step(delta);
            while (Application.IsHurrying && Stopwatch.GetElapsedTime(frame) < LongestHurry)
                Runtime.Step(0);
            audio.Update();
            window.Draw();
            window.Present();

            var spare = TimeSpan.FromSeconds(1.0 / Application.TargetFrameRate) - Stopwatch.GetElapsedTime(frame);
            if (spare > TimeSpan.Zero)
                Thread.Sleep(spare);
        }
    }

    private static PosixSignalRegistration QuitOn(PosixSignal signal) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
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
        Console.Error.WriteLine(reason);
        return 1;
    }
}
