namespace Hexhold.Items;

/// <summary>The descriptive block of an item definition.</summary>
public sealed class ItemInfo
{
    public int ID;
    public string name = "";
    public string desc = "";
    public Sprite? icon;
    public ItemGroup group;
    public SlotType slot;
    public int tier = 1;

    /// <summary>Above 1 the item stacks in inventory cells.</summary>
    public int pile;
    public AudioClip? soundGet;
    public AudioClip? soundPut;
}
