/*
 * Starts forge jobs, hands over finished items and sells further anvils. A craft goes to the first
 * idle active anvil with an empty store; when there is none, the request turns into an offer to
 * buy another. Buying takes two steps: ForgeAnvilAdd stores the hex in the purchase and opens the
 * popup, then ForgeAnvilBuy takes the payment and builds on that hex.
 */
namespace Hexhold.App;

// Forging, and buying anvils.
public sealed partial class GameManager
{
    private void CraftCreate(Hex? place, ItemBase product)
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
        // Payment comes after the search for an anvil, so a request that finds none free costs the
        // player nothing.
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
        if (anvilsInUse == ForgeSettings.MaxAnvils)
            PopupManager.ShowPopup<PopupMessage>(false).Init(Texts.Get("Popup.190"), "", null);
        else if (WorldStatic.GetTownForges(active: false).Find(hex => hex.buildMap is { level: < 1 }) is { } place)
            ForgeEvents.ForgeAnvilAdd.Send(place);
    }

    private void CraftComplete(Item item) => User.AddCraftedItem(item);

    private void CraftItemTake(Item item)
    {
        // An item that is not first in some forge's store ends here, without a reward.
        if (
            WorldStatic.GetTownBuilds(BuildType.Forge).Find(forge => forge.store.FirstOrDefault() == item)
            is not { } anvil
        )
            return;
        anvil.storeContainer.Clear();
        ShopEvents.RewardItem.Send(item);
    }

    private void ForgeAnvilAdd(Hex place)
    {
        // With two active anvils the entry with ID 3 is looked up; if the settings have no such
        // entry, no popup opens.
        var number = WorldStatic.GetTownForges(active: true).Count + 1;
        if (DataManager.DataSettings.forgeSettings.anvils.Find(anvil => anvil.ID == number) is not { } purchase)
            return;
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
}
