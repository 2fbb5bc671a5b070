/*
 * Asks the injected BossRage at each check and keeps no answer of its own.
 */
namespace Hexhold.Bosses;

/// <summary>Whether the boss rages.</summary>
public sealed class IsInRageMode : ConditionNode, IDependencyReceiver<BossRage>
{
    private BossRage _bossRage = null!;

    public void Inject(BossRage rage) => _bossRage = rage;

    public override bool Check() => _bossRage.IsInRageMode();
}
