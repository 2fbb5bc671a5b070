/*
 * Drives construction and production on the world scene through world time. A building goes from
 * `Project`, which waits for goods, through `Building`, which waits for its timer, to `Produce`,
 * and on to `Overflow` once its store is full. Begin delivers the goods, Finish zeroes the timer
 * and Raise does both. Changes to a hex take effect at the next tick, which is why Tick is often
 * called with no seconds.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class ProductionTests : WorldTest
{
    [Fact]
    public void AProjectWaitsForAllItsGoodsAndReturnsTheRest()
    {
        var hex = HexAt(Forest);
        var stone = InStock(Stone);
        hex.SetProject(BuildType.Sawmill, 1);
        hex.PutItem(Wood, 30);
        // Stone is not among the goods this project needs: when work starts, all 7 must move to
        // the global stock and leave the hex empty.
        hex.PutItem(Stone, 7);
        Tick(100);
        Assert.Equal((BuildStatus.Project, 1), (hex.buildStatus, WorldStatic.GetBuildingPoints()));

        hex.PutItem(ItemIds.Money, 100);
        Tick();

        Assert.Equal((BuildStatus.Building, 0, stone + 7), (hex.buildStatus, hex.storeAmount, InStock(Stone)));
    }

    [Fact]
    public void AProducerStopsWhenFullAndResumesWhenEmptied()
    {
        var hex = Raise(BuildType.Sawmill, Forest);
        // Ten seconds yield 4 wood, so 1500 / 4 = 375 rounds fill the store and the last 25 must
        // add nothing.
        for (var cycle = 0; cycle < 400; cycle++)
            Tick(10);
        Assert.Equal((BuildStatus.Overflow, 1500), (hex.buildStatus, hex.buildMap!.storeAmount));

        hex.buildMap.TakeItem(Wood, 1);
        Tick();

        Assert.Equal(BuildStatus.Produce, hex.buildStatus);
    }

    /// <summary>
    /// The 75 seconds hold five cycles of 4 wood for 2 planks. From 100 wood they use 20 and make
    /// 10 planks; from 9 wood the third cycle lacks input, so 8 are used and 1 stays.
    /// </summary>
    [Theory]
    [InlineData(100, 10, 80)]
    [InlineData(9, 4, 1)]
    public void ALongTickPaysOnlyTheCyclesWhoseInputsItConsumes(int wood, int planks, int woodLeft)
    {
        var hex = Raise(BuildType.WoodProcessingWorkshop, Meadow);
        hex.PutItem(Wood, wood);
        Tick();

        Tick(5 * 15);

        Assert.Equal((planks, woodLeft), (hex.buildMap!.storeAmount, hex.storeAmount));
    }

    [Fact]
    public void AVillageBuffsItsNeighboursWithItsLastFinishedLevel()
    {
        var sawmill = Raise(BuildType.Sawmill, Forest).buildMap!;
        (int, float) Figures() => (sawmill.recipe!.itemProduceAmount, sawmill.storeMax);

        // The buff adds half at level 1 (4 to 6, 1500 to 2250) and three quarters at level 2 (4 to
        // 7, 1500 to 2625). Work in progress changes neither figure.
        var village = Begin(BuildType.Village, WestMeadow);
        Assert.Equal((4, 1500f), Figures());
        Finish(village);
        Assert.Equal((6, 2250f), Figures());
        Begin(BuildType.Village, WestMeadow, 2);
        Assert.Equal((6, 2250f), Figures());
        Finish(village);
        Assert.Equal((7, 2625f), Figures());
        BuildingEvents.BuildDestroy.Send(village);
        Tick();
        Assert.Equal((4, 1500f), Figures());
    }

    [Fact]
    public void RecruitsFollowTheLevelOfTheirBarracks()
    {
        var house = Raise(BuildType.RecruitingHouse, Meadow).buildMap!;
        var barracks = WorldStatic.GetTownHex(BuildType.Barracks)!;
        var (money, wood) = (Me.money, InStock(Wood));

        // Nothing is delivered to the hex: a town building draws its cost from the player's money,
        // stock and bag at the tick.
        barracks.SetProject(BuildType.Barracks, 2);
        Tick();
        Assert.Equal((money - 120, wood - 20, 1), (Me.money, InStock(Wood), Me.GetBagItem(ItemIds.BuildParts)!.amount));
        Assert.Equal(ItemIds.Pikeman, BuildMap.GetItemUpgrade(ItemIds.Pikeman));

        Finish(barracks);
        Assert.Equal(ItemIds.Pikeman + 1, house.recipe!.itemProduce.baseID);
    }

    [Fact]
    public void TheChosenProductOutlastsAnUpgradeAndItsCancelling()
    {
        var hex = Raise(BuildType.RecruitingHouse, Meadow);
        WarriorType Trained() => DataManager.GetWarriorType(hex.buildMap!.recipe!.itemProduce.baseID);
        WorldStatic.GetTownBuild(BuildType.Archery)!.SetLevel(DataManager.GetBuildingLevel(BuildType.Archery, 1)!);
        hex.buildMap!.SetItemProduce(1);

        hex.SetProject(BuildType.RecruitingHouse, 2);
        // Sent while the upgrade is still a project, this cancels it and leaves the level 1 house
        // standing.
        BuildingEvents.BuildDestroy.Send(hex);
        Assert.Equal(WarriorType.Archer, Trained());
        Raise(BuildType.RecruitingHouse, Meadow, 2);
        Assert.Equal(WarriorType.Archer, Trained());
    }

    [Fact]
    public void TheTownHelpsItselfToItsUpgradeAndTakesItsStoreAlong()
    {
        var town = HexAt(Home);
        GlobalStoreController.PutItem(Planks, 25);
        var capacity = WorldStatic.GetGlobalStoreMax();

        town.SetProject(BuildType.Town, 2);
        Tick();
        Finish(town);

        Assert.Equal(5, InStock(Planks));
        // These three get no project of their own; finishing the town lifts them to its level.
        Assert.All(
            [BuildType.Store, BuildType.Fort, BuildType.Castle],
            type => Assert.Equal(2, WorldStatic.GetTownBuild(type)!.level)
        );
        Assert.True(WorldStatic.GetGlobalStoreMax() > capacity);
        Assert.Equal(
            WorldStatic.GetGlobalStoreMax(),
            GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store).capacity
        );
    }

    [Fact]
    public void CancellingAnUpgradeRestoresTheLevelAndRefundsTheDeliveries()
    {
        var hex = Raise(BuildType.Sawmill, Forest);
        Tick(10);
        // Read before the delivery, which puts 50 money on the hex without charging the player, so
        // the refund shows as a gain of 50.
        var money = Me.money;
        hex.SetProject(BuildType.Sawmill, 2);
        hex.PutItem(ItemIds.Money, 50);

        BuildingEvents.BuildDestroy.Send(hex);
        Tick();
        Tick(10);

        Assert.Equal((1, 8, money + 50), (hex.buildMap!.level, hex.buildMap.storeAmount, Me.money));
    }

    [Fact]
    public void DemolishingDuringAnUpgradeKeepsTheStoredGoodsAndRefundsHalf()
    {
        Raise(BuildType.Sawmill, Forest);
        Tick(10);
        var hex = Begin(BuildType.Sawmill, Forest, 2);
        // Read while the upgrade still has a project whose cost can be halved, rounding down. The
        // 4 wood already cut lie in the building and are not yet in this stock figure.
        var (wood, money, refund) = (InStock(Wood), Me.money, hex.buildMap!.GetItemProject(Wood)!.amount / 2);

        // The first message calls off the upgrade, the second pulls down the sawmill that remains.
        BuildingEvents.BuildDestroy.Send(hex);
        BuildingEvents.BuildDestroy.Send(hex);
        Tick();

        Assert.Equal((wood + 4 + refund, money, BuildType.None), (InStock(Wood), Me.money, hex.buildType));
    }

    [Fact]
    public void UpgradesAndPausesLeaveOneOverlayOfAKindOverAHex()
    {
        Raise(BuildType.Sawmill, Forest);
        Raise(BuildType.Sawmill, Forest, 2);
        Begin(BuildType.MineStone, Hills, 5);

        // Returning twice would stack overlays if they were added anew. Two hexes carry items, but
        // only the mine is still under construction.
        Away(1);
        Away(1);
        Seconds(1);

        Assert.Equal((2, 1), (Scenes.FindAll<HUDHexItems>().Count(), Scenes.FindAll<HUDHexBuilding>().Count()));
    }

    /// <summary>
    /// The prices fit one crystal per started 300 seconds: 1000 / 300 = 3.33 rounds up to 4.
    /// </summary>
    [Theory]
    [InlineData(299.9f, 1)]
    [InlineData(1000, 4)]
    public void CrystalsFinishAConstructionAndAreChargedOnce(float secondsLeft, int cost)
    {
        var hex = Begin(BuildType.Sawmill, Forest);
        hex.buildMap!.timer = secondsLeft;
        var crystals = Me.crystals;

        SpeedUpInGame.SkipTimeBuildingByCrystals(hex);
        SpeedUpInGame.SkipTimeBuildingByCrystals(hex);
        Tick(0.2);

        Assert.Equal((crystals - cost, BuildStatus.Produce), (Me.crystals, hex.buildStatus));
    }

    [Fact]
    public void OnlyAVideoWatchedForTheHexSpeedsItUpAndOnlyOnce()
    {
        var hex = Begin(BuildType.Sawmill, Forest);
        var building = hex.buildMap!;
        (building.buildData.buildLevel.constructionTime, building.timer) = (8000, 7000.1f);
        // The tolerance absorbs the time that passes during the steps, yet is too small to hide a
        // second halving from 3500 to 1750.
        void Watch(Action show, ShowResult result, float secondsLeft)
        {
            VideoResult = result;
            show();
            Step(2);
            Assert.Equal(secondsLeft, building.timer, tolerance: 75);
        }

        // The skipped video comes first, so a request left over from it would be redeemed by the
        // shop video that follows.
        Watch(() => SpeedUpInGame.SkipTimeBuildingByAds(hex), ShowResult.Skipped, 7000);
        Watch(
            () => GameStart.Services.Ads.Show(AdPlacement.Placements[AdLocation.Shop_GiveGold]),
            ShowResult.Finished,
            7000
        );
        Watch(() => SpeedUpInGame.SkipTimeBuildingByAds(hex), ShowResult.Finished, 3500);
        Watch(() => SpeedUpInGame.SkipTimeBuildingByAds(hex), ShowResult.Finished, 3500);
    }

    [Fact]
    public void AVideoGivesAChargeAndABuildingWithoutOneShowsNone()
    {
        ExpectError("No AdLocation associated with build type=Arsenal");
        var dragons = Me.GetSumAbilities(AbilityType.Dragon);

        SpeedUpInGame.SkipTimeBuildingByAds(WorldStatic.GetTownHex(BuildType.Arsenal)!);
        SpeedUpInGame.BuyAbilityByAds(WorldStatic.GetTownHex(BuildType.DragonStone)!);
        Step(2);

        Assert.Equal(dragons + 1, Me.GetSumAbilities(AbilityType.Dragon));
    }
}
