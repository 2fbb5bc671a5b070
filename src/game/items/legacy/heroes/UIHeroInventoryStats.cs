namespace Hexhold.Items;

/// <summary>A place for a hero's figures that shows none: <see cref="PopupHeroInventory"/> lists them itself.</summary>
public sealed class UIHeroInventoryStats : Component
{
    public readonly List<UIHeroStat> _heroStats = [];

    public void InitStats(Hero hero) { }
}
