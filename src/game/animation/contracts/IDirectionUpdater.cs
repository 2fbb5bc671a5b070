namespace Hexhold.Animation;

/// <summary>A source of view-direction changes.</summary>
public interface IDirectionUpdater
{
    Subscription DirectionUpdate_subscription { get; }
    int direction { get; }
}
