/*
 * Holds four plain numbers for one unit record. SetValues overwrites them all, so a pooled
 * instance can be refilled without Clear.
 */
namespace Hexhold.Storage;

/// <summary>One of a squad's unit records, as saved.</summary>
public sealed class UnitProgressData
{
    public int ID;
    public int baseID;
    public int level;
    public int amount;

    public UnitProgressData SetValues(int ID, int baseID, int level, int amount)
    {
        this.ID = ID;
        this.baseID = baseID;
        this.level = level;
        this.amount = amount;
        return this;
    }

    public UnitProgressData Clear() => SetValues(0, 0, 0, 0);
}
