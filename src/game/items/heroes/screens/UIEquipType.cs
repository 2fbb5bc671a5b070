namespace Hexhold.Items;

/// <summary>The pictures of an empty slot.</summary>
public sealed record UIEquipType(SlotType slotType, Sprite iconUnselect, Sprite iconSelect);
