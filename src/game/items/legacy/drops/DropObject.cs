namespace Hexhold.Items;

/// <summary>Names the item that a drop stands for.</summary>
public sealed record DropObject(ItemBase typeItem);
