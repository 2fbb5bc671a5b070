namespace Hexhold.Workbench;

/// <summary>Flies one item's icon between two drop points.</summary>
internal sealed class DropTest : Component
{
    public required Item item;
    public DropPointType startPoint;
    public DropPointType endPoint;

    /// <summary>Seconds before the flight.</summary>
    public int group;

    public void Fly() => DropManager.Drop(item, startPoint, endPoint, delay: group, amountInGroup: 0);
}
