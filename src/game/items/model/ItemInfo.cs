namespace Hexhold.Items;

/// <summary>The descriptive block of an item definition.</summary>
public sealed class ItemInfo
{
    /// <summary>The <see cref="pile"/> of everything but equipment, whose pieces each have figures of their own.</summary>
    public const int Stackable = 2;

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
