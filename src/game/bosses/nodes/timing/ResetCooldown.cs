/*
 * The cooldown is looked up by key once, at injection, and that same object is restarted at each
 * start of the node.
 */
namespace Hexhold.Bosses;

/// <summary>Starts a named cooldown over.</summary>
public sealed class ResetCooldown(string cooldownKey) : BehaviorNode, IDependencyReceiver<IBlackBoard<Cooldown>>
{
    private Cooldown _bossCooldown = null!;

    public void Inject(IBlackBoard<Cooldown> cooldowns) => _bossCooldown = cooldowns.Get(cooldownKey);

    protected override void StartAction() => _bossCooldown.RestartCooldown();
}
