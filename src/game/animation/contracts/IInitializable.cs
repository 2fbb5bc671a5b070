namespace Hexhold.Animation;

/// <summary>Something that must be set up before use, and remembers a failure.</summary>
public interface IInitializable
{
    bool isInitialized { get; }
    bool isError { get; set; }
    bool Initialize();
}
