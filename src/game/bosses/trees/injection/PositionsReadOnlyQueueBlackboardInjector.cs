namespace Hexhold.Bosses;

/// <summary>Hands its child a queue of positions by key.</summary>
public sealed class PositionsReadOnlyQueueBlackboardInjector(string key, BehaviorNode node)
    : BlackboardInjectorDecorator<ITargetsQueue<Vector2>>(key, node);
