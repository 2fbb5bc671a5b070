/*
 * Holds the kind, level and size of a group; a copy of another UnitData starts with ID 0, while
 * one built from a progress record takes over its ID.
 */
namespace Hexhold.WorldMap;

/// <summary>The saved state of a group of warriors.</summary>
public sealed class UnitData(int baseID, int level, int amount)
{
    public int ID;
    public int baseID = baseID;
    public int level = level;
    public int amount = amount;

    public UnitData(UnitData other)
        : this(other.baseID, other.level, other.amount) { }

    public UnitData(UnitProgressData record)
        : this(record.baseID, record.level, record.amount) => ID = record.ID;
}
