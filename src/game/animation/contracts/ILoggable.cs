namespace Hexhold.Animation;

/// <summary>Something that names itself in the animation log.</summary>
public interface ILoggable
{
    string? logObjectName => GetType().Name;
    bool logEnableVerbose => false;
}
