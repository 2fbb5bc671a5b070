namespace Hexhold.App;

// Wearing and selling equipment, forging it, and buying anvils and builders.
public sealed partial class GameManager
{
    private static void SaveArsenal() => WorldStatic.GetTownHex(BuildType.Arsenal)?.Save();

    private static void SaveHero(Hero hero) => Storage.SaveSquad(hero.GetInParent<Squad>(includeInactive: true));

    private static bool TryPay(ForgeAnvil purchase, BaseItem currency) =>
        User.TryPay(currency, currency == BaseItem.Money ? purchase.costUpgradeMoney : purchase.costUpgradeCrystals);

    private void EquipItem(object?[] args)
    {
        var (hero, item) = ((Hero)args[0]!, (Item)args[1]!);
        var arsenal = WorldStatic.GetArsenalContainer();
        if (arsenal.TakeSingleItem(item.ID) is null)
            return;
        if (hero.EquipItem(item) is { } displaced)
            arsenal.PutSingleItem(displaced);
        AnnounceEquipment(hero);
    }

    private void UnequipItem(object?[] args)
    {
        var (hero, item) = ((Hero)args[0]!, (Item)args[1]!);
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
        EventDispatcher.SendEvent(EventName.EquipUpdate, hero);
    }

    private void EquipItemSell(object?[] args)
    {
        var item = (Item)args[0]!;
        var hero = User.CurrentHero?.hero;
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
        EventDispatcher.SendEvent(EventName.EquipUpdate, hero);
    }

    private void CraftCreate(object?[] args)
    {
        var anvils = WorldStatic.GetTownForges(active: true);
        if (
            anvils.Find(hex => hex.buildMap is { status: BuildStatus.Idle, store.Count: 0 })
            is not { buildMap: { } forge } anvil
        )
        {
            OfferAnotherAnvil(anvils.Count);
            return;
        }

        // The inputs move first, because the change of status saves the town.
        var product = (ItemBase)args[1]!;
        if (!User.TryPay(product.recipe.inputItems))
            return;
        anvil.PutItems(forge.SetRecipe(product).inputItems);
        forge.status = BuildStatus.Produce;
        Storage.SaveTown();
        GlobalStoreController.Announce();
        EventDispatcher.SendEvent(EventName.CraftBegin, anvil);
        Tutor.SendCustomMessage("Tutorial.CraftBegin");
    }

    private static void OfferAnotherAnvil(int anvilsInUse)
    {
        if (anvilsInUse == ForgeSettings.MaxAnvils)
            PopupManager.ShowPopup<PopupMessage>(false).Init(Texts.Get("Popup.190"), "", null);
        else if (WorldStatic.GetTownForges(active: false).Find(hex => hex.buildMap is { level: < 1 }) is { } place)
            EventDispatcher.SendEvent(EventName.ForgeAnvilAdd, place);
    }

    private void CraftComplete(object?[] args) => User.AddCraftedItem((Item)args[0]!);

    private void CraftItemTake(object?[] args)
    {
        var item = (Item)args[0]!;
        if (
            WorldStatic.GetTownBuilds(BuildType.Forge).Find(forge => forge.store.FirstOrDefault() == item)
            is not { } anvil
        )
            return;
        anvil.storeContainer.Clear();
        EventDispatcher.SendEvent(EventName.RewardItem, item);
    }

    private void ForgeAnvilAdd(object?[] args)
    {
        int number = WorldStatic.GetTownForges(active: true).Count + 1;
        if (DataManager.DataSettings.forgeSettings.anvils.Find(anvil => anvil.ID == number) is not { } purchase)
            return;
        purchase.hex = (Hex)args[0]!;
        PopupManager.ShowPopup<PopupBuyForgeAnvil>(false).Init(purchase);
    }

    private void ForgeAnvilBuy(object?[] args)
    {
        var purchase = (ForgeAnvil)args[0]!;
        if (!TryPay(purchase, (BaseItem)args[1]!))
            return;
        EventDispatcher.SendEvent(EventName.SetBuildOnHex, purchase.hex, BuildType.Forge, 1);
        EventDispatcher.SendEvent(EventName.MoneyChanged);
        EventDispatcher.SendEvent(EventName.ForgeAnvilBought);
    }

    private void BuildersBuy(object?[] args)
    {
        if (!TryPay((ForgeAnvil)args[0]!, (BaseItem)args[1]!))
            return;
        User.builders++;
        EventDispatcher.SendEvent(EventName.MoneyChanged);
    }
}
