using System.Text;

namespace Hexhold.Workbench;

/// <summary>How a journey went. Findings are faults of content seen on the way: missing names and overflowing texts.</summary>
internal sealed record Outcome(
    string Name,
    bool Passed,
    string Output,
    IReadOnlyList<string> Findings,
    TimeSpan Duration
)
{
    /// <summary>Prints the outcome in one piece and tells whether it counts as passed.</summary>
    public bool Print(bool findingsFail)
    {
        var passed = Passed && !(findingsFail && Findings.Count > 0);
        var text = new StringBuilder($"{(passed ? "ok  " : "FAIL")} {Name} ({Duration.TotalSeconds:0.0} s)\n{Output}");
        foreach (var finding in Findings)
            text.AppendLine($"     {finding}");
        Console.Write(text);
        return passed;
    }
}
