/*
 * Trades, opens cards and sits through an advertisement on shop screens that are opened directly
 * from their templates or through PopupManager. Show repeats the buying and selling steps in each
 * language, then runs the daily tasks and the VIP award once. The steps share the player's money
 * and the stores, so those that check a purchase set the money first and compare stock with an
 * earlier count. Cards and panels placed on the Hud belong to no popup, so the step that made them
 * destroys them.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The shop's screens that a player has no way into, opened and clicked.</summary>
public sealed class LegacyShopGallery() : LegacyGallery("shop")
{
    private static User Player => GameManager.User;
    /// <summary>
    /// Reads the store anew on each use, so a step has to keep a copy before it trades.
    /// </summary>
    private static int WoodAtHome => HexAt(MapLayers.Home).storeContainer.GetAmount(ItemIds.Wood);
    private static SceneObject Hud => Scenes.Find<HUDCanvas>()!.Object;

    protected override void Show()
    {
        StartOnMap();
        InEveryLanguage(() =>
        {
            TradeOnTheMarket();
            BuyFromACard();
            OpenTheStarterKit();
            ShowEnergy();
            SitThroughAnAdvertisement();
            FailToAfford<PopupBuyBuilder>();
            FailToAfford<PopupBuyCaravan>();
        });
        // Both run once, after the languages. The VIP step replaces the shared award events and
        // leaves a completed award in the preferences.
        OpenTheTasksFromAButton();
        BecomeAVip();
    }

    private static void OpenTheTasksFromAButton() =>
        LegacyBoard.OnBoard(board =>
        {
            // The button is made with null for its action, so the popup that the click brings
            // comes from the ButtonDailyTasks component.
            board.AddButton("Tasks", "Button.Ok", null).Object.Add<ButtonDailyTasks>();
            Click("Board/Tasks");
            var tasks = WaitFor<PopupDailyTasks>();
            Assert.Equal(3, tasks.GetAllInChildren<DailyTaskView>().Count());
            Dismiss(tasks);
        });

    /// <summary>The friends' board holds the player alone, which is more than a count of -1 and not more than 0.</summary>
    private static void BecomeAVip()
    {
        DataManager.awardEventSetting.awardEvents =
        [
            new()
            {
                awardId = 1,
                type = AwardEventType.AddFriends,
                friendsCount = 0,
            },
            new()
            {
                awardId = 2,
                type = AwardEventType.AddFriends,
                friendsCount = -1,
                award = [DataManager.CreateItem(ItemIds.FirstAvatar + 5)!],
            },
        ];
        // The award events must be in place before this call, which is what sets off the check of
        // them.
        new TownData().VipBought();
        Shoot("vip");
        // The whole string is compared, so award 1 must be missing from it. A completed id is
        // stored with a space after it.
        Assert.Equal("2 ", Prefs.GetString(AwardEventSettings.COMPLETED_AWARDS));
    }

    private static void TradeOnTheMarket()
    {
        // Opens the market on the given tab, sets the slider by a click on its middle and returns
        // the amount read from the row. The popup stays open so that the caller can confirm.
        int OpenAndChooseHalf(int tab)
        {
            PopupManager.ShowPopup<PopupMarket>().Init(HexAt(MapLayers.Home));
            Click(FindAll("PopupMarket/Tab").ElementAt(tab));
            Click("PopupMarket/Row/Slider");
            Shoot($"market-{tab}");
            return int.Parse(TextOf("PopupMarket/Row/Chosen"));
        }

        var wood = WoodAtHome;
        var bought = OpenAndChooseHalf(0);
        var price = int.Parse(TextOf("PopupMarket/Total"));
        // The first confirmation is one coin short and must change nothing; the second has the
        // exact price and leaves 0. Wood costs 3 apiece here, so 10 pieces would cost 30.
        Player.money = price - 1;
        Click("PopupMarket/Confirm");
        Player.money = price;
        Click("PopupMarket/Confirm");
        Assert.Equal((0, wood + bought, bought * 3), (Player.money, WoodAtHome, price));
        WaitSeconds(1);

        // The sell tab shows the chosen amount below zero, hence the minus. The purchase left no
        // money, so what the player holds after the sale is the takings alone: 1.5 apiece with the
        // fraction cut off, so 5 pieces would bring 7.
        var sold = -OpenAndChooseHalf(1);
        Click("PopupMarket/Confirm");
        Assert.Equal(((int)(sold * 1.5f), wood + bought - sold), (Player.money, WoodAtHome));
        WaitSeconds(1);
    }

    private static void BuyFromACard()
    {
        DataManager.SetMarket(
            """
            {"campaigns":[{"ID":2,"markets":[{"id":7,"items":[{"id":201,"amount":20,"rarenessType":2,"listParams":
            [{"paramType":2020,"value":200,"isPercent":false},{"paramType":2021,"value":0.75,"isPercent":false}]}]}]}]}
            """
        );
        var card = UICardMarket.Template.Instantiate(Hud);
        card.SetData(DataManager.GetMarket()!.GetCampaign(2)!.GetMarket(7)!.items[0], Hud);
        Shoot("market-card");
        Assert.Contains("25", TextOf("MarketCard/Sale"));

        var iron = InStore(ItemIds.Iron);
        // The card's values 200 and 0.75 make a price of 150, shown as 25 off. The first press
        // takes 160 coins down to 10, and the second must be refused, so the iron grows by 20
        // once.
        Player.money = 160;
        Click("MarketCard/Buy");
        Click("MarketCard/Buy");
        Assert.Equal((10, iron + 20), (Player.money, InStore(ItemIds.Iron)));
        Click("MarketCard/Showcase");
        Dismiss(WaitFor<PopupInfoMaterial>());
        card.Object.Destroy();
    }

    private static void OpenTheStarterKit()
    {
        var row = ((RectObject)Hud).AddRow("Kit", 36, RewardCardParts.Height);
        // The name is set because the Kit/ paths look the card up by it. An advertising card
        // starts out as already open.
        UICard Deal(string name, Item? item, float delay, bool isAds = false)
        {
            var card = UICard.Template.Instantiate(row);
            (card.Object.Name, card.isAds, card._isOpen) = (name, isAds, isAds);
            card.SetItem(item, delay);
            return card;
        }

        Deal("Soon", DataManager.CreateItem(ItemIds.Iron, 20), 0.1f);
        Deal("Late", DataManager.CreateItem(DataManager.CreateItem(ItemIds.Dragon, 2)!), 60);
        Deal("Empty", null, 0);
        var bonus = Deal("Bonus", null, -1, isAds: true);
        // One second is enough for the card with a delay of 0.1 to show its amount, but not for
        // the one with 60 to begin turning.
        WaitSeconds(1);
        Assert.Equal(("20", false), (TextOf("Kit/Soon/Amount"), IsShown("Kit/Late/Turning")));

        // Opens the waiting cards at once. Late shows its front without its delay, Empty
        // disappears because it has no item, and Bonus keeps its front hidden until its video has
        // been watched.
        PopupStarterKit.OpenCards!();
        Shoot("starter-kit");
        Assert.True(IsShown("Kit/Late/Front") && !IsShown("Kit/Empty") && !IsShown("Kit/Bonus/Front"));

        // Plays the part of the finished video: the press on Video sends the event, and this
        // handler hands the card its 50 coins. It holds this round's card, so it must be
        // unsubscribed before the row is destroyed, or the next language would call a card that is
        // gone.
        void Earn() => bonus.CallBackBonusItem(DataManager.CreateItem(ItemIds.Money, 50)!);
        ShopEvents.AdsCardItemBonus.Subscribe(Earn);
        Click("Kit/Bonus/Video");
        ShopEvents.AdsCardItemBonus.Unsubscribe(Earn);
        WaitSeconds(1);
        Click("Kit/Bonus/Front");
        Dismiss(WaitFor<PopupInfoMaterial>());
        Click("Kit/Late/Front");
        Dismiss(WaitFor<PopupBuyOneAbility>());

        row.Destroy();
        WaitFrames(2);
        // OpenCards is static and would outlive the row, so the destroyed cards must have taken
        // themselves out of it.
        Assert.Null(PopupStarterKit.OpenCards);
    }

    private static void ShowEnergy()
    {
        var panel = PopupNotEnergyUI.Template.Instantiate(Hud);
        WaitFrames(2);
        // With no item set, the panel falls back to 0 of 5 and an empty time.
        Assert.Equal(("0 / 5", ""), (TextOf("Energy"), TextOf("PopupNotEnergyUI/Time")));

        panel._item = DataManager.CreateItem(ItemIds.Time, 3)!;
        panel._item.data.AddParam(ParamType.Max, 8);
        panel._item.data.AddParam(ParamType.Timer, 75);
        // The item was put straight into the panel's field, so this event is what makes the panel
        // redraw. Its amount 3 and limit 8 give "3 / 8", and 75 seconds give "00:01:15".
        InventoryEvents.InventoryUpdate.Send();
        Shoot("energy");
        Assert.Equal(("3 / 8", "00:01:15"), (TextOf("Energy"), TextOf("PopupNotEnergyUI/Time")));
        Click("PopupNotEnergyUI/Close");
        // Closing has to take the panel out of the pointer's way, though its object still exists
        // and is destroyed below.
        Assert.Null(Pointer.Raycast(panel.Rect.ScreenRect.Center)?.GetInParent<PopupNotEnergyUI>());
        panel.Object.Destroy();
    }

    private static void SitThroughAnAdvertisement()
    {
        var (link, isClosed) = ("", false);
        Application.UrlRequested += url => link = url;
        var popup = PopupManager.ShowPopup<PopupLocalAds>();
        popup.listDataAd =
        [
            new(Sprites.Get("pictures/intro_5"), "https://example.org/", "", AdContentIds.DrovemereBanner),
        ];
        // The list has to be replaced before Init, which starts the show.
        popup.Init(AdLocation.Shop_GiveGold, () => isClosed = true);
        Shoot("house-advertisement", 2.2f);
        // Escape must not cut the advertisement short. The slider is read from the same popup
        // afterwards and stands at 0.4 after the 2.2 seconds of the picture.
        PressKey(Key.Escape);
        Assert.Equal(0.4f, Find("PopupLocalAds/Timer").Require<Slider>().Value, 0.001f);
        Click("PopupLocalAds/Picture");
        // Following the link must not bring the close button early.
        Assert.False(IsShown("PopupLocalAds/Close"));
        Dismiss(popup);
        Assert.Equal(("https://example.org/", true), (link, isClosed));
    }

    /// <summary>
    /// The constraint lets one method serve both the builder and the caravan, which are offered an
    /// anvil's settings, the last in the list. Pressing ForMoney must not open the shop, and the
    /// popup stays to be dismissed.
    /// </summary>
    private static void FailToAfford<T>()
        where T : PopupBuyForgeAnvil
    {
        var popup = ShootPopup<T>(popup => popup.Init(DataManager.DataSettings.forgeSettings.anvils[^1]));
        Click("ForMoney");
        Assert.False(IsShown("PopupShopNew"));
        Dismiss(popup);
    }
}
