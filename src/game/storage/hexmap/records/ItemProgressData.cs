/*
 * Holds one item as plain values. A loaded hex or squad loses any item whose three parameter lists
 * differ in length, so a parameter must be added to all of them together.
 */
namespace Hexhold.Storage;

/// <summary>An item, as saved. The three parameter lists run in parallel.</summary>
public sealed class ItemProgressData
{
    public int ID;
    public int baseID;
    public int amount;
    public bool isNew;
    public List<ParamType> paramType = [];
    public List<float> paramValue = [];
    public List<bool> paramIsPercent = [];

    public ItemProgressData SetValues(int ID, int baseID, int amount, bool isNew)
    {
        this.ID = ID;
        this.baseID = baseID;
        this.amount = amount;
        this.isNew = isNew;
        return this;
    }

    public ItemProgressData Clear()
    {
        // The lists are emptied in place, so a pooled record keeps using them.
        paramType.Clear();
        paramValue.Clear();
        paramIsPercent.Clear();
        return SetValues(0, 0, 0, false);
    }
}
