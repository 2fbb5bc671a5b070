/*
 * Buys in the shop as a player would and checks the purse, the stores and the offers after each
 * step. GoShopping ends in a crash right after a purchase, and ComeBack compares the saved game
 * with the figures that were remembered just before it. The steps depend on their order: each
 * relies on the purse that the last one left and on whether the shop is still open. ComeBack then
 * moves the clock ahead to see offers expire and return.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.ShopSteps;

namespace Hexhold.Journeys;

/// <summary>Offers are paid in each of the four ways, outlast a kill, and come and go with the clock.</summary>
public sealed class ShopJourney : Journey
{
    public override string Name => "shop";

    protected override Action[] Launches => [GoShopping, ComeBack];

    private static User Player => GameManager.User;
    private static PopupShopNew Shop => WaitFor<PopupShopNew>();
    private static UIColor BuyColor => Find("Confirm/Buy").Require<UIButton>().color;
    private static int OtherKit => Prefs.GetInt("ShopSpecialKitID1");

    private static void GoShopping()
    {
        StartOnMap();
        GoToTown();
        WatchTheFirstScroll();
        BuyCharges();
        FailToAffordADragon();
        BuyWhatWasDrawn();
        TakeTheFreeOffers();

        // Taken before the purchase, so that ComeBack can work out what the purse and the store
        // must hold if the purchase outlasted the crash.
        Remember("before", new[] { Player.money, InStore(ItemIds.Wood) });
        Choose(SettlersWagon);
        Click("Confirm/Buy");
        Crash();
    }

    private static void ComeBack()
    {
        StartOnMap();
        var (before, wagon) = (Recall<int[]>("before"), Offer(SettlersWagon));
        Assert.Equal(
            (before[0] - wagon.info.price, before[1] + wagon.items[0].displayAmount),
            (Player.money, InStore(ItemIds.Wood))
        );

        Click("Counters/Crystals/Plus");
        Assert.Equal(Shop.ScrollEnd, Shop.ScrollPosition);
        AssertCountsDownToMidnight(DailyGift);
        Assert.False(IsShown($"Offer{SettlersWagon}"));
        // Nothing adds crystals between here and the purchase of the squire's kit, so this sum has
        // to last for both purchases.
        Player.crystals = 100;
        Buy(GovernorsWagon);
        Assert.False(IsShown($"Offer{GovernorsWagon}"));

        SeeSpecialOffersExpire();
        BuyASpecialOffer();
        EarnCoinsWhenShort();
    }

    /// <summary>
    /// The first visit scrolls by itself, halfway down after 2.5 seconds and at the end after about
    /// 5. On the second visit the shop must still be at the top after one second, so the scroll
    /// happens only once.
    /// </summary>
    private static void WatchTheFirstScroll()
    {
        ClickTownBuilding(BuildType.Market);
        WaitSeconds(2.5f);
        Assert.InRange(Shop.ScrollPosition / Shop.ScrollEnd, 0.45f, 0.55f);
        WaitSeconds(2.6f);
        Assert.Equal(Shop.ScrollEnd, Shop.ScrollPosition);
        Dismiss(Shop);

        ClickTownBuilding(BuildType.Market);
        WaitSeconds(1);
        Assert.Equal(0, Shop.ScrollPosition);
        Dismiss(Shop);

        Click("Counters/Money/Plus");
        // The shop stays open for BuyCharges. The place itself is not used: the call is there to
        // find the gift's button without turning the wheel.
        PlaceOf($"Offer{DailyGift}/Buy");
    }

    private static void BuyCharges()
    {
        var (money, charges) = (Player.money, Player.GetAbilityAmount(ItemIds.Mercenaries));
        Choose(Sellswords);
        Assert.Equal((UIColor.Green, "330"), (BuyColor, TextOf("Confirm/Price")));
        var button = PlaceOf("Confirm/Buy");
        ClickAt(button);
        Assert.Equal((money - 330, charges + 3), (Player.money, Player.GetAbilityAmount(ItemIds.Mercenaries)));
        Assert.Equal("3", TextOf("Acquired/Card0/Amount"));
        Assert.False(IsShown("Acquired/Card1"));

        // Clicks the spot where the button was, now that the purchase is made. An impatient second
        // click must not pay 330 again.
        ClickAt(button);
        Assert.Equal(money - 330, Player.money);
        Click("Acquired/Continue");
        Assert.True(IsShown("PopupShopNew") && !IsShown("Acquired"));
    }

    private static void FailToAffordADragon()
    {
        var crystals = Player.crystals;
        // One sum serves two steps: it is too little for the dragon, and it is what the settlers'
        // wagon is paid from later.
        Player.money = 449;
        Choose(YoungDragon);
        Assert.Equal(UIColor.Red, BuyColor);
        Click("Confirm/Buy");
        Assert.Equal((Shop.ScrollEnd, 449, crystals), (Shop.ScrollPosition, Player.money, Player.crystals));
        Assert.False(IsShown("Confirm"));
    }

    private static void BuyWhatWasDrawn()
    {
        int Shown() => Find($"Offer{MastersPiece}/Entry0").Require<UIShopItem>()._item!.baseID;

        var drawn = Shown();
        Dismiss(Shop);
        OpenShop();
        Assert.Equal(drawn, Shown());

        // The exact price, so that the purchase leaves 0 crystals. TakeTheFreeOffers counts up
        // from that 0 to 5 and then 8.
        Player.crystals = Offer(MastersPiece).info.price;
        Buy(MastersPiece);
        var piece = Assert.Single(HeroSteps.Arsenal);
        Assert.Equal((drawn, RarenessType.Epic, 0), (piece.baseID, piece.rarenessType, Player.crystals));
        Assert.True(piece.GetParamValue(ParamType.Power) > 0);
    }

    private static void TakeTheFreeOffers()
    {
        Choose(DailyGift);
        Click("Confirm/Buy");
        Assert.True(IsShown("Acquired/Card0/Back"), "The cards of a later purchase are dealt face down again.");
        Click("Acquired/Continue");
        Assert.Equal(5, Player.crystals);
        AssertCountsDownToMidnight(DailyGift);

        Choose(PuppetShow);
        Click("Confirm/Watch");
        // A skipped video pays nothing and leaves the confirmation open, so the crystals stay at
        // 5. The second video is not skipped and brings the other 3.
        Click("AdInterlude/Skip");
        Assert.Equal(5, Player.crystals);
        Click("Confirm/Watch");
        Click("Acquired/Continue");
        Assert.Equal(8, Player.crystals);
        AssertCountsDownToMidnight(PuppetShow);
    }

    private static void AssertCountsDownToMidnight(int offerId)
    {
        WaitFrames(2);
        var left = TimeSpan.Parse(TextOf($"Offer{offerId}/Buy"));
        // At 21:30:00 by the server's clock the button has to read 02:30:00, which is 9000
        // seconds. The tolerance allows for a label in whole seconds and for the moment between
        // the two readings.
        Assert.Equal((ServerTime.now.Date.AddDays(1) - ServerTime.now).TotalSeconds, left.TotalSeconds, tolerance: 1.1);
        Click($"Offer{offerId}/Buy");
        Assert.False(IsShown("Confirm"));
    }

    private static void SeeSpecialOffersExpire()
    {
        Dismiss(Shop);
        Assert.StartsWith("07:5", TextOf("HUD/Special0"));
        var yesterdays = OtherKit;
        Click("HUD/Special1/Open");
        Assert.Equal(PopupShopNew.SectionHeight, Shop.ScrollPosition);
        Click($"Offer{yesterdays}/Buy");

        // The confirmation of the old kit is left open on purpose, as it must be gone afterwards.
        // Fifteen hours outlast the timer of just under eight. They reach the next midnight, when
        // the gift is free again, only if the clock stands at 09:00 or later.
        Minimise(TimeSpan.FromHours(15));
        WaitSeconds(3);
        Assert.NotEqual(yesterdays, OtherKit);
        Assert.True(IsShown($"Offer{OtherKit}") && IsShown($"Offer{SquiresKit}") && !IsShown("Confirm"));
        Assert.StartsWith("07:59", TextOf($"Offer{SquiresKit}/Timer"));
        Assert.Equal(Texts.Get("Free"), TextOf($"Offer{DailyGift}/Buy"));
    }

    private static void BuyASpecialOffer()
    {
        Buy(SquiresKit);
        // The master's piece from the first launch and two pieces gained since.
        Assert.Equal(3, HeroSteps.Arsenal.Count);
        Dismiss(Shop);
        Assert.False(IsShown("HUD/Special0"));

        Click("HUD/Special1/Open");
        PlaceOf($"Offer{OtherKit}/Buy");
        Assert.False(IsShown($"Offer{SquiresKit}"));
        Dismiss(Shop);
    }

    private static void EarnCoinsWhenShort()
    {
        Player.money = 0;
        PopupManager.ShowPopup<PopupBuyAbility>().Init(ItemIds.Dragon);
        Click("PopupBuyAbility/Buy");
        Click("PopupNotEnoughMoney/InShop");
        Click("PopupShop/Watch");
        WaitUntil(() => Player.money > 0, "the video's coins");
        WaitSeconds(1.5f);
        Assert.StartsWith("00:29:5", TextOf("PopupShop/Timer"));
        // The half-hour wait is running, so this click must not start a video. The pause is longer
        // than a whole video, and the purse must still hold just one reward.
        Click("PopupShop/Watch");
        WaitSeconds(AdInterlude.Seconds + 1);
        Assert.Equal(PopupShop.AD_REWARD_MONEY, Player.money);

        Minimise(TimeSpan.FromMinutes(30));
        Assert.Equal(Texts.Get("Popup.Shop.VideoDescription"), TextOf("PopupShop/Timer"));
    }
}
