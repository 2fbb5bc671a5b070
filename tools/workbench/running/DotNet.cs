using System.Diagnostics;

namespace Hexhold.Workbench;

/// <summary>Starts other programs with their output captured.</summary>
internal static class DotNet
{
    public static ProcessStartInfo Run(string assembly, params string[] arguments) =>
        Command("dotnet", [assembly, .. arguments]);

    public static ProcessStartInfo Command(string program, params string[] arguments) =>
        new(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };

    /// <summary>Acts on this process's own display, and gives what the tool printed.</summary>
    public static string XDoTool(params string[] arguments) =>
        Finish(Process.Start(Command("xdotool", arguments))!, TimeSpan.FromMinutes(1)).Output.Trim();

    /// <summary>Waits for a process, killing it at the time limit.</summary>
    public static (int ExitCode, string Output) Finish(Process process, TimeSpan timeLimit)
    {
        using (process)
        {
            var (output, errors) = (process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
            if (process.WaitForExit(timeLimit))
                return (process.ExitCode, output.Result + errors.Result);
            process.Kill(entireProcessTree: true);
            return (-1, $"{output.Result}{errors.Result}Killed after {timeLimit.TotalSeconds:0} s.\n");
        }
    }
}
