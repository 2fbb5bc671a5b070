namespace Hexhold.Shopping;

/// <summary>Shortens construction for crystals or for a video, and gives the ability charges that videos earn.</summary>
public sealed class SpeedUpInGame : Component, IAdListener
{
    /// <summary>Each started span of this many minutes costs a crystal.</summary>
    public const int stepTimeByCrystal = 5;

    /// <summary>A video covers this many minutes, and <see cref="percentTimerAds"/> of the level's time on top.</summary>
    public const int minTimeAds = 25;
    public const int percentTimerAds = 25;
    public const int maxCounterSpeedUp = 1;

    // The hex's next tick then finishes the building in the usual way.
    private const float AlmostDone = 0.1f;

    private static readonly (BuildType home, AdLocation location, int item)[] Gifts =
    [
        (BuildType.Tavern, AdLocation.Town_Tavern_GiveMercenaries, ItemIds.Mercenaries),
        (BuildType.Ballista, AdLocation.Town_Ballista_GiveShelling, ItemIds.Arrows),
        (BuildType.DragonStone, AdLocation.Town_DragonStone_GiveDragon, ItemIds.Dragon),
    ];

    // By placement, the hex whose video is showing.
    private static readonly Dictionary<string, Hex> _hexes = [];

    private static IAdService Ads => GameStart.Services.Ads;

    public static int GetCostCrystalsBuilding(Hex hex) =>
        (int)((hex.buildMap?.timer ?? 0) / (stepTimeByCrystal * 60)) + 1;

    /// <summary>The share of the remaining time, in percent, that a video takes away.</summary>
    public static int GetPercentSpeedUp(Hex hex)
    {
        if (hex.buildMap is not { } building)
            return 0;
        var covered = building.buildData.buildLevel.constructionTime * percentTimerAds / 100 + minTimeAds * 60;
        return building.timer <= covered ? 100 : (int)(covered / building.timer * 100);
    }

    public static int GetCostAdsBuilding(Hex hex) => GetPercentSpeedUp(hex);

    public static bool GetReadyAds(Hex hex) => hex.counterSpeedUpBuilding < maxCounterSpeedUp;

    public static void SkipTimeBuildingByCrystals(Hex hex)
    {
        // A second click before the last moment has run out must not be charged again.
        if (hex.buildMap is not { status: BuildStatus.Building, timer: > AlmostDone } building)
            return;
        if (!GameManager.User.TryPay(BaseItem.Crystal, GetCostCrystalsBuilding(hex)))
        {
            PopupShopNew.Open();
            return;
        }
        building.timer = AlmostDone;
        hex.Save();
    }

    public static void SkipTimeBuildingByAds(Hex hex)
    {
        if (
            !GetReadyAds(hex)
            || !AdPlacement.Placements.TryGetValue(
                AdController.GetAdLocationForBuildSpeedUp(hex.buildType),
                out var placement
            )
        )
            return;
        _hexes[placement] = hex;
        Ads.Show(placement);
    }

    public static AdLocation GetAbilityAdLocation(Hex hex) =>
        Gifts.FirstOrDefault(gift => gift.home == hex.buildType, Gifts[0]).location;

    public static void BuyAbilityByAds(Hex hex)
    {
        var placement = AdPlacement.Placements[GetAbilityAdLocation(hex)];
        _hexes[placement] = hex;
        Ads.Show(placement);
    }

    public void OnAdFinished(string placementId, ShowResult result)
    {
        // The shop's video shares the placement, so the hex is forgotten however this one ended.
        _hexes.Remove(placementId, out var hex);
        if (result != ShowResult.Finished)
        {
            Log.Warning($"[ADS] Advertisement finished with showresult: {result}. Reward not applied.");
            return;
        }

        // A video that another screen asked for is that screen's to reward.
        if (hex is null)
            return;
        if (Array.Find(Gifts, gift => AdPlacement.Placements[gift.location] == placementId).item is > 0 and var item)
            ShopEvents.RewardItem.Send(DataManager.CreateItem(item, 1));
        else if (hex.IsAlive() && hex.buildMap is { status: BuildStatus.Building } building)
            Shorten(hex, building);
    }

    protected override void OnStart() => Ads.AddListener(this);

    protected override void OnDestroy() => Ads.RemoveListener(this);

    private static void Shorten(Hex hex, BuildMap building)
    {
        hex.counterSpeedUpBuilding++;
        var percent = GetPercentSpeedUp(hex);
        building.timer = percent < 100 ? (1 - percent / 100f) * building.timer : AlmostDone;
        hex.Save();
    }
}
