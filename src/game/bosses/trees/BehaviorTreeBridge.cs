namespace Hexhold.Bosses;

/// <summary>Owns a character's copy of its tree, hands it its services and ticks it once a battle frame.</summary>
public sealed class BehaviorTreeBridge : Component
{
    internal BehaviorTree _treeAsset = null!;
    internal bool _startOnAwake;

    private UpdateToken? _update;

    public UpdateToken update =>
        _update ??= BattleManager.updater.PassiveSubscribe(UpdateRank.BehaviourTree, UpdateTree);

    private BehaviorTree _behaviorTree => field ??= BehaviorTree.Create(_treeAsset);

    public BehaviorTreeBridge Assign(VariableDictionary variables)
    {
        _behaviorTree.Assign(variables);
        return this;
    }

    public BehaviorTreeBridge Inject<T>(T dependency)
    {
        _behaviorTree.Inject(dependency);
        return this;
    }

    /// <summary>Starts the tree afresh; a pooled character calls it again for each life.</summary>
    public void Initialize()
    {
        _behaviorTree.InitBehaviorNodes();
        _behaviorTree.ExecuteTree();
        update.enabled = true;
    }

    public void Interrupt() => _behaviorTree.InterruptTreeExecution();

    protected override void OnCreate()
    {
        if (_startOnAwake)
            Initialize();
    }

    protected override void OnDisable() => _update?.enabled = false;

    protected override void OnDestroy() => _update?.Destroy();

    private void UpdateTree(UpdateToken token) => _behaviorTree.Update();
}
