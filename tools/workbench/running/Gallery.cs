namespace Hexhold.Workbench;

/// <summary>A journey that shows screens and takes their pictures, for ./dev shots. ./dev check runs it without a window.</summary>
public abstract class Gallery : Journey
{
    /// <summary>Lets what is opening come to rest, and takes its picture under the language's code.</summary>
    protected static void Shoot(string name)
    {
        WaitSeconds(0.8f);
        Picture($"{Texts.Language}-{name}");
    }
}
