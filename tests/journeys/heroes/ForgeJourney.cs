/*
 * Four launches follow a sword through forging, wearing, trading, paging and filtering, driving
 * the screens by clicks and checking both the labels and the game's data. They build on what the
 * game keeps between them: FightAndTrade recalls the attack that ForgeAndWear remembered and takes
 * off the sword put on there. LeafThroughTheGrid counts on the arsenal being empty when it starts,
 * and FilterAndUnlock tops up whatever is left. OrderWithEveryAnvilAtWork is the last step of the
 * fourth launch and needs the first anvil already at work.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A sword is forged, worn, kept over a restart, felt in battle, replaced and sold.</summary>
public sealed class ForgeJourney : Journey
{
    public override string Name => "forge";

    protected override Action[] Launches => [ForgeAndWear, FightAndTrade, LeafThroughTheGrid, FilterAndUnlock];

    private static float Attack => CurrentHero.GetHeroParamValue(ParamType.Attack);

    /// <summary>Sprites that look alike share their place in the atlas.</summary>
    private static Rect WeaponShown => Find("Figure/weapon").Require<Image>().Sprite!.Uv;

    private static string[] PageNumbers => [.. FindAll("Pages/Page").Select(page => page.GetInChildren<Label>()!.Text)];

    private static void ForgeAndWear()
    {
        StartOnMap();
        GoToTown();
        var forge = OpenForge();
        Assert.Equal("Anvil2", Assert.Single(FindAll("ForSale")).Parent!.Name);

        var recipe = DataManager.GetItemBaseObject(IronSword)!.recipe;
        // Worked out before the order, so that a store of 50 with an input of 20 must read 30
        // afterwards. The same list serves again below, where a refused order must leave it
        // untouched.
        var left = recipe.inputItems.ConvertAll(input => InStore(input.baseID) - input.amount);
        Craft(IronSword, SwordsTab);
        Assert.Equal(left, recipe.inputItems.ConvertAll(input => InStore(input.baseID)));
        var time = TextOf("Anvil1/Progress/Time");
        WaitSeconds(2);
        // Ordinal order of the texts agrees with the order of times while both have the same
        // width, as "00:58" sorts before "01:00".
        Assert.True(string.CompareOrdinal(TextOf("Anvil1/Progress/Time"), time) < 0, "The anvil counts down.");
        Picture("forging");

        // An order for which no anvil is free takes nothing.
        Click("PopupCraft/ShowRecipes");
        Click($"Recipe{IronSword}/Craft");
        Dismiss(WaitFor<PopupBuyForgeAnvil>());
        Assert.Equal(left, recipe.inputItems.ConvertAll(input => InStore(input.baseID)));

        WaitUntil(() => IsShown("Anvil1/Take"), "the sword", recipe.time);
        // Read while the sword still lies on the anvil; its rareness is known only once it is in
        // the arsenal, so the colour is compared after the taking.
        var glow = Find("Anvil1/Glow").Require<Image>().Color;
        Click("Anvil1/Item");
        Find("PopupItemInfo/Take");
        Assert.False(IsShown("PopupItemInfo/Sell"));
        Click("PopupItemInfo/Take");
        Assert.Equal(GameSettings.GetCellColorRare(Assert.Single(Arsenal).rarenessType), glow);
        Assert.Equal(UIItemView.SelectTranslation(Arsenal[0].rarenessType), TextOf("PopupCraftComplete/Rareness"));
        Click("PopupCraftComplete");
        Find("Anvil1/Invitation");
        Dismiss(forge);

        ClickTownBuilding(BuildType.Castle);
        var screen = WaitFor<PopupHeroInventory>();
        // All three are read before the sword is put on, since the change has to show in the
        // hero's value, in the figure's sprite and in the label.
        var (attack, figure, shownAttack) = (Attack, WeaponShown, TextOf("Params/Attack/Value"));
        Equip(IronSword);
        Assert.True(Attack > attack);
        Assert.NotEqual(figure, WeaponShown);
        Assert.NotEqual(shownAttack, TextOf("Params/Attack/Value"));
        Assert.Empty(Arsenal);
        Click("RightHand/Selection");
        Dismiss(WaitFor<PopupItemInfo>());
        Picture("worn");
        Dismiss(screen);
        Remember("attack", Attack);
    }

    private static void FightAndTrade()
    {
        StartOnMap();
        Assert.Equal(Recall<float>("attack"), Attack, 0.001f);
        Bestow(SteelSword, RarenessType.Epic);
        var screen = OpenHeroScreen();
        Equip(SteelSword);

        // Putting on the steel sword sends the iron one back to the arsenal, where it is now the
        // only item. It is held here because its sale price is needed after it has left the store.
        var former = Assert.Single(Arsenal);
        var money = GameManager.User.money;
        Click($"Cells/Item{IronSword}");
        Click("PopupItemInfo/Sell");
        Assert.Equal(money + (int)former.GetParamValue(ParamType.SaleCost), GameManager.User.money);
        Assert.Empty(Arsenal);
        Dismiss(screen);

        // The cast drops the fraction, so an attack of 12.7 is expected in battle as 12.
        var attack = (int)Attack;
        BattleSteps.StartBattleNearHome();
        Assert.Equal(attack, BattleSteps.Human.armyConfig.heroTTX!.attackDamage);
    }

    private static void LeafThroughTheGrid()
    {
        StartOnMap();
        // Nineteen swords fill three pages of six and leave one on a fourth, which the sale below
        // can empty.
        for (var i = 0; i < 19; i++)
            Bestow(IronSword, RarenessType.Normal);
        OpenHeroScreen();
        Assert.True(IsShown("Items/Advice") && !IsShown("Items/Pages"));

        Click("Slots/RightHand");
        Assert.Equal(["1", "2", "3"], PageNumbers);
        // Three steps lead from page 1 to page 4, and the row of numbers has to move along from
        // 1-3 to 2-4.
        for (var i = 0; i < 3; i++)
            Click("Pages/Next");
        Assert.Equal(["2", "3", "4"], PageNumbers);
        ClickAt(((RectObject)Find("Cells/Empty")).ScreenRect.Center);
        Assert.False(IsShown("PopupItemInfo"));

        Click(Assert.Single(FindAll($"Cells/Item{IronSword}")));
        Click("PopupItemInfo/Sell");
        // With the nineteenth sword sold, eighteen remain: page 4 is gone, and the grid must show
        // the six of page 3 without a click.
        WaitUntil(() => FindAll($"Cells/Item{IronSword}").Count() == 6, "the grid to step back to the last page");
        Assert.Equal(["1", "2", "3"], PageNumbers);
    }

    private static void FilterAndUnlock()
    {
        StartOnMap();
        // Counts up to a total instead of adding a fixed number, because the swords left by the
        // launch before are still there.
        while (Arsenal.Count < 26)
            Bestow(IronSword, RarenessType.Normal);
        OpenForge();
        Click("PopupCraft/Arsenal");
        Assert.Equal(26, FindAll($"Tiles/Item{IronSword}").Count());
        Click("PopupArsenal/Tab1");
        Assert.Equal(25, FindAll("Tiles/Empty").Count());
        Click("PopupArsenal/Tab2");
        Assert.False(IsShown("PopupArsenal/Kind1"));
        // The 26 swords are followed by 4 empty tiles, 30 in all.
        Assert.Equal((26, 4), (FindAll($"Tiles/Item{IronSword}").Count(), FindAll("Tiles/Empty").Count()));
        Dismiss(WaitFor<PopupArsenal>());

        // A tier needs the forge's level first, and then items of the tier below.
        Click("Anvil1/Owned");
        Click($"Recipes/Kind{SwordsTab}");
        Assert.True(IsShown($"Recipe{IronSword}") && !IsShown($"Recipe{SteelSword}"));
        Click("Recipes/Back");
        var forge = WorldStatic.GetTownHex(BuildType.Forge)!;
        // The level is set directly, which spares the time and cost of building; the recipe hidden
        // a moment ago can then be ordered.
        forge.buildMap!.SetLevel(forge.NextLevel!);
        foreach (var input in DataManager.GetItemBaseObject(SteelSword)!.recipe.inputItems)
            GlobalStoreController.PutItem(input.baseID, input.amount);
        Craft(SteelSword, SwordsTab);
        // The materials are in store, yet the order starts nothing: the count of lower items
        // stands at 1 of 2.
        Assert.Equal((BuildStatus.Idle, "1 / 2"), (forge.buildStatus, TextOf($"Recipe{SteelSword}/Progress")));

        Click($"Recipe{SteelSword}/Info");
        Click("PopupRecipeInfo/Craft");
        Assert.Equal(BuildStatus.Idle, forge.buildStatus);
        // Reports one more finished iron sword without a wait at the anvil; any item of this
        // arsenal would do, as all 26 are iron swords. The same button must start the work now.
        ForgeEvents.CraftComplete.Send(Arsenal[0]);
        Click("PopupRecipeInfo/Craft");
        Assert.Equal(BuildStatus.Produce, forge.buildStatus);
        OrderWithEveryAnvilAtWork();
    }

    private static void OrderWithEveryAnvilAtWork()
    {
        var sword = DataManager.GetItemBaseObject(IronSword)!;
        // The first forge is left out, as it is busy with the steel sword ordered just before.
        var places = WorldStatic.GetTownForges(active: false)[1..];
        places.ForEach(place => BuildingEvents.SetBuildOnHex.Send(place, BuildType.Forge, 1));
        WaitUntil(() => places.TrueForAll(place => place.buildStatus == BuildStatus.Idle), "the anvils");
        // Enough for one order at each place and one over: with two places and an input of 5, 15
        // are put in. The last order is thus refused for want of an anvil, not of materials.
        foreach (var input in sword.recipe.inputItems)
            GlobalStoreController.PutItem(input.baseID, input.amount * (places.Count + 1));
        places.ForEach(place => ForgeEvents.CraftCreate.Send(place, sword));
        Click("PopupCraft/ShowRecipes");
        Click($"Recipe{IronSword}/Craft");
        Assert.Equal(Texts.Get("Popup.190"), TextOf("PopupMessage/Message"));
    }
}
