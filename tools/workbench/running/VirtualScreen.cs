using System.Diagnostics;

namespace Hexhold.Workbench;

/// <summary>An X server without a monitor, on the first free display.</summary>
internal sealed class VirtualScreen : IDisposable
{
    /// <summary>Set for a program whose window nobody watches.</summary>
    public const string UnwatchedVariable = "HEXHOLD_UNWATCHED";

    private readonly Process _server = Process.Start(
        DotNet.Command("Xvfb", "-displayfd", "1", "-screen", "0", "1920x1200x24", "-nolisten", "tcp", "-noreset")
    )!;

    public VirtualScreen()
    {
        _server.BeginErrorReadLine();
        Display =
            ":" + (_server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start."));
    }

    public string Display { get; }

    public static VirtualScreen? StartUnlessDisplayed() => Desktop.GameWindow.HasDisplay ? null : new VirtualScreen();

    /// <summary>Makes a program open its windows here.</summary>
    public ProcessStartInfo Show(ProcessStartInfo start)
    {
        start.Environment["DISPLAY"] = Display;
        start.Environment[UnwatchedVariable] = "1";
        return start;
    }

    // Asked to end rather than killed, so that it removes its socket.
    public void Dispose()
    {
        Process.Start("sh", ["-c", $"kill {_server.Id}"]).WaitForExit();
        _server.WaitForExit();
        _server.Dispose();
    }
}
