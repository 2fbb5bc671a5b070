/*
 * Keeps a hero's health in a field of its own, apart from the garrison it inherits as a building.
 * Hits and leeching move that field between 0 and ttx.health, and when a hit brings it to 0 the
 * garrison takes a KillingBlow through the base class. OnSpawn switches the life clock on,
 * OnDespawn switches it off, and Dispose destroys its token.
 */
namespace Hexhold.Units;

/// <summary>A hero: health of its own and a life clock. Its one-warrior garrison is what the computer weighs.</summary>
public class HeroModel : BuildingModel
{
    internal Pace movePace;
    private readonly UpdateToken _update;
    private int _health;

    public HeroModel(PlayerModel owner, HeroTTX heroTTX)
        : base(owner, MakeBuildingTTX(heroTTX))
    {
        ttx = heroTTX;
        _health = heroTTX.health;
        lifeTime = new(heroTTX.lifeTime);
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.HeroLifeTime, CountDown);
    }

    public new HeroTTX ttx { get; }

    /// <summary>Seconds left on the field; it runs on below zero while the hero fades.</summary>
    public ObservableValue<float> lifeTime { get; }
    public float moveSpeed => movePace.Speed(ttx.moveSpeed);

    public static BuildingTTX MakeBuildingTTX(HeroTTX heroTTX)
    {
        var stats = BuildingTTX.Create(BuildType.None);
        stats.health = heroTTX.health;
        stats.attackDamage = heroTTX.attackDamage;
        stats.attackInterval = heroTTX.attackInterval;
        return stats;
    }

    public void OnSpawn() => _update.enabled = true;

    public void OnDespawn()
    {
        _update.enabled = false;
        // Empties the health only; the garrison and isDead are not touched here.
        SetHealth(0);
    }

    public void Leech(int value)
    {
        SetHealth(_health + value);
        onHealthRestored.OnNext(value);
    }

    public override int GetHealth() => _health;

    public override void SetHealth(int value) => _health = Math.Clamp(value, 0, ttx.health);

    public override void Dispose()
    {
        base.Dispose();
        _update.Destroy();
    }

    protected override int _TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit)
    {
        // A hero is a BuildingModel too, so it has to be left out here, or heroes could not hurt
        // each other in melee.
        var isGarrisonStrikingBack = isMeleeHit && offencer is BuildingModel and not HeroModel;
        return isGarrisonStrikingBack ? 0 : _TakeHit(dmg);
    }

    protected override int _TakeHit(int dmg)
    {
        SetHealth(_health - dmg);
        if (_health == 0)
            base._TakeHit(KillingBlow);
        // The whole blow counts as used even when it exceeds the health: 50 against 20 returns 50.
        return dmg;
    }

    private void CountDown(UpdateToken update) => lifeTime.Value -= update.deltaTime;
}
