/*
 * Holds the damage, number and spacing of arrow shots as a unit owned by a player. It is marked
 * dead on construction, and both hit handlers return 0, so a hit reports no damage taken.
 */
namespace Hexhold.Units;

/// <summary>The volleys of the arrows ability. It counts as dead so that nothing targets it.</summary>
public sealed class ArrowsLauncherModel : CombatUnitModel
{
    private readonly float _attackCoolDownSec;

    public ArrowsLauncherModel(PlayerModel owner, int damageByOneShot, int shotsCount, float attackCoolDownSec)
        : base(DamageSystem.WholeDamage, owner)
    {
        damage = damageByOneShot;
        this.shotsCount = shotsCount;
        _attackCoolDownSec = attackCoolDownSec;
        isDead.Value = true;
    }

    public int damage { get; }
    public int shotsCount { get; }
    public TimeSpan attackCoolDown => TimeSpan.FromSeconds(_attackCoolDownSec);

    protected override int _TakeHit(int dmg) => 0;

    protected override int _TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit) => 0;
}
