namespace Hexhold.Items;

/// <summary>One look of an item: the piece a hero of some type wears, or a pile of goods at one fill level.</summary>
public sealed class TemplateSet
{
    public HeroType heroType;
    public HeroEquipmentType equipmentType;
    public Template? equipmentTemplate;
}
