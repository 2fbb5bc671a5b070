/*
 * Keeps the buffs in force on one unit and passes each to the adapters on the same object that
 * serve its type. Add and Remove tell the same adapters, so what a buff gave is taken back in
 * full. Two update subscriptions do the rest: one hands this object to the unit's token, the other
 * sends expired buffs through Remove.
 */
namespace Hexhold.Units;

/// <summary>Holds a unit's buffs, hands them to the adapters beside it and expires them.</summary>
public sealed class Buffable : Component, IBuffable
{
    private readonly List<Buff> _buffs = [];
    private IBuffAdapter[] _buffAdapters = [];
    private UpdateToken _injectBuffable = null!;
    private UpdateToken _updateState = null!;

    public CombatUnitPresenter unit { get; private set; } = null!;

    public bool HasBuff(Buff buff) => _buffs.Contains(buff);

    public bool HasBuff(BuffType type) => _buffs.Exists(buff => buff.buffType == type);

    public bool HasUserBuff() => _buffs.Exists(static buff => buff.isUserBuff);

    public void Add(Buff buff)
    {
        // Buffs are equal when their IDs are, so adding the same one again changes nothing.
        if (HasBuff(buff) || unit.controller.player == Player.Neutral)
            return;

        var isTaken = false;
        foreach (var adapter in _buffAdapters)
        {
            if (!Serves(adapter, buff))
                continue;
            adapter.AddBuff(buff);
            isTaken = true;
        }
        // A buff that no adapter serves is not stored.
        if (!isTaken)
            return;

        _buffs.Add(buff);
        _updateState.enabled = true;
    }

    public void Remove(Buff buff)
    {
        if (!_buffs.Remove(buff))
            return;

        foreach (var adapter in _buffAdapters)
        {
            if (Serves(adapter, buff))
                adapter.RemoveBuff(buff);
        }
        _updateState.enabled = _buffs.Count > 0;
    }

    protected override void OnCreate()
    {
        unit = Object.Require<CombatUnitPresenter>();
        _buffAdapters = [.. Object.GetAll<IBuffAdapter>()];
        _injectBuffable = BattleManager.updater.PassiveSubscribe(UpdateRank.InjectBuffableIntoToken, InjectIntoToken);
        _updateState = BattleManager.updater.PassiveSubscribe(UpdateRank.UpdateBuffable, ExpireBuffs);
    }

    protected override void OnEnable() => _injectBuffable.enabled = true;

    // The adapters are not told: the model that they changed leaves with this life.
    protected override void OnDisable()
    {
        _buffs.Clear();
        _injectBuffable.enabled = _updateState.enabled = false;
    }

    protected override void OnDestroy()
    {
        _injectBuffable.Destroy();
        _updateState.Destroy();
    }

    /// <summary>
    /// The buff must carry all flags of the adapter: AttackSpeed | Defence is 20, and 20 &amp; 16
    /// == 16 reaches a Defence adapter.
    /// </summary>
    private static bool Serves(IBuffAdapter adapter, Buff buff) =>
        (buff.buffType & adapter.buffType) == adapter.buffType;

    private void InjectIntoToken(UpdateToken update)
    {
        // Without a token the subscription stays enabled and tries again at the next update.
        if (unit.token is null)
            return;
        unit.token.SetBuffable(this);
        update.enabled = false;
    }

    private void ExpireBuffs(UpdateToken update)
    {
        // Runs backwards because Remove shortens the list.
        for (var i = _buffs.Count - 1; i >= 0; i--)
        {
            if (_buffs[i].IsExpired(update.timeNow))
                Remove(_buffs[i]);
        }
    }
}
