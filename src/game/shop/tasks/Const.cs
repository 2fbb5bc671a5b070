namespace Hexhold.Shopping;

/// <summary>The fixed figures of the daily tasks. Times are in seconds.</summary>
internal static class Const
{
    public const float PopupUpdateInterval = 0.5f;
    public const float ManagerUpdateInterval = 2;

    /// <summary>How long a finished task of the random pool keeps its slot.</summary>
    public const float TaskCooldown = 1800;
    public const float TaskReplaceCooldown = 86_400;
    public const int MinSlots = 1;
    public const int MaxSlots = 3;

    /// <summary>The slot of a task that the player does not see.</summary>
    public const int VirtualSlot = -1;
    public const int MaxChestTasks = 10;
    public const string BadKeyPrefix = "Bad key: ";
}
