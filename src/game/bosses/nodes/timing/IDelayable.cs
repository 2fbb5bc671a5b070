namespace Hexhold.Bosses;

/// <summary>Tells a tree how long its character waits between attacks.</summary>
public interface IDelayable
{
    TimeSpan delay { get; }
}
