/*
 * Holds the plain values of one building inside a hex record. The hex record keeps one instance
 * and reuses it, so Clear must run before each refill.
 */
namespace Hexhold.Storage;

/// <summary>The building on a hex, as saved.</summary>
public sealed class BuildProgressData
{
    public BuildStatus status;
    public BuildType type;
    public int level;
    public float timer;
    public int indexRecipe;
    public int itemProduceBaseID;
    public List<ItemProgressData> items = [];

    /// <summary>Seconds left of the running production cycle; absent in older records.</summary>
    public float cycleTimer;

    public BuildProgressData SetValues(
        BuildStatus status,
        BuildType type,
        int level,
        int indexRecipe,
        int itemProduceBaseID,
        float timer
    )
    {
        this.status = status;
        this.type = type;
        this.level = level;
        this.indexRecipe = indexRecipe;
        this.itemProduceBaseID = itemProduceBaseID;
        this.timer = timer;
        return this;
    }

    public BuildProgressData Clear()
    {
        // SetValues touches neither the items nor the cycle timer, so without these resets a
        // reused record would carry them over from the previous building.
        items.Clear();
        cycleTimer = 0;
        return SetValues(default, default, 0, 0, 0, 0);
    }
}
