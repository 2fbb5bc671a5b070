namespace Hexhold.Bosses;

/// <summary>Hands a boss's tree and animator what their template has for them beyond the builder's own wiring.</summary>
public sealed class BossOutfit(Action<BehaviorTreeBridge> equip) : Component, IDependencyReceiver<BehaviorTreeBridge>
{
    public void Inject(BehaviorTreeBridge tree) => equip(tree);
}
