using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What a player does in the shop and on the screen of tasks.</summary>
public static class ShopSteps
{
    public const int Sellswords = 1;
    public const int YoungDragon = 3;
    public const int SettlersWagon = 5;
    public const int GovernorsWagon = 6;
    public const int MastersPiece = 9;
    public const int DailyGift = 10;
    public const int PuppetShow = 11;
    public const int ChestOfCoins = 15;
    public const int SquiresKit = 101;

    public static DailyTasksManager Tasks => CoreManager.Instance.DailyTasksManager;
    public static DailyTasksProgress TaskRecord => CoreManager.Instance.UserData.DailyTasks.progress;

    /// <summary>The task of each slot.</summary>
    public static TaskObject?[] Slots
    {
        get
        {
            var slots = new TaskObject?[3];
            Tasks.GetCurrentTasks(slots);
            return slots;
        }
    }

    public static ShopItem Offer(int id) => DataManager.DataSettings.shopItems.Single(offer => offer.ID == id);

    public static PopupShopNew OpenShop()
    {
        Click("HUD/Shop");
        return WaitFor<PopupShopNew>();
    }

    /// <summary>Turns the wheel until an offer's button is well within the screen.</summary>
    public static void ScrollTo(int offerId)
    {
        var button = (RectObject)Find($"Offer{offerId}/Buy");
        WaitSeconds(0.4f);
        MoveTo(Screen.Rect.Center, frames: 1);
        for (var turns = 0; button.ScreenRect.Center.Y is < 60 or > 560; turns++)
        {
            Assert.True(turns < 60, $"The shop does not scroll to offer {offerId}.");
            Wheel(button.ScreenRect.Center.Y < 60 ? -1 : 1);
        }
    }

    /// <summary>Opens the confirmation window of an offer in the open shop.</summary>
    public static void Choose(int offerId)
    {
        ScrollTo(offerId);
        Click($"Offer{offerId}/Buy");
    }

    public static void Buy(int offerId)
    {
        Choose(offerId);
        Click("Confirm/Buy");
        Click("Acquired/Continue");
    }

    public static PopupDailyTasks OpenQuests()
    {
        Click("HUD/Quests");
        return WaitFor<PopupDailyTasks>();
    }

    /// <summary>Takes every reward that waits, and those that turn up meanwhile.</summary>
    public static void TakeRewards()
    {
        var quests = OpenQuests();
        while (TryWaitUntil(() => IsShown("Slots/Take"), 1.2f))
            Click("Slots/Take");
        MapSteps.Dismiss(quests);
    }
}
