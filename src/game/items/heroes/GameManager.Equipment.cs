/*
 * Moves equipment between the arsenal and a hero, or turns it into money. Each path first checks
 * that the expected holder has the item, so that a repeated request neither duplicates it nor pays
 * twice. Holders that changed are saved before EquipUpdate tells the listeners.
 */
namespace Hexhold.App;

// Wearing and selling equipment.
public sealed partial class GameManager
{
    private static void SaveArsenal() => WorldStatic.GetTownHex(BuildType.Arsenal)?.Save();

    private static void SaveHero(Hero hero) => Storage.SaveSquad(hero.GetInParent<Squad>(includeInactive: true));

    private void EquipItem(Hero hero, Item item)
    {
        var arsenal = WorldStatic.GetArsenalContainer();
        if (arsenal.TakeSingleItem(item.ID) is null)
            return;
        // Without this the displaced item would be in neither place, as the hero has already let
        // go of it.
        if (hero.EquipItem(item) is { } displaced)
            arsenal.PutSingleItem(displaced);
        AnnounceEquipment(hero);
    }

    private void UnequipItem(Hero hero, Item item)
    {
        if (!hero.equipments.Contains(item))
            return;
        hero.UnequipItem(item);
        WorldStatic.GetArsenalContainer().PutSingleItem(item);
        AnnounceEquipment(hero);
    }

    private static void AnnounceEquipment(Hero hero)
    {
        SaveHero(hero);
        SaveArsenal();
        HeroEvents.EquipUpdate.Send(hero);
    }

    private void EquipItemSell(Item item)
    {
        var hero = User.CurrentHero?.hero;
        var price = (int)item.GetParamValue(ParamType.SaleCost);
        if (WorldStatic.GetArsenalContainer().TakeSingleItem(item.ID) is not null)
        {
            SaveArsenal();
            User.money += price;
        }
        else if (hero is not null && hero.equipments.Contains(item))
        {
            hero.UnequipItem(item);
            SaveHero(hero);
            User.money += price;
        }
        // Sent even if neither holder had the item, and with a null hero when none is current.
        HeroEvents.EquipUpdate.Send(hero);
    }
}
