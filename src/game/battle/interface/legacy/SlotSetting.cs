namespace Hexhold.BattleInterface;

/// <summary>The pictures of one kind of slot on the item panel.</summary>
public sealed record SlotSetting(SlotType slotType, Sprite icon, Sprite iconShine);
