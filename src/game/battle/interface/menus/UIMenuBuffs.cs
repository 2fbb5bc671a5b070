/*
 * Lays out the choices for a building that already stands, adding one UIMenuBuffItem per place on
 * the ring. A mill or a castle gets a single defence buff at the top; other types get two buffs
 * and a third place for demolition, at 0, 120 and 240 degrees.
 */
namespace Hexhold.BattleInterface;

/// <summary>The menu of a standing building: its buffs and, for most, demolition.</summary>
public sealed class UIMenuBuffs : RadialMenu
{
    public static readonly Template<UIMenuBuffs> Template = new(() => Build<UIMenuBuffs>(140f));

    private const float Step = 120f;

    public void SetData(BuildingPresenterProxy building, Vector3 localPosition)
    {
        PlaceAt(localPosition);
        var stats = building.concreteModel?.ttx;
        if (building.buildingType is BuildType.Mill or BuildType.Castle)
        {
            AddItem<UIMenuBuffItem>("Buff0").SetData(building, stats?.GetBuffTTX(BuffType.Defence), 0f);
            return;
        }

        // A missing model or a list with fewer than two buffs yields null, which the item shows as
        // a lock.
        for (var i = 0; i < 2; i++)
            AddItem<UIMenuBuffItem>($"Buff{i}").SetData(building, stats?.buffs.ElementAtOrDefault(i), i * Step);
        var last = AddItem<UIMenuBuffItem>("Demolish");
        if (building.buildingType == BuildType.Ruin)
            last.SetData(2f * Step);
        else
            last.SetData(building, Sprites.Get("icons/demolish"), 2f * Step);
    }
}
