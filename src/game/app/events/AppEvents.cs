namespace Hexhold.App;

/// <summary>The start, the clock and the saves.</summary>
public static class AppEvents
{
    public static readonly GameEvent CoreInited = new(EventName.CoreInited);

    /// <summary>The seconds that have passed unseen.</summary>
    public static readonly GameEvent<int> CorrectTimers = new(EventName.CorrectTimers);
    public static readonly GameEvent ExternalGameDataLoaded = new(EventName.ExternalGameDataLoaded);
    public static readonly GameEvent UpdateTimers = new(EventName.UpdateTimers);
    public static readonly GameEvent UserDataSave = new(EventName.UserDataSave);
}
