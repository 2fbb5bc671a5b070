namespace Hexhold.UI;

/// <summary>The sorting order of whatever draws this object.</summary>
public abstract class SortingOrderAdapter : Component
{
    /// <summary>Added to the order that the depth sorter computes.</summary>
    public int sortingPriority;

    public abstract int sortingOrder { set; }
}
