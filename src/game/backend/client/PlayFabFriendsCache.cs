namespace Hexhold.Backend;

/// <summary>Keeps the player's friends for a quarter of an hour, and reports their number once a run.</summary>
public static class PlayFabFriendsCache
{
    private const float FRIENDS_CACHE_EXPIRATION_SECONDS = 900;

    private static List<PlayFabWrapper.FriendsRewards>? _friendsCache;
    private static float _friendsCacheTimestamp;
    private static bool _isAnalyticsNotified;

    public static void Init() => GetFriends();

    /// <summary>What is cached now; a missing or old list is fetched for the next caller.</summary>
    public static List<PlayFabWrapper.FriendsRewards>? GetFriends()
    {
        if (_friendsCache is null || Time.Unscaled - _friendsCacheTimestamp >= FRIENDS_CACHE_EXPIRATION_SECONDS)
            PlayFabWrapper.CheckFriendsRewards(Store);
        return _friendsCache;
    }

    private static void Store(List<PlayFabWrapper.FriendsRewards>? friends)
    {
        if (friends is null)
            return;
        _friendsCache = friends;
        _friendsCacheTimestamp = Time.Unscaled;
        NotifyAnalytics(friends.Count);
    }

    private static void NotifyAnalytics(int count)
    {
        if (_isAnalyticsNotified)
            return;
        _isAnalyticsNotified = true;
        AppEventCenter.Invoke<ISocialEventHandler>(handler => handler.FriendsNumberEvent(count));
    }
}
