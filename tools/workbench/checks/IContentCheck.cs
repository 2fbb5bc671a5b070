namespace Hexhold.Workbench;

/// <summary>A rule that the content must keep, run by ./dev check in a fresh engine without a started game.</summary>
public interface IContentCheck
{
    /// <summary>One line for each breach, saying where it is.</summary>
    IEnumerable<string> Run();
}
