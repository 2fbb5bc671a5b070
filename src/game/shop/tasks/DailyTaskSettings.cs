namespace Hexhold.Shopping;

/// <summary>The categories and the chest of the daily tasks. None are set yet.</summary>
public sealed class DailyTaskSettings;
