/*
 * Holds a building type's figures for one army, together with the buffs it offers.
 * DataManager.TryFillBuildingTTX later overwrites the levelled figures in place, which is why each
 * army and each battle needs its own copy.
 */
namespace Hexhold.BattleCore;

/// <summary>The stats of one type of building in one army.</summary>
public sealed class BuildingTTX : ConfigObject
{
    public BuildType type;
    public int level;
    public int health;
    public int attackDamage;
    public float attackInterval;
    public float attackDistance;
    public float bodyRadius = 1.2f;
    public float fowSightRadius = 2f;
    public float fowRevealRadius = 2f;
    public int produceAmount;
    public float produceInterval;
    public int unitsCapacity;

    /// <summary>Seconds per warrior lost while the garrison is over capacity; 0 loses none.</summary>
    public float unitsReduceInterval;

    public int constructionCost;
    public int capturePoints;
    public int lossPoints;
    public List<BuffTTX> buffs = [];
    public Sprite? constructionMenuIcon;

    public static BuildingTTX Create(BuildType type) => new() { type = type };

    public override void Init() { }

    public override BuildingTTX Clone()
    {
        // The shallow copy still shares the buff list, so the list and its records are cloned as
        // well; otherwise changing a buff in one battle would change the design data.
        var copy = (BuildingTTX)MemberwiseClone();
        copy.buffs = CloneAll(buffs);
        return copy;
    }

    /// <summary>
    /// Returns the first buff of that type in list order, or null if the building does not offer
    /// it.
    /// </summary>
    public BuffTTX? GetBuffTTX(BuffType buffType)
    {
        foreach (var buff in buffs)
        {
            if (buff.type == buffType)
                return buff;
        }
        return null;
    }

    public override string ToString() => $"{nameof(BuildingTTX)}({type})";
}
