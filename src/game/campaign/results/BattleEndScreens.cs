/*
 * Listens for the campaign's end-of-battle events and answers them with popups or with the bonus
 * item. OnCreate makes the subscriptions, so the component must be in the battle scene before the
 * events are raised; MissionScenes puts it on the mission's canvas.
 */
namespace Hexhold.Campaigns;

/// <summary>Leads from one end screen of a mission to the next, and pays the bonus for the loot screen's video.</summary>
public sealed class BattleEndScreens : Component
{
    public static void ShowRating(BattleMissionModel model) =>
        PopupManager.ShowPopup<PopupBattleEndRating>().Init(model);

    protected override void OnCreate()
    {
        CampaignEvents.BattleEndShowInfo.Subscribe(OnShowInfo);
        CampaignEvents.BattleEndShowRating.Subscribe(OnShowRating);
        CampaignEvents.GetBonusItem.Subscribe(OnGetBonusItem);
    }

    private void OnShowInfo(BattleMissionModel model, List<Item> items)
    {
        // The runner must be a CampaignBattleRunner, or the cast throws. Its heroLevels are the
        // level bar before and after the battle.
        var (before, after) = ((CampaignBattleRunner)model.battleRunner).heroLevels;
        var popup = PopupManager.ShowPopup<PopupBattleEndInfo>();
        popup.Init(model, items);
        popup.Animate(before, after);
    }

    private void OnShowRating(BattleMissionModel model, int bestScore) => ShowRating(model);

    private void OnGetBonusItem(Action<Item> take)
    {
        var mission = BattleManager.instance.levelParameters.battleMissionModel.mission!;
        var bonus = MissionRewards.DrawBonus(mission.missionBase!);
        // The bonus is paid before the caller receives it, so the callback must not pay it again.
        MissionRewards.Pay(bonus);
        take(bonus);
    }
}
