/*
 * Keeps one pending reminder per id in a buffer and copies it to the device only while the game is
 * paused. Init fills in the day reminders and hooks the pause event. On each pause the building
 * and chest reminders are worked out anew from the current state, then whatever still has time
 * left is sent. On return the device is cleared but the buffer stays, so day reminders that are
 * not yet due go out again on the next pause.
 */
using System.Globalization;

namespace Hexhold.Backend;

/// <summary>Collects reminders while the game runs, hands them to the device on pausing and withdraws them on return.</summary>
public static class LocalNotificationService
{
    private const string SERVICE = "[LocalNotificationService]";
    private const string Channel = "Default";

    private static readonly Dictionary<NotificationID, Notification> _buffer = [];

    /// <summary>The values are also the device's ids.</summary>
    public enum NotificationID
    {
        Day3 = 3,
        Day7 = 7,
        Day14 = 14,
        HexBuildUpgradeComplete = 100,
        HexBuildProduceOverflow = 101,
        HexBuildMintOverflow = 102,
    }

    private static INotificationService Device => GameStart.Services.Notifications;

    public static void Init()
    {
        _buffer.Clear();
        Application.Paused += OnPause;
        BufferNotification(NotificationID.Day3, TimeSpan.FromDays(3));
        BufferNotification(NotificationID.Day7, TimeSpan.FromDays(7));
        BufferNotification(NotificationID.Day14, TimeSpan.FromDays(14));
    }

    public static void BufferNotification(NotificationID id, TimeSpan delay)
    {
        // Removed before the texts are checked, so an id without texts ends up with no reminder
        // rather than an outdated one.
        ClearNotification(id);
        var titleKey = $"LocalNotification.{id}.Title";
        var messageKey = $"LocalNotification.{id}.Message";
        if (!Texts.Has(titleKey) || !Texts.Has(messageKey))
        {
            Log.Error($"{SERVICE} Can't buffer notification {id}: localized title or message is empty");
            return;
        }
        _buffer[id] = new Notification(Time.Real, delay, Texts.Get(titleKey), Texts.Get(messageKey));
        Log.Info($"{SERVICE} Buffered notification: {id} | delay: {delay.TotalSeconds}");
    }

    public static void ClearNotification(NotificationID id) => _buffer.Remove(id);

    private static void OnPause(bool paused)
    {
        if (!paused)
        {
            ClearDevice();
            return;
        }
        ClearNotification(NotificationID.HexBuildUpgradeComplete);
        ClearNotification(NotificationID.HexBuildProduceOverflow);
        ClearNotification(NotificationID.HexBuildMintOverflow);
        if (WorldStatic.instance.IsAlive())
            BufferBuildingReminders(WorldStatic.GetHexes(MapLayers.World).Where(hex => hex.IsBelongToHuman()));
        // Comes after the buildings, because it uses the same id as the full stores and must
        // overwrite their entry.
        BufferChestReminder();
        SendToDevice();
    }

    private static void BufferBuildingReminders(IEnumerable<Hex> hexes)
    {
        float longestToFull = 0;
        foreach (var hex in hexes)
        {
            if (hex.buildMap is { status: BuildStatus.Building, timer: > 0, level: >= 2 } upgrade)
                BufferNotification(NotificationID.HexBuildUpgradeComplete, TimeSpan.FromSeconds(upgrade.timer));
            if (
                hex.buildMap is not { status: BuildStatus.Produce, recipe: { } recipe } producer
                || hex.buildType == BuildType.RecruitingHouse
            )
                continue;
            // A store of 10 holding 4, with a recipe time of 60, needs (10 - 4) * 60 = 360
            // seconds. A full mint gives 0, which SendToDevice leaves out.
            var toFull = (producer.storeMax - producer.storeAmount) * recipe.time;
            if (hex.buildType == BuildType.Mint)
                BufferNotification(NotificationID.HexBuildMintOverflow, TimeSpan.FromSeconds(toFull));
            else
                longestToFull = Math.Max(longestToFull, toFull);
        }
        // These stores share one id, so the reminder waits for the slowest of them: 360 and 100
        // seconds give 360.
        if (longestToFull > 0)
            BufferNotification(NotificationID.HexBuildProduceOverflow, TimeSpan.FromSeconds(longestToFull));
    }

    /// <summary>Tomorrow morning or after noon. The chest has no id of its own and takes the full stores' place.</summary>
    private static void BufferChestReminder()
    {
        // The stored date equals today's only when the chest was consumed today; otherwise no
        // reminder is buffered.
        if (
            Prefs.GetString(DailyChestController.ConsumeDateKey)
            != Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)
        )
            return;
        // Draws of 25 and 0 give 13:25 tomorrow; any other second draw gives 8:25. At 20:00 today
        // the first is 17 hours 25 minutes away.
        var due = Clock.Now.Date.AddDays(1).AddMinutes(Rng.Range(0, 60)).AddHours(Rng.Range(0, 2) == 0 ? 13 : 8);
        BufferNotification(NotificationID.HexBuildProduceOverflow, due - Clock.Now);
    }

    private static void SendToDevice()
    {
        Device.CreateChannel(Channel, Channel, "All notifications");
        foreach (var (id, reminder) in _buffer)
        {
            // The delay runs from buffering, not from the pause: Day3 buffered two hours ago has
            // 70 hours left.
            var left = reminder.delay - TimeSpan.FromSeconds(Time.Real - reminder.timestamp);
            if (left <= TimeSpan.Zero)
                continue;
            Log.Info($"{SERVICE} Sending notification to device: {id}");
            Device.Send((int)id, left, reminder.title, reminder.message, Channel);
        }
    }

    private static void ClearDevice()
    {
        Device.ClearShown();
        // Goes through the enum, not the buffer, so that ids no longer buffered are cancelled as
        // well.
        foreach (var id in Enum.GetValues<NotificationID>())
            Device.Cancel((int)id);
        Log.Info(SERVICE + " All notifications cleared on device");
    }

    private readonly record struct Notification(float timestamp, TimeSpan delay, string title, string message);
}
