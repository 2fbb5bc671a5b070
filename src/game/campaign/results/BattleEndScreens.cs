namespace Hexhold.Campaigns;

/// <summary>Leads from one end screen of a mission to the next, and pays the bonus for the loot screen's video.</summary>
public sealed class BattleEndScreens : Component
{
    public static void ShowRating(BattleMissionModel model) =>
        PopupManager.ShowPopup<PopupBattleEndRating>().Init(model);

    protected override void OnCreate()
    {
        EventDispatcher.Subscribe(EventName.BattleEndShowInfo, OnShowInfo);
        EventDispatcher.Subscribe(EventName.BattleEndShowRating, OnShowRating);
        EventDispatcher.Subscribe(EventName.GetBonusItem, OnGetBonusItem);
    }

    private void OnShowInfo(object[] args)
    {
        var model = (BattleMissionModel)args[0];
        var (before, after) = ((CampaignBattleRunner)model.battleRunner).heroLevels;
        var popup = PopupManager.ShowPopup<PopupBattleEndInfo>();
        popup.Init(model, (List<Item>)args[1]);
        popup.Animate(before, after);
    }

    private void OnShowRating(object[] args) => ShowRating((BattleMissionModel)args[0]);

    private void OnGetBonusItem(object[] args)
    {
        var mission = BattleManager.instance.levelParameters.battleMissionModel.mission!;
        var bonus = MissionRewards.DrawBonus(mission.missionBase!);
        MissionRewards.Pay(bonus);
        ((Action<Item>)args[0])(bonus);
    }
}
