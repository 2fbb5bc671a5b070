/*
 * Opens popups one after another over the map, gives them made-up data, and checks what their
 * buttons answer or change. Show starts the map once and then runs the same seven steps in each
 * language. The player and the store carry over between rounds, so the buying step sets its own
 * money and compares the stock with a count taken beforehand. Popups that need only be seen go
 * through Glance; the others are opened with ShootPopup or ShowPopup and closed through Dismiss,
 * often by a named button. Goods and Priced make the items and offers that the steps feed in.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The notices, questions and offers that no screen opens.</summary>
public sealed class LegacyPopupsGallery() : LegacyGallery("popups")
{
    private static User Player => GameManager.User;
    private static ProfileModel Profile => CoreManager.Instance.ServerManager.ProfileController.Model;

    protected override void Show()
    {
        StartOnMap();
        InEveryLanguage(() =>
        {
            ShowNotices();
            ChooseProgress();
            ConfirmASale();
            SplitAStack();
            BuyMaterial();
            OfferLooks();
            ShowProfile();
        });
    }

    private static void ShowNotices()
    {
        // The money stands first because it goes alone to the battle-support notice. The slice
        // rewards[1..] then leaves wood and iron, two items beside the two numbers 25 and 10 in
        // the purchase question.
        List<Item> rewards = [Goods(ItemIds.Money, 250), Goods(ItemIds.Wood, 25), Goods(ItemIds.Iron, 10)];
        Glance<PopupLoading>();
        Glance<PopupExitGame>();
        Glance<PopupNotEnoughLevel>();
        Glance<PopupOptionsMap>();
        Glance<PopupRate>(popup => popup.RateSelect(4));
        Glance<PopupRateBad>();
        Glance<PopupNewLevel>(popup => popup.Init(7, rewards));
        Glance<PopupBattleSupport>(popup => popup.Init(rewards[0]));

        Dismiss(ShootPopup<PopupBattleWin>(), "Continue");
        Dismiss(ShootPopup<PopupAccumulativeReward>(popup => popup.Init(1250)), "Ok");
        Dismiss(
            ShootPopup<PopupHexBuyResourcesConfirmation>(popup => popup.Init(HexAt(Forest), rewards[1..], [25, 10])),
            "Cancel"
        );

        // One popup stays open and takes a new ability on each turn, so Init must also work over
        // the content of the turn before. AbilityType.None is left out.
        var disabled = PopupManager.ShowPopup<PopupAbilityDisabled>();
        foreach (var ability in Enum.GetValues<AbilityType>().Except([AbilityType.None]))
        {
            disabled.Init(ability);
            Shoot($"disabled-{ability}", 0.5f);
        }
        Dismiss(disabled);
    }

    private static void ChooseProgress()
    {
        // Both callbacks append instead of assigning, so the final comparison with "there" also
        // fails if the other one ran as well or if one ran twice.
        var chosen = "";
        var popup = ShootPopup<PopupProgress>(popup =>
            popup.Init(
                new(Profile, 2, Player.money, false),
                new(Profile, 9, 48200, true),
                () => chosen += "here",
                () => chosen += "there"
            )
        );
        // Escape must neither answer nor close this question: the coins are read and the server's
        // button is pressed on the same popup afterwards.
        PressKey(Key.Escape);
        Assert.Equal("48200", TextOf("PopupProgress/Server/Coins"));
        Dismiss(popup, "Server/Choose");
        Assert.Equal("there", chosen);
    }

    private static void ConfirmASale()
    {
        // The sale is asked for twice on the same card. "No" has to leave the card open, which
        // makes the second asking possible, and "Yes" has to close it.
        var card = PopupManager.ShowPopup<PopupInfoItem_Old>();
        card.Init(DataManager.CreateItem(DataManager.GetItemList(ItemGroup.Equipment)[0]), false);
        card.OnClickSell();
        Shoot(nameof(PopupConfirmItemSell));
        Dismiss(WaitFor<PopupConfirmItemSell>(), "No");
        Assert.False(card.IsClosing);

        card.OnClickSell();
        Dismiss(WaitFor<PopupConfirmItemSell>(), "Yes");
        WaitUntil(() => !card.IsAlive(), "the item's card to close", 2);
    }

    private static void SplitAStack()
    {
        // Gathers the amount reported by each of the three splitters, in order. With 7 iron, an
        // untouched knob gives 3, half of 7 rounded down; the dragged knob gives 1; and closing
        // without the Select button gives 0.
        List<int> answers = [];
        void Ask(PopupSplitter popup) => popup.Init(Goods(ItemIds.Iron, 7), (_, amount) => answers.Add(amount));

        Dismiss(ShootPopup<PopupSplitter>(Ask), "Select");
        var splitter = ShootPopup<PopupSplitter>(Ask);
        Drag(PlaceOf("PopupSplitter/Knob"), new Vector2(400, 540));
        Dismiss(splitter, "Select");
        Dismiss(ShootPopup<PopupSplitter>(Ask));
        Assert.Equal([3, 1, 0], answers);
    }

    private static void BuyMaterial()
    {
        var iron = InStore(ItemIds.Iron);
        // One coin short of the price of 108, so the first press must bring the not-enough-money
        // popup and leave the offer open behind it.
        Player.money = 107;
        var popup = ShootPopup<PopupBuyMaterial>(popup =>
            popup.Init(Goods(ItemIds.Iron, 1), RarenessType.Rare, 8, 20, 12, 108)
        );
        Click("PopupBuyMaterial/Buy");
        Dismiss(WaitFor<PopupNotEnoughMoney>());

        // The money is assigned directly, so the update event is sent by hand before the second
        // press. Now 110 - 108 leaves 2 coins, and the store gains the 12 pieces.
        Player.money = 110;
        InventoryEvents.InventoryUpdate.Send();
        Dismiss(popup, "Buy");
        Assert.Equal((2, iron + 12), (Player.money, InStore(ItemIds.Iron)));
    }

    private static void OfferLooks()
    {
        var avatar = DataManager.GetItemBaseObject(ItemIds.FirstAvatar + 3)!;
        // This avatar goes in as the game defines it, without a price, and the popup has to close
        // with no button pressed.
        var free = PopupManager.ShowPopup<PopupBuyAvatar>();
        free.Init(avatar, null);
        WaitUntil(() => !free.IsAlive(), "an offer without a price to close", 2);

        var accepted = 0;
        // The priced copy keeps the popup open. Pressing Buy must run the callback once, and the
        // offer itself stays until it is dismissed below.
        var offer = ShootPopup<PopupBuyAvatar>(popup => popup.Init(Priced(avatar, 500), () => accepted++));
        Click("PopupBuyAvatar/Buy");
        Assert.Equal((1, "500", false), (accepted, TextOf("PopupBuyAvatar/Amount"), IsShown("Showcase/Frame")));
        Dismiss(offer);

        var frame = Priced(DataManager.GetItemBaseObject(ItemIds.FirstFrame + 2)!, 2);
        Dismiss(ShootPopup<PopupBuyAvatarInfo>(popup => popup.Init(frame, null, Texts.Get("Map.Enemy.Attack"))));
    }

    private static void ShowProfile()
    {
        var popup = ShootPopup<PopupPlayerProfile>(popup => popup.Init());
        Assert.Equal(Profile.Username.Value, TextOf("PopupPlayerProfile/Player/Name"));
        Assert.False(IsShown("PopupPlayerProfile/Loading"));
        Click("PopupPlayerProfile/ChangeName");
        // The name popup lies over the profile, so it is dismissed first.
        Dismiss(WaitFor<PopupChangeName>());
        Dismiss(popup);
    }

    private static Item Goods(int baseID, int amount) => DataManager.CreateItem(baseID, amount)!;

    /// <summary>The game's own avatars and frames cost nothing.</summary>
    private static ItemBase Priced(ItemBase look, int price) =>
        new()
        {
            info = look.info,
            rarities =
            [
                new() { rarenessType = RarenessType.None, listParams = [new ItemParam(ParamType.BuyCost, price)] },
            ],
        };

    /// <summary>
    /// Takes the picture and closes the popup at once, with no button pressed and no answer
    /// checked. A null fill leaves the popup as it opens.
    /// </summary>
    private static void Glance<T>(Action<T>? fill = null)
        where T : PopupBase => ShootPopup(fill).CloseImmediately();
}
