/*
 * Copies a number from the injected blackboard into the child whenever InitBehavior runs, which
 * BehaviorTreeBridge.Initialize does before it starts the tree. The blackboard must have been
 * injected by then.
 */
namespace Hexhold.Bosses;

/// <summary>Gives its child one of the character's design numbers when the tree starts.</summary>
public sealed class ParameterDecorator(string injectKey, ParameterizedBehaviorNode node)
    : BehaviorDecorator<ParameterizedBehaviorNode>(node),
        IDependencyReceiver<ParametersBlackboard>,
        IInitiableBehavior
{
    internal float _default;

    private ParametersBlackboard _parametersBlackboard = null!;

    public void Inject(ParametersBlackboard parameters) => _parametersBlackboard = parameters;

    public void InitBehavior()
    {
        // A missing key is logged but does not stop the tree; the child gets _default, which is 0
        // unless set.
        if (!_parametersBlackboard.TryGet(injectKey, out var value))
        {
            Log.Error($"Parameter with key `{injectKey}` wasn't found. So using default value");
            value = _default;
        }
        child.SetParameterValue(value);
    }
}
