namespace Hexhold.WorldMap;

/// <summary>The saved state of one hex.</summary>
public sealed class HexData
{
    public string name;
    public HexType type;
    public int variant;
    public int posX;
    public int posY;
    public int playerID;

    /// <summary>The world time of the hex's last tick.</summary>
    public double time;

    /// <summary>The player has paused production.</summary>
    public bool isWait;
    public BuildData? buildData;

    /// <summary>Goods delivered for construction and production.</summary>
    public List<ItemData> store = [];

    public HexData(int posX, int posY, HexType type, int playerID)
    {
        name = $"{type} {posX}_{posY}";
        this.type = type;
        this.posX = posX;
        this.posY = posY;
        this.playerID = playerID;
    }

    public HexData(HexProgressData record)
        : this(record.posX, record.posY, record.type, record.playerID)
    {
        variant = record.variant;
        time = record.time;
        isWait = record.isWait;
        if (record.build.type != BuildType.None)
            buildData = new BuildData(record.build);
        store = [.. record.store.Where(item => item.amount != 0).Select(item => new ItemData(item))];
    }

    public Vector2Int position => new(posX, posY);

    public bool isImpassable => IsImpassable(type);

    public static bool IsImpassable(HexType type) =>
        type is HexType.MountainsImpassable or HexType.Swamp or HexType.Water;

    /// <summary>A fresh record of the same place, building and goods.</summary>
    public HexData Clone() =>
        new(posX, posY, type, playerID) { buildData = buildData?.Clone(), store = CopyStore(store) };

    internal static List<ItemData> CopyStore(List<ItemData> items) =>
        items.ConvertAll(item => new ItemData(item) { listParams = item.CloneListParams() });
}
