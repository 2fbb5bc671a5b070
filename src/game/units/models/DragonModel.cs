/*
 * Keeps the dragon's armour in one observable number and derives its death from it. Both kinds of
 * hit end in the same subtraction, and the subscription made in the constructor then marks the
 * dragon dead when less than 1 is left.
 */
namespace Hexhold.Units;

/// <summary>The dragon's armour, breath and time over the field.</summary>
public sealed class DragonModel : CombatUnitModel
{
    private readonly IDisposable _subscriptions;

    public DragonModel(PlayerModel owner, TimeSpan actionTime, int armor, int damage, float fowSightRadius)
        : base(DamageSystem.WholeDamage, owner)
    {
        this.actionTime = actionTime;
        this.armor = new(armor);
        this.damage = damage;
        this.fowSightRadius = fowSightRadius;
        armorPerDragon = armor;
        // Or-ing keeps death final: armour that rises again does not revive the dragon.
        _subscriptions = this.armor.Subscribe(left => isDead.Value |= left < 1);
    }

    public int damage { get; }
    public float fowSightRadius { get; }
    public ObservableValue<int> armor { get; }
    public TimeSpan actionTime { get; }
    public int armorPerDragon { get; }

    public override void Dispose()
    {
        base.Dispose();
        _subscriptions.Dispose();
    }

    protected override int _TakeHit(int dmg)
    {
        // Capped at what is left, so a KillingBlow against 30 armour takes 30 and leaves 0.
        var taken = Math.Min(dmg, armor.Value);
        armor.Value -= taken;
        return taken;
    }

    protected override int _TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit) => _TakeHit(dmg);
}
