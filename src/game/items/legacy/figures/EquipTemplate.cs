namespace Hexhold.Items;

/// <summary>The piece of figure that one type of hero wears for a fragment of equipment.</summary>
public sealed class EquipTemplate
{
    public HeroType heroType;
    public Template? template;
}
