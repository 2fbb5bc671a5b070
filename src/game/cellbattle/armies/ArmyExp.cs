/*
 * Experience sits in one entry for each kind of warrior; a kind without an entry reads as 0, and
 * adding to it changes nothing.
 */
namespace Hexhold.CellBattle;

/// <summary>An army's experience, by kind of warrior.</summary>
public sealed class ArmyExp
{
    public List<ArmyUnitExp> units = [];

    public float GetExp(WarriorType warriorType) => Find(warriorType)?.exp ?? 0;

    public void AddExp(WarriorType warriorType, int exp) => Find(warriorType)?.exp += exp;

    public void Clear() => units.ForEach(unit => unit.exp = 0);

    private ArmyUnitExp? Find(WarriorType warriorType) => units.Find(unit => unit.warriorType == warriorType);
}
