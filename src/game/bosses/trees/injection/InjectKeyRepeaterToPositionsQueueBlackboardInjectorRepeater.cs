namespace Hexhold.Bosses;

/// <summary>Walks numbered queues of positions.</summary>
public sealed class InjectKeyRepeaterToPositionsQueueBlackboardInjectorRepeater(
    string prefix,
    BlackboardInjectorDecorator<ITargetsQueue<Vector2>> injector
) : InjectPrefixPlusLoopIndexRepeater<ITargetsQueue<Vector2>>(prefix, injector);
