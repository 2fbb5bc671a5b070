namespace Hexhold.Units;

/// <summary>A unit's battle numbers, and the two ways in which it takes a hit.</summary>
public abstract class CombatUnitModel : IDisposable
{
    /// <summary>The damage of a blow that kills whatever it hits.</summary>
    public const int KillingBlow = int.MaxValue;

    // Hundreds of squads come and go that nobody listens to, so these are made on demand.
    private Signal<int>? _onDamageReceived;
    private Signal<int>? _onHealthRestored;

    protected CombatUnitModel(DamageSystem damageSystem, PlayerModel owner)
        : this(damageSystem, new ObservableValue<PlayerModel>(owner), new ObservableValue<bool>(false), null) { }

    protected CombatUnitModel(
        DamageSystem damageSystem,
        ObservableValue<PlayerModel> owner,
        ObservableValue<bool> isDead,
        Signal<int>? onDamageReceived
    )
    {
        this.damageSystem = damageSystem;
        this.owner = owner;
        this.isDead = isDead;
        _onDamageReceived = onDamageReceived;
    }

    public DamageSystem damageSystem { get; }
    public ObservableValue<PlayerModel> owner { get; }
    public ObservableValue<bool> isDead { get; }

    /// <summary>The damage that each hit used up.</summary>
    public Signal<int> onDamageReceived => _onDamageReceived ??= new();
    public Signal<int> onHealthRestored => _onHealthRestored ??= new();
    public CombatUnitToken combatUnitToken { get; set; } = null!;

    /// <summary>What this unit's last hit did not use up; it is added to the next.</summary>
    public float damageLeft { get; set; }

    /// <summary>Takes a hit from another unit and returns the damage used up.</summary>
    public int TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit, bool isModifiedDamage = false)
    {
        if (!isModifiedDamage)
            dmg = (int)
                BattleManager.instance!.damageManager.GetModifiedDamage(offencer.combatUnitToken, combatUnitToken, dmg);
        return Report(_TakeHit(offencer, dmg, isMeleeHit));
    }

    /// <summary>Takes a hit whose attacker is gone and returns the damage used up.</summary>
    public int TakeHit(Player offencerPlayer, int damage, DamageEmitter damageEmitter) => Report(_TakeHit(damage));

    public int Suicide() => TakeHit(Player.Player1, KillingBlow, DamageEmitter.None);

    public virtual void Dispose() => _onDamageReceived?.Dispose();

    protected abstract int _TakeHit(int dmg);

    protected abstract int _TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit);

    private int Report(int used)
    {
        _onDamageReceived?.OnNext(used);
        return used;
    }
}
