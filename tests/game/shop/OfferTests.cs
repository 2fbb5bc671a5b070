/*
 * Checks what the shop offers and what a purchase gives, against the game's own settings and the
 * player `Me`. The tests go through the shop's real entry points: drawing a kit, filling a panel,
 * buying, formatting item text and counting down an offer. Each arranges the player or clock
 * first, since the results follow from that state.
 */
using Hexhold.Tests.WorldMap;

namespace Hexhold.Tests.Shopping;

public sealed class OfferTests : WorldTest
{
    private static List<ShopItem> HeroKits => DataManager.DataSettings.shopSettings.heroKits;

    [Fact]
    public void HeroKitsAreDrawnOnlyForHiredHeroesOfTheirLevel()
    {
        // Draws are random, so forty are taken and reduced to sorted distinct IDs, which lets them
        // be compared as a list.
        IEnumerable<int> Drawn(int panel) =>
            Enumerable.Range(0, 40).Select(_ => PopupShopNew.GetNewKit(panel, HeroKits)!.ID).Distinct().Order();

        Assert.Equal([101], Drawn(0));
        Me.heroSquads[1].data.isActive = true;
        Assert.Equal([101, 111], Drawn(0));
        Assert.Equal([101], Drawn(1));
        // With only kits whose level range starts above 1 left, nothing fits and the draw gives
        // null.
        Assert.Null(PopupShopNew.GetNewKit(0, HeroKits.FindAll(kit => kit.info.levelRange.X > 1)));
    }

    [Fact]
    public void ARecipeEntryTeachesOneThatIsUnknownAndThenNothing()
    {
        var (known, unknown) = (DataManager.GetItemBaseObject(IronSword)!, DataManager.GetItemBaseObject(Planks)!);
        var entry = new ShopDisplayItem { recipes = [known, unknown] };
        var offer = new ShopItem { info = { ID = 900 }, items = [entry] };
        var recipes = Me.GetAvailableRecipes().Count;
        var shop = PopupManager.ShowPopup<PopupShopNew>();
        var panel = UIShopItemPanel.AddTo(shop.Rect, ShopItem.ItemShopType.full);

        // The first pass shows an item and teaches Planks. In the second both recipes are known,
        // so the panel is empty and buying adds nothing.
        for (var purchases = 0; purchases < 2; purchases++)
        {
            panel.Init(offer, ShopDraws.OrdinaryPanel, false);
            Assert.Equal(purchases == 0, panel.GetInChildren<UIShopItem>() is not null);
            shop.BuyItemIngameCurrency(offer, panel);
        }
        Assert.Equal([unknown], Me.GetAvailableRecipes().Skip(recipes));
    }

    /// <summary>A speed of 0.08 is one of 8 on every screen.</summary>
    [Fact]
    public void AnOfferWritesASpeedAsTheHeroScreenDoes()
    {
        var boots = DataManager.CreateItem(51, 1, RarenessType.Normal)!;
        var speed = DataManager.GetParamBase(ParamType.MoveSpeed)!.name;
        Assert.Contains($"{speed}: 8", UIShopItem.SetupInfo(boots).Split('\n'));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOfferDoesNotOutlastAClockThatWasSetBack(bool isShowUntilNextDay)
    {
        var offer = new ShopItemInfo { isShowUntilNextDay = isShowUntilNextDay, timerSeconds = 3600 };
        var progress = new ShopItemProgress().StartShow().Purchase();
        Assert.InRange(offer.SecondsLeft(progress), 1, 86_400);
        Assert.True(progress.isPurchasedAfterLastShow);

        // The show now began three years in the future. The offer must count as over instead of
        // running for years.
        ServerTime.Set(ServerTime.now.AddYears(-3));

        Assert.InRange(offer.SecondsLeft(progress), -1, 0);
        Assert.False(progress.StartShow().isPurchasedAfterLastShow);
    }
}
