/*
 * Copies the character's damage into the wrapped attack before starting it, since the attack uses
 * that number as it starts; later changes wait for the next start.
 */
namespace Hexhold.Bosses;

/// <summary>Gives its attack the character's damage of the moment.</summary>
public sealed class AttackTargetInQueueWithInjectedDamage(AttackTargetInQueue attack)
    : BehaviorDecorator<AttackTargetInQueue>(attack),
        IDependencyReceiver<IDamageable>
{
    private IDamageable _damageable = null!;

    public void Inject(IDamageable damageable) => _damageable = damageable;

    protected override void StartAction()
    {
        child._damage = _damageable.damage;
        child.OnStart();
    }
}
