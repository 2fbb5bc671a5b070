/*
 * Follows goods from the plan of a caravan's load, through the journey, to the stock, purse or
 * building that receives them. Most tests note the stock first, send a caravan by a direct call or
 * an event, let the world run until no caravan is left and compare the totals. Several restart the
 * game on the way, so they also show that squads and cargo are restored from storage without being
 * lost or paid out twice.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class CaravanTests : WorldTest
{
    [Fact]
    public void CargoIsPlannedForWhatTheTargetCanUse()
    {
        // The offer exceeds what most targets accept, so the planned amounts show each target's
        // limit and not the size of the offer.
        List<ItemDataView> offer = [new(Wood, 1500, 0), new(Stone, 9000, 0), new(ItemIds.Archer, 10, 0)];
        IEnumerable<(int, int)> Plan(Vector2Int cell, bool all = false) =>
            MoveItemController.GetListMoveItems(offer, HexAt(cell), all).Select(row => (row.baseID, row.amount));
        HexAt(Forest).SetProject(BuildType.Sawmill, 1);
        HexAt(Forest).PutItem(Wood, 5);
        Raise(BuildType.WoodProcessingWorkshop, Meadow);
        var (stored, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store);

        // The sawmill project wants 30 wood and already holds 5, which leaves 25. Asking for all
        // rows adds money with an amount of zero, because the offer contains no coins.
        Assert.Equal([(Wood, 25)], Plan(Forest));
        Assert.Equal([(Wood, 25), (ItemIds.Money, 0)], Plan(Forest, all: true));
        Assert.Equal([(Wood, 1000)], Plan(Meadow));
        // Wood is planned first and takes 1500 of the free space, and stone gets only what
        // remains. The ten archers come on top, so units do not count against the store's
        // capacity.
        Assert.Equal([(Wood, 1500), (Stone, (int)capacity - stored - 1500), (ItemIds.Archer, 10)], Plan(Home));
        // A hex without a building and a hex held by the enemy both get an empty plan.
        Assert.Empty(Plan(Hills));
        Assert.Empty(Plan(EnemyForest));
    }

    [Fact]
    public void CoinsTravelToAFullStore()
    {
        // Filling the store to its limit leaves no room for the 5 stone, while money needs no
        // space and keeps its full 2700.
        GlobalStoreController.PutItem(Wood, (int)WorldStatic.GetGlobalStoreMax());

        var plan = MoveItemController.GetListMoveItems(
            [new(Stone, 5, 0), new(ItemIds.Money, 2700, 0)],
            HexAt(Home),
            false
        );

        Assert.Equal([(ItemIds.Money, 2700)], plan.Select(row => (row.baseID, row.amount)));
    }

    [Fact]
    public void ACaravanKilledOnItsWayDeliversItsCargoOnce()
    {
        var (wood, money) = (InStock(Wood), Me.money);
        HexAt(Forest).SetProject(BuildType.Sawmill, 1);
        SquadManager.CaravanCreate(HexAt(Home), HexAt(Forest), [new(Wood, 30, 0), new(ItemIds.Money, 100, 0)]);
        Step(5);

        // Closing the hero screen saves the heroes, which must leave the caravan's record alone.
        Me.SaveUserHeroesToStorage();
        KillAndLaunch();

        // After the restart the cargo still has to be counted as on its way to the forest, or the
        // project would seem to lack wood that is already coming.
        Assert.Equal(30, HexAt(Forest).GetItemAmountInCaravans(Wood));
        Until(() => HexAt(Forest).buildStatus == BuildStatus.Building);
        // The second restart comes after delivery. A caravan record left in storage would show up
        // here as a remaining caravan or as a second change to wood or money.
        KillAndLaunch();
        Assert.Equal((wood - 30, money - 100, 0), (InStock(Wood), Me.money, Caravans.Count));
    }

    [Fact]
    public void CollectorsBringGoodsToAStoreAcrossKills()
    {
        Raise(BuildType.Store, Meadow);
        var sources = new[] { Raise(BuildType.Sawmill, Forest), Raise(BuildType.MineStone, Hills) };
        var (wood, stone) = (InStock(Wood), InStock(Stone));
        // The sawmill yields 4 every 10 seconds and the quarry 4 every 12, so 25 seconds complete
        // two cycles of each, or 8 goods apiece. Pausing both right afterwards keeps these amounts
        // fixed while the collectors travel.
        Tick(25);
        Array.ForEach(sources, hex => hex.isWait = true);

        // The event names the receiving store, and one caravan sets out for each of the two
        // sources.
        HexEvents.HexCollectItems.Send(HexAt(Meadow));
        KillAndLaunch();
        Assert.Equal(2, Caravans.Count);
        Until(() => Caravans.Count == 0);
        KillAndLaunch();

        Assert.Equal((wood + 8, stone + 8, 0), (InStock(Wood), InStock(Stone), HexAt(Forest).buildMap!.storeAmount));
    }

    [Theory]
    [InlineData(BuildType.Fort, BuildStatus.Idle)]
    [InlineData(BuildType.Fort, BuildStatus.Project)]
    [InlineData(BuildType.Store, BuildStatus.Building)]
    public void MoneyReachesThePurseAndRecruitsTheFort(BuildType type, BuildStatus status)
    {
        var source = Raise(BuildType.RecruitingHouse, WestMeadow);
        // These units are put in under an ID two above Archer, yet the check below finds all six
        // in stock under Archer itself.
        source.buildMap!.storeContainer.PutItem(ItemIds.Archer + 2, 6);
        var target = HexAt(Meadow);
        target.SetProject(type, 1);
        (target.buildMap!.status, target.buildMap.timer) = (status, 999);

        // A project keeps the money that it costs.
        var coins = status == BuildStatus.Project ? 0 : 70;
        source.buildMap.storeContainer.PutItem(ItemIds.Money, coins);
        var money = Me.money;

        SquadManager.CreateCaravanCollector(source, target);
        Until(() => Caravans.Count == 0);

        // The target keeps nothing for itself: coins go to the purse and recruits to the stock of
        // units. The check after this one makes sure that neither shows up as a row among the
        // ordinary goods.
        Assert.Equal((money + coins, 6, 0), (Me.money, InStock(ItemIds.Archer), target.storeAmount));
        Assert.DoesNotContain(
            WorldStatic.GetGlobalStore(),
            item => item.baseID == ItemIds.Money || ItemIds.IsUnit(item.baseID)
        );
    }

    [Fact]
    public void ASquadBoundForAMissingHexIsDroppedAndTheOthersStay()
    {
        ExpectError("squad has corrupt task");
        ExpectError("Failed to create SquadTask. Hex not found");
        var caravan = SquadManager.CaravanCreate(HexAt(Home), HexAt(Forest), Wood, 1);
        // The saved record is changed, not the live squad, so the bad target is met only when the
        // next launch loads it. No hex exists at (25, 25), which produces both of the errors
        // announced above.
        var record = DataManager.HexMapStorage.LoadSquadProgressDataByID(caravan.ID, MapLayers.World)!;
        record.tasks[0].targetHex = new Vector2Int(25, 25);
        DataManager.HexMapStorage.SaveSquadProgressData(record);

        KillAndLaunch();

        // Only the caravan is dropped; the three hero squads in the same storage have to load as
        // usual.
        Assert.Equal((0, 3), (Caravans.Count, Me.heroSquads.Count));
    }

    [Fact]
    public void GoodsThatNobodyNeedsGoBackAndShowOverAStore()
    {
        Raise(BuildType.Store, Meadow);
        var bubble = Scenes
            .FindAll<HUDHexItems>()
            .Single(hud => hud.Object.Name.EndsWith($"{Meadow.X}_{Meadow.Y}", StringComparison.Ordinal));
        var stock = WorldStatic.GetGlobalStoreContainer().storeAmount;

        // The forest has no building here that could use wood, so all 30 come home and the total
        // matches the one noted before departure. The label over the store in the meadow shows
        // that total for the whole stock, not an amount of its own.
        SquadManager.CaravanCreate(HexAt(Home), HexAt(Forest), Wood, 30);
        Until(() => Caravans.Count == 0);

        Assert.Equal(stock, WorldStatic.GetGlobalStoreContainer().storeAmount);
        Assert.Contains($"{stock}", bubble.Object.GetAllInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void ASquadAndItsHexExchangeOnlyWhatTheyHave()
    {
        var squad = User.CurrentHero!;
        var hex = HexAt(squad.position);
        hex.PutItem(Wood, 4);
        squad.AddItem(Stone, 3);

        // A positive amount moves goods from the hex to the squad and a negative one from the
        // squad to the hex. Both requests ask for 10, but only the 4 wood and 3 stone that exist
        // change hands, and the emptied wood row disappears from the hex.
        SquadEvents.SquadInventoryConfirm.Send(squad, new List<Item> { Make(Wood, 10), Make(Stone, -10) });

        Assert.Equal((4, 0), (squad.GetItem(Wood).amount, squad.GetItem(Stone).amount));
        Assert.Equal([(Stone, 3)], hex.storeContainer.store.Select(item => (item.baseID, item.amount)));
    }
}
