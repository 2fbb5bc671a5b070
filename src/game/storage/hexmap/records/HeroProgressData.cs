namespace Hexhold.Storage;

/// <summary>A squad's hero, as saved; all zero when there is none.</summary>
public sealed class HeroProgressData
{
    public int ID;
    public int baseID;
    public int level;
    public int exp;
    public List<ItemProgressData> equipment = [];

    public HeroProgressData SetValues(int ID, int baseID, int level, int exp)
    {
        this.ID = ID;
        this.baseID = baseID;
        this.level = level;
        this.exp = exp;
        return this;
    }

    public HeroProgressData Clear()
    {
        equipment.Clear();
        return SetValues(0, 0, 0, 0);
    }
}
