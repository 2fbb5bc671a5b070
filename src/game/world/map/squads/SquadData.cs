namespace Hexhold.WorldMap;

/// <summary>The saved state of a squad: a hero of the player, an enemy hero or a caravan.</summary>
public sealed class SquadData
{
    /// <summary>False keeps a hero whom the player has not bought yet off the map.</summary>
    public bool isActive;
    public int ID;
    public int indexMap;
    public int posX;
    public int posY;
    public int playerID;
    public HeroData? heroData;

    /// <summary>The warriors that a default squad starts with.</summary>
    public List<UnitData> units = [];

    /// <summary>The goods carried; a live squad shares these records with its items.</summary>
    public List<ItemData> items = [];

    public SquadData() { }

    public SquadData(SquadProgressData record)
    {
        isActive = record.isActive;
        ID = record.ID;
        indexMap = record.mapID;
        posX = record.posX;
        posY = record.posY;
        playerID = record.playerID;
        heroData = new HeroData(record.heroData);
        units = record.units.ConvertAll(unit => new UnitData(unit));
        items = record.items.ConvertAll(item => new ItemData(item));
    }
}
