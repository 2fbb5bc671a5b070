/*
 * Looks the cooldown up by its key once, at injection, and asks that same object at each check.
 */
namespace Hexhold.Bosses;

/// <summary>Whether a named cooldown has run out.</summary>
public sealed class IsCooldownReady(string cooldownKey) : ConditionNode, IDependencyReceiver<IBlackBoard<Cooldown>>
{
    private Cooldown _bossCooldown = null!;

    public void Inject(IBlackBoard<Cooldown> cooldowns) => _bossCooldown = cooldowns.Get(cooldownKey);

    public override bool Check() => _bossCooldown.IsReady();
}
