namespace Hexhold.Storage;

/// <summary>A squad's task, as saved. Its map is -1 when it has no target hex.</summary>
public sealed class SquadTaskProgressData
{
    public SquadTaskType type;
    public int itemBaseID;
    public int amount;
    public int mapID;
    public Vector2Int targetHex;

    public SquadTaskProgressData SetValues(
        SquadTaskType type,
        int itemBaseID,
        int amount,
        int mapID,
        Vector2Int targetHex
    )
    {
        this.type = type;
        this.itemBaseID = itemBaseID;
        this.amount = amount;
        this.mapID = mapID;
        this.targetHex = targetHex;
        return this;
    }

    public SquadTaskProgressData Clear() => SetValues(default, 0, 0, 0, default);
}
