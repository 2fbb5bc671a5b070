namespace Hexhold.Items;

/// <summary>The base parameter values of an item at one rareness.</summary>
public sealed class ItemBaseRareness
{
    public RarenessType rarenessType;
    public List<ItemParam> listParams = [];
}
