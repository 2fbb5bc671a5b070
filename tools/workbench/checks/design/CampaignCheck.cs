/*
 * Checks the missions one by one for place, loot, texts and battle, then the unlockable features,
 * then the campaign as a whole. The order of the mission list matters, as a mission may wait only
 * for those listed before it. The battles go through AuthoredBattlesCheck, so its rules hold for
 * them as well. Features and missions are matched by feature id, from the mission's side in
 * CheckLoot and from the feature's side in CheckFeature.
 */
namespace Hexhold.Workbench;

/// <summary>What the campaign's screens and its saved record rely on in the missions' data.</summary>
internal sealed class CampaignCheck : DesignCheck
{
    /// <summary>One gain raises a hero by one level at most.</summary>
    private const int MostExperience = 30;

    /// <summary>What can be paid while no world is loaded.</summary>
    private static readonly int[] BagItems =
    [
        ItemIds.BuildParts,
        ItemIds.Money,
        ItemIds.Crystal,
        ItemIds.Mercenaries,
        ItemIds.Arrows,
        ItemIds.Dragon,
    ];

    private static List<CampaignMission> Missions => Data.campaign.Missions;

    /// <summary>
    /// Zones count from 0 without gaps: with missions in zones 0, 1 and 3 there are 3 distinct
    /// zones, but the highest plus one is 4, which is a breach. The finale is the mission with the
    /// highest number, wherever it stands in the list.
    /// </summary>
    protected override IEnumerable<string> Breaches() =>
        Missions
            .SelectMany(mission =>
                CheckPlace(mission)
                    .Concat(CheckLoot(mission))
                    .Concat(CheckTexts(mission))
                    .Concat(AuthoredBattlesCheck.BreachesOf(NameOf(mission), mission.Battle))
            )
            .Concat(Data.unlockableFeatures!.Features.SelectMany(feature => CheckFeature(feature!)))
            .Concat(
                Demand(
                    "the campaign",
                    (Missions is [{ Number: 1, After: [] }, ..], "does not start with an open mission 1"),
                    (Missions.MaxBy(mission => mission.Number)?.Index == CampaignTable.FinaleIndex, "has no finale"),
                    (
                        Missions.DistinctBy(mission => mission.Zone).Count()
                            == Missions.Max(mission => mission.Zone) + 1,
                        "has a zone without a mission"
                    )
                )
            );

    private static string NameOf(CampaignMission mission) => $"the mission at index {mission.Index}";

    private static IEnumerable<string> CheckPlace(CampaignMission mission)
    {
        // Holds the indexes of the missions listed before this one. Of two missions that share an
        // index, the later is reported. As After may name only these, missions cannot wait for
        // each other in a circle.
        var earlier = Missions.TakeWhile(other => other != mission).Select(other => other.Index).ToList();
        // A mission has a number above zero and no boss, or a boss and no such number; having both
        // or neither is a breach. The first crown threshold must be 0, so that any score of zero
        // or more earns a crown.
        return Demand(
            NameOf(mission),
            (mission.Index < new CampaignProgressHandler().Sizes[0], "has no place in the saved record"),
            (!earlier.Contains(mission.Index), "shares its index"),
            (mission.After.TrueForAll(earlier.Contains), "waits for a mission that does not come before it"),
            (mission.Boss is null == mission.Number > 0, "must have either a number or a boss"),
            (mission.Battle.crowns[0] == 0, "can be won without a crown"),
            (
                FlawlessScore(mission.Battle) is not { } most || mission.Battle.crowns[^1] <= most,
                "gives its last crown only to those who lose buildings and take them again"
            ),
            (mission.CutSceneName is null or CampaignCutScenes.Opening, "names an unknown cut-scene")
        );
    }

    /// <summary>What it scores to take every site, lose none and wait for the clock; null if the clock wins nothing.</summary>
    private static int? FlawlessScore(AuthoredBattle battle)
    {
        // Other goals have no fixed end to reckon with, so the caller skips its test of the last
        // crown.
        if (battle.goal is not (WinCondition.SurviveForTime or WinCondition.HoldCastleForTime))
            return null;
        // Capture points come from the second player's configuration. Landmarks count as their own
        // type and all other buildings as a Ruin. The delay before the results is added to the
        // time, since the score is reckoned over those seconds too.
        var army = battle.BuildConfig().GetArmyConfig(Player.Player2);
        var seconds = battle.minutes * 60 + BattleStatusController.RESULTS_SHOW_DELAY_SEC;
        return battle.initPoints
            + (int)seconds * BattleRepository.POINTS_REDUCE_BY_SEC
            + battle
                .AllBuildings()
                .Where(building => building.owner != Player.Player1)
                .Select(building => building.type.IsLandmark() ? building.type : BuildType.Ruin)
                .Sum(type => army.GetBuildingTTX(type).capturePoints);
    }

    private static IEnumerable<string> CheckLoot(CampaignMission mission)
    {
        var design = mission.Design;
        List<Item> all = [.. design.dropRequiredItems, .. design.dropDisposableItems, .. design.dropRandomItems];
        // Experience is kept apart because it takes no cell in the popup and does not go into the
        // bag.
        var goods = all.FindAll(item => !MissionRewards.IsExperience(item));
        // Null if the mission unlocks nothing or its feature has no item; then no charges are
        // asked for.
        var charge = Data.unlockableFeatures!.Features.Find(feature => feature!.Id == mission.Feature)?.Item;
        // The difference of the counts allows one experience item over the three lists together,
        // and ExperienceIn then makes sure that it is among the required ones. The bonus list is
        // tested for being empty by itself, because TrueForAll accepts an empty list.
        return Demand(
            NameOf(mission),
            (
                all.Count - goods.Count == 1
                    && MissionRewards.ExperienceIn(design.dropRequiredItems) is > 0 and <= MostExperience,
                $"its loot needs one experience item of at most {MostExperience}"
            ),
            (goods.Count <= PopupBattlePresenter.CellCount, "has more rewards than its popup has cells"),
            (goods.TrueForAll(item => BagItems.Contains(item.baseID)), "pays something that does not go into the bag"),
            (
                design.dropRandomItems.Count > 0
                    && design.dropRandomItems.TrueForAll(item =>
                        item.data.GetParam(ParamType.RandomWeight)!.valueFloat is >= 0.01f and <= 0.99f
                    ),
                "needs a bonus, with weights from 0.01 to 0.99"
            ),
            (
                charge is null || design.dropDisposableItems.Exists(item => item.baseID == charge.ID),
                "unlocks an ability without giving charges of it"
            )
        );
    }

    private static IEnumerable<string> CheckTexts(CampaignMission mission)
    {
        var items = Data.dialogs.GetDialogItems(CampaignTable.CampaignIndex, mission.Index) ?? [];
        // Gives each dialog item its campaign, mission and position before its textKey is read
        // below. A mission without dialog has an empty list here and is reported at the end.
        foreach (var (position, item) in items.Index())
            item.Init(CampaignTable.CampaignIndex, mission.Index, position);
        string[] keys =
        [
            $"Mission.{mission.Index}.Name",
            $"Mission.{mission.Index}.Story",
            .. items.Select(item => item.textKey),
            .. items.Select(item => Data.dialogs.GetDialogCharacter(item.characterId)!.nameKey),
        ];
        return Demand(
            NameOf(mission),
            [(items.Count > 0, "has no dialog"), .. keys.Select(key => (Texts.Has(key), $"lacks the text {key}"))]
        );
    }

    /// <summary>
    /// The Barracks' feature must be unlocked by no mission, as the town starts with them; any
    /// other by exactly one.
    /// </summary>
    private static IEnumerable<string> CheckFeature(UnlockableFeatureData feature) =>
        Demand(
            feature.Id,
            (
                Missions.Count(mission => mission.Feature == feature.Id)
                    == (feature.BuildType == BuildType.Barracks ? 0 : 1),
                "must be unlocked once"
            )
        );
}
