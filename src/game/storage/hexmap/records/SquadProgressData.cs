/*
 * Holds a squad with its hero, units, goods and tasks in one reusable record. ID and map must
 * agree with the chunk id and group it is stored under, or loading refuses it. Units and pocket
 * units are separate lists: the first keeps id and level for each entry, the second only a
 * definition and an amount.
 */
namespace Hexhold.Storage;

/// <summary>A squad or caravan, as saved. Its first task is the current one.</summary>
public sealed class SquadProgressData
{
    public bool isActive;
    public int ID;
    public int mapID;
    public int posX;
    public int posY;
    public int playerID;
    public HeroProgressData heroData = new();
    public List<UnitProgressData> units = [];
    public List<ItemProgressData> items = [];
    public List<SquadTaskProgressData> tasks = [];
    public List<PocketUnit> pocketUnits = [];

    public SquadProgressData SetValues(bool isActive, int ID, int mapID, int posX, int posY, int playerID)
    {
        this.isActive = isActive;
        this.ID = ID;
        this.mapID = mapID;
        this.posX = posX;
        this.posY = posY;
        this.playerID = playerID;
        return this;
    }

    public SquadProgressData Clear()
    {
        heroData.Clear();
        units.Clear();
        items.Clear();
        tasks.Clear();
        pocketUnits.Clear();
        return SetValues(false, 0, 0, 0, 0, 0);
    }

    public override string ToString()
    {
        // A base ID of 0 means no hero, so the hero part is left out.
        var hero = heroData.baseID == 0 ? "" : $" heroID={heroData.ID}";
        return $"{nameof(SquadProgressData)}(ID={ID} mapID={mapID} pos=({posX},{posY}) player={playerID}{hero})";
    }

    /// <summary>A number of live units of one definition.</summary>
    public struct PocketUnit(int baseID, int amount)
    {
        public int baseID = baseID;
        public int amount = amount;
    }
}
