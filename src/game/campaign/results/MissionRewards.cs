namespace Hexhold.Campaigns;

/// <summary>What a mission's victory brings. All of it goes to the bag or the saved hero, so none waits for a world.</summary>
internal static class MissionRewards
{
    /// <summary>Keeps the best of the old and the new figures, and unlocks the mission's feature.</summary>
    public static void RecordVictory(CampaignMission mission, MissionModel progress, BattleResult result)
    {
        progress.IsVictory.Value = true;
        progress.Crowns.Value = Math.Max(progress.Crowns.Value, result.crowns);
        progress.Scores.Value = Math.Max(progress.Scores.Value, result.scores);
        CoreManager.Instance.UnlockableFeaturesManager.UnlockFeature(mission.Feature);
    }

    /// <summary>The loot of every victory and what is left of the prize; for a VIP also the bonus, as the last item.</summary>
    public static List<Item> TakeLoot(CampaignMission mission)
    {
        List<Item> loot = [.. Roll(mission.Design.GetRequiredDropItems()), .. mission.Model.listDisposableItems];
        mission.Model.listDisposableItems = [];
        if (GameManager.User.vip)
            loot.Add(DrawBonus(mission.Design));
        return loot;
    }

    public static Item DrawBonus(MissionBaseObject mission)
    {
        var bag = new RandomReward<Item>();
        foreach (var item in mission.dropRandomItems)
            bag.Add(item, item.data.GetParam(ParamType.RandomWeight)!.valueFloat);
        var bonus = Roll([bag.Pop()])[0];
        bonus.data.listParams.RemoveAll(param => param.paramType == ParamType.RandomWeight);
        return bonus;
    }

    /// <summary>The bag may keep and add to what it is given, so it gets a copy and the screens keep the item.</summary>
    public static void Pay(Item item) => ShopEvents.RewardItem.Send(DataManager.CreateItem(item));

    /// <summary>The amount of the first experience item; 0 without one.</summary>
    public static int ExperienceIn(List<Item> loot) => loot.Find(IsExperience)?.amount ?? 0;

    public static bool IsExperience(Item item) => item.CheckBaseType(BaseItem.Exp);

    private static List<Item> Roll(List<Item> drops) =>
        DataManager.GetDropItems(DataManager.DataSettings.randomSettings, drops);
}
