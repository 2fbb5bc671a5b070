namespace Hexhold.Items;

/// <summary>The look of one piece of equipment on one type of hero.</summary>
public sealed class HeroEquipmentItem
{
    public HeroType heroType;
    public Template? equipmentTemplate;
    public HeroEquipmentType equipmentType;
    public SlotType slotType;
}
