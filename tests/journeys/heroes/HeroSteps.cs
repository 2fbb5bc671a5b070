using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What a player does on the screens of heroes and the forge.</summary>
public static class HeroSteps
{
    public const int IronSword = 11;
    public const int SteelSword = 12;
    public const int SwordsTab = 6;

    public static Hero CurrentHero => User.CurrentHero!.hero;

    public static List<Item> Arsenal => WorldStatic.GetArsenalStore();

    public static PopupHeroInventory OpenHeroScreen() => OpenFromHeroButton<PopupHeroInventory>("Gear");

    public static PopupHeroArmy OpenArmy() => OpenFromHeroButton<PopupHeroArmy>("Army");

    /// <summary>Opens the forge from the town's buttons.</summary>
    public static PopupCraft OpenForge()
    {
        Click("HUD/Forge");
        return WaitFor<PopupCraft>();
    }

    /// <summary>Starts a recipe on the first anvil of the open forge.</summary>
    public static void Craft(int itemID, int tab)
    {
        Click("Anvil1/Owned");
        Click($"Recipes/Kind{tab}");
        Click($"Recipe{itemID}/Craft");
    }

    /// <summary>The same, looking through the tabs for it.</summary>
    public static void Craft(ItemBase item)
    {
        Click("Anvil1/Owned");
        for (var tab = 1; !IsShown($"Recipe{item.ID}"); tab++)
            Click($"Recipes/Kind{tab}");
        ScrollAndClick($"Recipe{item.ID}/Craft");
    }

    /// <summary>Puts an item of the arsenal on the hero of the open hero screen.</summary>
    public static void Equip(int itemID)
    {
        var slot = DataManager.GetItemBase(itemID)!.slot;
        if (!IsShown($"Cells/Item{itemID}"))
            Click($"Slots/{slot}");
        Click($"Cells/Item{itemID}");
        Click("PopupItemInfo/Equip");
        WaitUntil(() => !IsShown("PopupItemInfo"), "the item to be put on");
    }

    public static Item Make(int itemID, RarenessType rareness)
    {
        var item = DataManager.CreateItem(itemID, 1)!;
        item.CreateParams(rareness);
        return item;
    }

    /// <summary>A shortcut: an item appears in the arsenal.</summary>
    public static void Bestow(int itemID, RarenessType rareness) => ShopEvents.RewardItem.Send(Make(itemID, rareness));

    /// <summary>A purchase that cannot be paid has opened the shop at its coins; the player leaves it again.</summary>
    public static void LeaveTheCoinsSection()
    {
        var shop = WaitFor<PopupShopNew>();
        Assert.Equal(shop.ScrollEnd, shop.ScrollPosition);
        MapSteps.Dismiss(shop);
    }

    private static T OpenFromHeroButton<T>(string entry)
        where T : PopupBase
    {
        Click("HeroButton/Current");
        Click($"HeroButton/{entry}");
        return WaitFor<T>();
    }
}
