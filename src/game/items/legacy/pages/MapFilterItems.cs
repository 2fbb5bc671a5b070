namespace Hexhold.Items;

/// <summary>One page of an inventory: the instance id of the item in each cell.</summary>
public sealed class MapFilterItems
{
    public const int Empty = 0;
    public const int CellCount = 100;

    public FilterType filterType;

    /// <summary>A loaded page keeps the length that it was saved with.</summary>
    public int[] list = new int[CellCount];
}
