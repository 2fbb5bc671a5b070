namespace Hexhold.Shopping;

/// <summary>Checks the open award events when the player becomes a VIP, and records those that are completed.</summary>
public sealed class AwardEventManager : Component
{
    private static AwardEventSettings _settings => DataManager.awardEventSetting;

    public void CheckEvents() => _settings.awardEvents.FindAll(node => !node.isComplete).ForEach(CheckNode);

    public void AddAward(AwardEventNode node)
    {
        node.isComplete = true;
        _settings.SaveCompletedNodes();
        AppEvents.UserDataSave.Send();
    }

    protected override void OnCreate()
    {
        _settings.Init();
        ShopEvents.OnAwardEventComplete.Subscribe(AddAward);
        ProfileEvents.VipBought.Subscribe(CheckEvents);
    }

    private static void Announce(AwardEventNode node) => ShopEvents.OnAwardEventComplete.Send(node);

    private void CheckNode(AwardEventNode node)
    {
        if (node.type == AwardEventType.AddFriends)
            CheckFriends(node);
        else if (IsEarned(node))
            Announce(node);
    }

    // The best league has the lowest number.
    private static bool IsEarned(AwardEventNode node) =>
        node.type switch
        {
            AwardEventType.BuyVip => GameManager.User.vip,
            AwardEventType.LeagueInRating => DataManager.GetCurrentLeague()?.leagueNumber <= node.leagueNumber,
            _ => false,
        };

    // Before a login there are no leaderboards, and the event stays open. The list holds the player too.
    private void CheckFriends(AwardEventNode node) =>
        CoreManager
            .Instance.ServerManager.LeaderboardsManager?.GetMainFriendsLeaderboard(0)
            .Where(board => board.Model.Value?.Count > node.friendsCount + 1 && !node.isComplete)
            .Subscribe(_ => Announce(node))
            .AddTo(this);
}
