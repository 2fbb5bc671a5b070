namespace Hexhold.Animation;

/// <summary>Something that can be started and stopped.</summary>
public interface IPlayable
{
    bool isReady { get; }
    bool isPlaying { get; }
    bool Play();
    bool Stop();
}
