namespace Hexhold.Bosses;

/// <summary>Walks the blackboard entries prefix0, prefix1 and so on, one a loop.</summary>
public class InjectPrefixPlusLoopIndexRepeater<T>(string prefix, BlackboardInjectorDecorator<T> injector)
    : Repeater<BlackboardInjectorDecorator<T>>(injector)
{
    protected override void BeforeChildStart() => child.injectedValueKey = prefix + currentLoop;
}
