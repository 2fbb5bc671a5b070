namespace Hexhold.Bosses;

/// <summary>The life of a node, as its parent drives it: started, updated once a tick, then finished or failed.</summary>
public interface IBehaviorNode
{
    void OnStart();
    NodeStatus OnUpdate();
    void OnFinish();
    void OnFail();
}
