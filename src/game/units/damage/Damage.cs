/*
 * Holds one blow from launch to landing, along with who aimed it and at whom. EmitFromPool hands
 * out a record with a fresh id, Register lists it with the manager, and the manager then ages it
 * while Pending, applies it once Triggered and releases it after that. Subclasses use Aim to fix
 * the damage and TryHitTarget to deliver it. Live ids and players are copied when the blow is
 * aimed, because the units may die or change sides before it lands.
 */
namespace Hexhold.Units;

/// <summary>A blow on its way: a pooled record that the <see cref="DamageManager"/> ages and applies.</summary>
public abstract class Damage
{
    private DamagePool? _pool;
    private bool _isKillingBlow;

    public enum States : byte
    {
        Cleared,
        Emitted,
        Pending,
        Triggered,
        Applied,
    }

    public States State { get; private set; }

    /// <summary>Unique within the battle; zero while pooled.</summary>
    public uint ID { get; private set; }
    public int DamageValue { get; protected set; }
    public DamageEmitter DamageEmitter { get; private set; } = DamageEmitter.None;
    public ICombatUnitPresenter? Attacker { get; private set; }
    public uint InitialAttackerLiveID { get; private set; }
    public Player InitialAttackerPlayer { get; private set; } = Player.None;
    public ICombatUnitPresenter? Target { get; private set; }
    public uint InitialTargetLiveID { get; private set; }
    public Player InitialTargetPlayer { get; private set; } = Player.None;
    public Vector3 FixedTargetPosition { get; private set; }
    /// <summary>
    /// Grows only while the blow is Pending, since the manager skips other states.
    /// </summary>
    public float Age { get; private set; }

    public static T EmitFromPool<T>(DamageManager damageManager, int initialPoolCapacity)
        where T : Damage, new()
    {
        var pool = damageManager.GetPool<T>(initialPoolCapacity);
        var damage = pool.Get();
        // The pool is remembered so that Release can return the record without knowing its type.
        damage._pool = pool;
        damage.ID = damageManager.GetUniqueDamageID();
        damage.State = States.Emitted;
        return (T)damage;
    }

    public static bool IsObjectAlive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ICombatUnitPresenter? unit) =>
        unit is { liveID: not 0 };

    public void Register(DamageManager manager)
    {
        // The manager accepts only Emitted records, so the state may change only after this call.
        manager.RegisterDamage(this);
        State = States.Pending;
    }

    public void SetAttacker(ICombatUnitPresenter? attacker)
    {
        Attacker = attacker;
        // Copied values outlive the unit: a later change of its live id shows that it is gone, and
        // the player and emitter still credit the hit.
        InitialAttackerLiveID = attacker?.liveID ?? 0;
        InitialAttackerPlayer = PlayerOf(attacker);
        DamageEmitter = attacker?.token.damageEmitter ?? DamageEmitter.None;
    }

    public void SetTarget(ICombatUnitPresenter? target)
    {
        Target = target;
        InitialTargetLiveID = target?.liveID ?? 0;
        InitialTargetPlayer = PlayerOf(target);
        FixedTargetPosition = Vector3.Zero;
    }

    public void SetTarget(Vector3 position)
    {
        // Comes first, because it also resets FixedTargetPosition.
        SetTarget(null);
        FixedTargetPosition = position;
    }

    /// <summary>
    /// An attacker aimed with live id 7 counts as alive only while it still reports 7. Zero means
    /// there was no living attacker to begin with.
    /// </summary>
    public bool IsAttackerAlive() => InitialAttackerLiveID != 0 && Attacker?.liveID == InitialAttackerLiveID;

    public bool IsTargetAlive() =>
        InitialTargetLiveID != 0 && Target?.model is not null && Target.liveID == InitialTargetLiveID;

    public virtual void Update(float deltaTime) => Age += deltaTime;

    public void Trigger() => State = States.Triggered;

    public virtual void Apply() => State = States.Applied;

    /// <summary>Goes back to the pool; a second release does nothing.</summary>
    public virtual void Release()
    {
        if (ID == 0)
            return;

        // The zero id makes a second Release return at once and makes the manager see its old
        // entry as cleared.
        ID = 0;
        DamageValue = 0;
        Age = 0;
        _isKillingBlow = false;
        SetAttacker(null);
        SetTarget(null);
        State = States.Cleared;
        // Last, because the pool may hand the record out again from here on.
        _pool?.Put(this);
    }

    public override string ToString()
    {
        var target = InitialTargetLiveID != 0 ? Target?.ToString() ?? "null" : FixedTargetPosition.ToString();
        return $"{GetType().Name}, id={ID}, state={State}, attacker={Attacker?.ToString() ?? "null"}, target={target}, damage={DamageValue}";
    }

    /// <summary>Fixes who hits whom and how hard; <paramref name="modifiers"/> is null for an unscaled blow.</summary>
    protected void Aim(
        int damageValue,
        ICombatUnitPresenter? attacker,
        ICombatUnitPresenter target,
        DamageManager? modifiers
    )
    {
        // A killing blow is a marker value, so it must not be scaled.
        _isKillingBlow = damageValue == CombatUnitModel.KillingBlow;
        DamageValue =
            attacker is null || modifiers is null || _isKillingBlow
                ? damageValue
                : (int)modifiers.GetModifiedDamage(attacker.token, target.token, damageValue);
        SetAttacker(attacker);
        SetTarget(target);
    }

    /// <summary>Hits the target unless it has changed sides since the blow was aimed.</summary>
    protected bool TryHitTarget(bool isMeleeHit)
    {
        if (Target?.model is not { } target || PlayerOf(Target) != InitialTargetPlayer)
            return false;

        // A dead attacker has no model to credit or to store leftover damage in, so the copied
        // player and emitter stand in.
        if (!IsAttackerAlive() || Attacker?.model is not { } attacker)
        {
            target.TakeHit(InitialAttackerPlayer, DamageValue, DamageEmitter);
            return true;
        }

        // Aim has already settled the damage, and the flag tells TakeHit so.
        var used = target.TakeHit(attacker, DamageValue, isMeleeHit, isModifiedDamage: true);
        // Unused damage carries over to the attacker's next scaled blow: 10 dealt with 7 used
        // leaves 3. A hit that used nothing, or a killing blow, leaves 0.
        attacker.damageLeft = used < 1 || _isKillingBlow ? 0 : DamageValue - used;
        return true;
    }

    private static Player PlayerOf(ICombatUnitPresenter? unit) => unit?.controller?.player ?? Player.None;
}
