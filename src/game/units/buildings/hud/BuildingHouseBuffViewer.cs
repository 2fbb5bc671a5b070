/*
 * Counts active production-time buffs and shows the icon while the count is above zero. Buffs of
 * other types and those bought by the user are ignored.
 */
namespace Hexhold.Units;

/// <summary>Shows an icon on a building while a house nearby speeds up its production.</summary>
public sealed class BuildingHouseBuffViewer : Component, IBuffAdapter
{
    internal SceneObject _houseBuffIcon = null!;
    private int _buffCount;

    public BuffType buffType => BuffType.UnitsProduceTime;

    public void AddBuff(Buff buff) => Count(buff, 1);

    public void RemoveBuff(Buff buff) => Count(buff, -1);

    protected override void OnEnable() => _houseBuffIcon.SetActive(_buffCount > 0);

    protected override void OnDisable() => _buffCount = 0;

    private void Count(Buff buff, int change)
    {
        if (buff.buffType != buffType || buff.isUserBuff)
            return;
        // Disabling resets the count, so a late removal must not push it to -1 and cancel out the
        // next buff.
        _buffCount = Math.Max(0, _buffCount + change);
        _houseBuffIcon.SetActive(_buffCount > 0);
    }
}
