namespace Hexhold.Bosses;

/// <summary>Whether the first queued unit, which must be there, is now the boss's own or neutral.</summary>
public sealed class IsQueuedTargetAndOwnersPlayerSame : UnitQueueCondition, IDependencyReceiver<BossPresenter>
{
    private BossPresenter _boss = null!;

    public void Inject(BossPresenter boss) => _boss = boss;

    public override bool Check()
    {
        var owner = Queue.PeekTarget().controller;
        return owner == _boss.controller || owner.player == Player.Neutral;
    }
}
