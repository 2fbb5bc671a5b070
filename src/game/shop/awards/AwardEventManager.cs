namespace Hexhold.Shopping;

/// <summary>Checks the open award events when the player becomes a VIP, and records those that are completed.</summary>
public sealed class AwardEventManager : Component
{
    private static AwardEventSettings _settings => DataManager.awardEventSetting;

    public void CheckEvents() => _settings.awardEvents.FindAll(node => !node.isComplete).ForEach(CheckNode);

    public void AddAward(object[] args)
    {
        ((AwardEventNode)args[0]).isComplete = true;
        _settings.SaveCompletedNodes();
        EventDispatcher.SendEvent(EventName.UserDataSave);
    }

    protected override void OnCreate()
    {
        _settings.Init();
        EventDispatcher.Subscribe(EventName.OnAwardEventComplete, AddAward);
        EventDispatcher.Subscribe(EventName.VipBought, CheckEvents);
    }

    private static void Announce(AwardEventNode node) =>
        EventDispatcher.SendEvent(EventName.OnAwardEventComplete, node);

    private void CheckNode(AwardEventNode node)
    {
        switch (node.type)
        {
            case AwardEventType.BuyVip when GameManager.User.vip:
            // The best league has the lowest number.
            case AwardEventType.LeagueInRating when DataManager.GetCurrentLeague()?.leagueNumber <= node.leagueNumber:
                Announce(node);
                break;
        }
    }
}
