/*
 * Holds one hex with its building and stored goods, and can be refilled for one hex after another.
 * The position decides the chunk id, and loading refuses a record whose position does not match
 * its chunk.
 */
namespace Hexhold.Storage;

/// <summary>A hex, as saved. Its building has type 0 when there is none.</summary>
public sealed class HexProgressData
{
    public int posX;
    public int posY;
    public HexType type;
    public int variant;
    public int playerID;
    public double time;
    public bool isWait;
    public BuildProgressData build = new();
    public List<ItemProgressData> store = [];

    public HexProgressData SetValues(
        int posX,
        int posY,
        HexType type,
        int variant,
        int playerID,
        double time,
        bool isWait
    )
    {
        this.posX = posX;
        this.posY = posY;
        this.type = type;
        this.variant = variant;
        this.playerID = playerID;
        this.time = time;
        this.isWait = isWait;
        return this;
    }

    public HexProgressData Clear()
    {
        // This only empties the item lists, so pooled items must be released beforehand.
        build.Clear();
        store.Clear();
        return SetValues(0, 0, default, 0, 0, 0, false);
    }
}
