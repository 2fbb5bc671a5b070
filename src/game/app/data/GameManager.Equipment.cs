/*
 * Carries out the player's dealings with equipment, anvils and builders. The methods share a
 * pattern: check that the item, place or money is there, change the state, save where needed, then
 * send an event so that others can react. Items move between the arsenal, the hero and the anvils,
 * and are taken from one place before they are put in another. Buying an anvil takes two steps,
 * ForgeAnvilAdd to make the offer and ForgeAnvilBuy to pay for it.
 */
namespace Hexhold.App;

// Wearing and selling equipment, forging it, and buying anvils and builders.
public sealed partial class GameManager
{
    private static void SaveArsenal() => WorldStatic.GetTownHex(BuildType.Arsenal)?.Save();

    /// <summary>
    /// A hero is stored as part of its squad, so the whole squad is saved. Inactive objects are
    /// included so that a hidden squad is found too.
    /// </summary>
    private static void SaveHero(Hero hero) => Storage.SaveSquad(hero.GetInParent<Squad>(includeInactive: true));

    /// <summary>
    /// Any currency other than Money is charged the crystal price.
    /// </summary>
    private static bool TryPay(ForgeAnvil purchase, BaseItem currency) =>
        User.TryPay(currency, currency == BaseItem.Money ? purchase.costUpgradeMoney : purchase.costUpgradeCrystals);

    private void EquipItem(Hero hero, Item item)
    {
        var arsenal = WorldStatic.GetArsenalContainer();
        // Taking the item out first proves that it is there, so a repeated request ends here and
        // cannot equip it twice.
        if (arsenal.TakeSingleItem(item.ID) is null)
            return;
        // An item that had to make room goes back to the arsenal instead of being lost.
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

    /// <summary>
    /// Looks in the arsenal first and then among the current hero's equipment, and pays only if the
    /// item was found in one of them.
    /// </summary>
    private void EquipItemSell(Item item)
    {
        var hero = User.CurrentHero?.hero;
        // The cast drops the fraction: a sale cost of 12.9 pays 12.
        int price = (int)item.GetParamValue(ParamType.SaleCost);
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
        // Sent even if nothing was sold or there is no current hero, so receivers must accept
        // null.
        HeroEvents.EquipUpdate.Send(hero);
    }

    private void CraftCreate(Hex? place, ItemBase product)
    {
        var anvils = WorldStatic.GetTownForges(active: true);
        // An idle anvil whose store still holds something is not free; its finished item must be
        // taken first.
        if (
            anvils.Find(hex => hex.buildMap is { status: BuildStatus.Idle, store.Count: 0 })
            is not { buildMap: { } forge } anvil
        )
        {
            OfferAnotherAnvil(anvils.Count);
            return;
        }
        // Payment comes only after a free anvil is found, so a full forge costs the player
        // nothing.
        if (!User.TryPay(product.recipe.inputItems))
            return;
        anvil.PutItems(forge.SetRecipe(product).inputItems);
        forge.status = BuildStatus.Produce;
        Storage.SaveTown();
        GlobalStoreController.Announce();
        ForgeEvents.CraftBegin.Send(anvil);
        Tutor.SendCustomMessage("Tutorial.CraftBegin");
    }

    private static void OfferAnotherAnvil(int anvilsInUse)
    {
        // At the limit a message is shown. Below it, the first inactive forge place with a level
        // under 1 is proposed, and without such a place nothing happens.
        if (anvilsInUse == ForgeSettings.MaxAnvils)
            PopupManager.ShowPopup<PopupMessage>(false).Init(Texts.Get("Popup.190"), "", null);
        else if (WorldStatic.GetTownForges(active: false).Find(hex => hex.buildMap is { level: < 1 }) is { } place)
            ForgeEvents.ForgeAnvilAdd.Send(place);
    }

    private void CraftComplete(Item item) => User.AddCraftedItem(item);

    private void CraftItemTake(Item item)
    {
        if (
            WorldStatic.GetTownBuilds(BuildType.Forge).Find(forge => forge.store.FirstOrDefault() == item)
            is not { } anvil
        )
            return;
        // The store is emptied before the reward is announced, so a second call for the same item
        // finds no anvil and gives nothing.
        anvil.storeContainer.Clear();
        ShopEvents.RewardItem.Send(item);
    }

    private void ForgeAnvilAdd(Hex place)
    {
        // Offers are numbered by the anvil they add: with two active anvils, the offer with ID 3
        // is shown. If there is no such offer, no popup opens.
        int number = WorldStatic.GetTownForges(active: true).Count + 1;
        if (DataManager.DataSettings.forgeSettings.anvils.Find(anvil => anvil.ID == number) is not { } purchase)
            return;
        // The offer carries the place through the popup to ForgeAnvilBuy, which needs it to know
        // where to build.
        purchase.hex = place;
        PopupManager.ShowPopup<PopupBuyForgeAnvil>(false).Init(purchase);
    }

    private void ForgeAnvilBuy(ForgeAnvil purchase, BaseItem currency)
    {
        if (!TryPay(purchase, currency))
            return;
        BuildingEvents.SetBuildOnHex.Send(purchase.hex!, BuildType.Forge, 1);
        ShopEvents.MoneyChanged.Send();
        ForgeEvents.ForgeAnvilBought.Send();
    }

    /// <summary>
    /// The offer serves only as a price here, so its hex need not be set.
    /// </summary>
    private void BuildersBuy(ForgeAnvil offer, BaseItem currency)
    {
        if (!TryPay(offer, currency))
            return;
        User.builders++;
        ShopEvents.MoneyChanged.Send();
    }
}
