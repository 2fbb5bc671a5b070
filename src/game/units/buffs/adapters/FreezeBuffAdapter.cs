/*
 * Hands each freeze straight to the unit's move and attack adapters, which a plain Freeze buff
 * would not reach through Buffable, and counts the freezes in force.
 */
namespace Hexhold.Units;

/// <summary>A freeze slows both walking and fighting, and tints the unit while any freeze holds it.</summary>
public abstract class FreezeBuffAdapter<TMove, TAttack> : Component, IBuffAdapter
    where TMove : Component, IBuffAdapter
    where TAttack : Component, IBuffAdapter
{
    private TMove _moveAdapter = null!;
    private TAttack _attackAdapter = null!;
    private int _freezes;

    public BuffType buffType => BuffType.Freeze;

    public void AddBuff(Buff buff)
    {
        _moveAdapter.AddBuff(buff);
        _attackAdapter.AddBuff(buff);
        _freezes++;
        SetTint(true);
    }

    public void RemoveBuff(Buff buff)
    {
        _moveAdapter.RemoveBuff(buff);
        _attackAdapter.RemoveBuff(buff);
        // Of two freezes, the first to end leaves 1 and keeps the tint.
        if (--_freezes == 0)
            SetTint(false);
    }

    protected abstract void SetTint(bool isFrozen);

    protected override void OnCreate()
    {
        _moveAdapter = Object.Require<TMove>();
        _attackAdapter = Object.Require<TAttack>();
    }

    /// <summary>
    /// Buffable drops its buffs on disabling without calling RemoveBuff, so the count must restart
    /// here.
    /// </summary>
    protected override void OnDisable() => _freezes = 0;
}
