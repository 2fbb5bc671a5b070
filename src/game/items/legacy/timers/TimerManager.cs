namespace Hexhold.Items;

/// <summary>
/// Counts the timers of items and recipes down in real time. The game makes none: a building steps its own recipe,
/// which would then run twice as fast.
/// </summary>
public sealed class TimerManager
{
    private static readonly List<TimerData> Stepping = [];
    private static List<TimerData>? timers;

    public TimerManager()
    {
        timers = [];
        InventoryEvents.AddItemToTimer.Subscribe(AddItemToTimer);
        InventoryEvents.RemoveItemFromTimer.Subscribe(RemoveItemFromTimer);
        AppEvents.CorrectTimers.Subscribe(CorrectTimers);
    }

    public static void AddItem(Item item, Action<Item>? callback)
    {
        if (EntryOf(item) is null && item.GetParam(ParamType.Timer) is { } timer)
            timers?.Add(
                new TimerData
                {
                    item = item,
                    callBackItem = callback,
                    paramTimer = timer,
                }
            );
    }

    public static void AddRecipe(Recipe recipe, Action<Recipe>? callback)
    {
        if (
            timers?.Exists(entry => entry.recipe == recipe) == false
            && recipe.outputItems.FirstOrDefault()?.GetParam(ParamType.Timer) is { } timer
        )
            timers.Add(
                new TimerData
                {
                    recipe = recipe,
                    callBackRecipe = callback,
                    paramTimer = timer,
                }
            );
    }

    /// <summary>An entry that has run out stays, and counts again once its timer is set anew.</summary>
    public static void UpdateTimers()
    {
        if (timers is null)
            return;

        // A callback may add or remove entries.
        Stepping.Clear();
        Stepping.AddRange(timers);
        foreach (var entry in Stepping)
        {
            if (entry.paramTimer.value <= 0)
                continue;
            entry.paramTimer.value -= Time.UnscaledDelta;
            if (entry.paramTimer.value > 0)
                continue;
            entry.callBackItem?.Invoke(entry.item!);
            entry.callBackRecipe?.Invoke(entry.recipe!);
        }
    }

    public static void AddItemToTimer(Item item)
    {
        if (item.GetParam(ParamType.Timer) is not { } timer)
            return;
        if (EntryOf(item) is { } entry)
        {
            entry.paramTimer = timer;
            return;
        }
        item.CheckTimer();
        AddItem(item, null);
    }

    public static void RemoveItemFromTimer(Item item)
    {
        if (EntryOf(item) is { } entry)
            timers!.Remove(entry);
    }

    public static void CorrectTimers(int seconds) => Log.Info($"CorrectTimers: {seconds}");

    private static TimerData? EntryOf(Item item) => timers?.Find(entry => entry.item == item);
}
