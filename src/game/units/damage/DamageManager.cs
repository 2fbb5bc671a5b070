namespace Hexhold.Units;

/// <summary>Ages the blows under way and lands them, at one fixed point of the battle frame.</summary>
public sealed class DamageManager
{
    private readonly Dictionary<Type, DamagePool> _pools = [];

    // A missed projectile's record is pooled at once and may be listed anew before the sweep. Each entry
    // keeps the id it was listed with, so that the stale one is not aged and applied as well.
    private readonly List<(uint ID, Damage Damage)> _damages;
    private readonly HashSet<uint> _damageIDs = [];
    private readonly DamageModifier _damageModifier;
    private uint _lastDamageID;

    public DamageManager(int capacity, DamageModifier damageModifier)
    {
        _damages = new(capacity);
        _damageModifier = damageModifier;
        damageModifier.Init();
    }

    /// <summary>How many blows are under way.</summary>
    public int Count => _damages.Count;

    public uint GetUniqueDamageID() => ++_lastDamageID;

    public DamagePool GetPool<T>(int capacity)
        where T : Damage, new()
    {
        if (_pools.TryGetValue(typeof(T), out var pool))
            return pool;

        pool = new DamagePool(capacity, static () => new T(), typeof(T).Name);
        pool.WarmUp(capacity);
        return _pools[typeof(T)] = pool;
    }

    public void RegisterDamage(Damage? damage)
    {
        if (damage is null)
            return;

        if (damage.ID == 0 || damage.State != Damage.States.Emitted)
            Log.Error("Can't register invalid damage: " + damage);
        else if (!_damageIDs.Add(damage.ID))
            Log.Error("Can't register duplicate damage: " + damage);
        else
            _damages.Add((damage.ID, damage));
    }

    /// <summary>The damage scaled for this pair of units, plus what the attacker's last hit left over.</summary>
    public float GetModifiedDamage(CombatUnitToken attacker, CombatUnitToken target, float damage) =>
        _damageModifier.GetModifier(attacker.damageEmitter, target.damageReciever) * damage
        + (attacker.presenter.model?.damageLeft ?? 0);

    public void Update(float deltaTime)
    {
        // Blows struck in answer to these wait for the next frame.
        var count = _damages.Count;
        for (var i = 0; i < count; i++)
        {
            if (StateAt(i) == Damage.States.Pending)
                _damages[i].Damage.Update(deltaTime);
        }
        for (var i = 0; i < count; i++)
        {
            if (StateAt(i) == Damage.States.Triggered)
                _damages[i].Damage.Apply();
        }
        Sweep();
    }

    public void Clear()
    {
        foreach (var (_, damage) in _damages)
            damage.Release();
        _damages.Clear();
        _damageIDs.Clear();
        _lastDamageID = 0;
    }

    private Damage.States StateAt(int index)
    {
        var (id, damage) = _damages[index];
        return damage.ID == id ? damage.State : Damage.States.Cleared;
    }

    private void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < _damages.Count; i++)
        {
            if (StateAt(i) == Damage.States.Applied)
                _damages[i].Damage.Release();

            if (StateAt(i) == Damage.States.Cleared)
                _damageIDs.Remove(_damages[i].ID);
            else
                _damages[kept++] = _damages[i];
        }
        _damages.RemoveRange(kept, _damages.Count - kept);
    }
}
