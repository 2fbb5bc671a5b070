/*
 * Shoots pictures of the shop, its small popups and the task cards, in each language anew. Show
 * calls the four parts in turn, and each dismisses what it opened, because the next one, or the
 * next language, starts from the map again. Much is staged by direct calls and by writing to the
 * user's data instead of by playing, so the purse and the task record do not reflect a real game.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.ShopSteps;

namespace Hexhold.Journeys;

/// <summary>The shop with every offer, the small shop popups, and the cards of all tasks.</summary>
public sealed class ShopGallery : Gallery
{
    public override string Name => "shop-gallery";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        StartOnMap();
        InEveryLanguage(() =>
        {
            Shoot("hud");
            ShowSections();
            ShowEveryOffer();
            ShowCoinShop();
            ShowTasks();
        });
    }

    private static void ShowSections()
    {
        Click("HUD/Special0/Open");
        var shop = WaitFor<PopupShopNew>();
        // Goes on while the top of a section is within the scroll range: with an end at 2.5
        // section heights it shoots sections 0, 1 and 2.
        for (var section = 0; section * PopupShopNew.SectionHeight <= shop.ScrollEnd; section++)
        {
            shop.TransitionToKit(section);
            Shoot($"shop-{section}");
        }
        Choose(ChestOfCoins);
        Shoot("confirm-dear");
        PressKey(Key.Escape);
        Choose(PuppetShow);
        Shoot("confirm-video");
        PressKey(Key.Escape);

        GameManager.User.crystals = 30;
        Choose(SquiresKit);
        Shoot("confirm-kit");
        // The panel is opened directly, without a purchase. The Escape that follows must close it
        // alone and leave the shop open.
        shop.OpenAcquiredItemsPanel(Offer(SquiresKit), null);
        Shoot("acquired", 5);
        PressKey(Key.Escape);
        Assert.True(IsShown("PopupShopNew") && !IsShown("Acquired"));

        shop.OpenCaseOpeningPanel();
        Click("CaseOpening/Case");
        Click("CaseRewards/Continue");
        Dismiss(shop);
    }

    /// <summary>Each offer on a panel of its layout, turned over and then confirmed, so that all its texts are seen to fit.</summary>
    private static void ShowEveryOffer()
    {
        var shop = OpenShop();
        foreach (var offer in DataManager.DataSettings.shopItems)
        {
            var panel = UIShopItemPanel.AddTo((RectObject)Find("PopupShopNew/Main"), offer._itemShopType);
            panel.Init(offer, ShopDraws.OrdinaryPanel, false);
            PopupShopNew.GetShopItemProgress(offer).StartShow();
            if (offer.info.isHeroKit)
                Shoot($"offer-{offer.ID}", 0.05f);
            panel.ToggleInfoPanel(offer.hasInfoPanel);
            foreach (var entry in panel.Object.GetAllInChildren<UIShopItem>().Take(2))
                entry.ToggleInfoPanel();
            panel.GetItem();
            Shoot($"confirm-{offer.ID}", 0.05f);
            // The confirmation is left and the panel destroyed before the next turn, which adds
            // its own panel to the same parent.
            shop.OpenMainPanel();
            panel.Object.Destroy();
        }
        Dismiss(shop);
    }

    private static void ShowCoinShop()
    {
        PopupManager.ShowPopup<PopupNotEnoughMoney>();
        Shoot("not-enough-coins");
        Click("PopupNotEnoughMoney/InShop");
        Shoot("coin-shop");
        Dismiss(WaitFor<PopupShop>());
    }

    private static void ShowTasks()
    {
        var quests = OpenQuests();
        Shoot("quests-new");

        // Staged on the cards alone, which the popup then leaves as they are.
        quests.Enabled = false;
        var views = quests.Object.GetAllInChildren<DailyTaskView>().ToList();
        var family = DataManager.dailyTaskSettings.pool!.randomPool[0];
        // A page holds as many tasks as there are cards. With three cards and eight tasks the last
        // page fills two, and the third card keeps its task from the page before.
        foreach (var (page, tasks) in DataManager.dailyTaskSettings.pool.Tasks.Chunk(views.Count).Index())
        {
            foreach (var (slot, task) in tasks.Index())
            {
                var record = new TaskProgressData(task.id, 1, null, null);
                var copy = task.CloneUsingProgress(record, family, null)!;
                record.targetValue = 2;
                // On the first page the record moves on once for slot 0, twice for slot 1 and so
                // on, so the cards show different states. On later pages each moves on once.
                for (var step = 0; step <= (page == 0 ? slot : 0); step++)
                    record.SetNextState(canReuseTask: true);
                if (copy is not RatingFightsTask)
                    copy.TryCreateOrUseProgress(record, isSortedPool: false, null);
                copy.Release();
                views[slot].Init(copy, quests);
            }
            Shoot($"quests-{page}", 0.05f);
        }

        // The chest's record is staged anew in every language, since the round before has left its
        // reward marked as taken.
        quests.Enabled = true;
        (TaskRecord.numCompletedChestTasks, TaskRecord.isChestRewardTaken) = (10, false);
        Shoot("chest-ready");
        Click("Chest/Open");
        Shoot("chest-open", 1.2f);
        PressKey(Key.Escape);
        Assert.True(TaskRecord.isChestRewardTaken);
        Shoot("chest-taken");
        Dismiss(quests);
    }
}
