/*
 * Takes a new realm through building, trade, forging, the army and battles, mostly by sending game
 * events or calling managers directly. The deeds lean on each other: Inherit gives the means for
 * later ones and leaves two sites under construction, and one sword is forged, taken, worn and
 * sold in turn. Battles are started, some supplies are spent in them, and the winner is then
 * simply declared. TaskSitting reuses Fortune, Quarry and Victory.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>Every kind of action on the map and in the town that moves goods or money.</summary>
internal sealed class RealmSitting : Sitting
{
    /// <summary>
    /// In seconds: 30 x 86,400 = 2,592,000, so the quarry is not finished by itself before it is
    /// hurried.
    /// </summary>
    private const float Month = 30 * TimeSpan.SecondsPerDay;

    /// <summary>
    /// The order matters: the sawmill must be planned before Supply can read its costs, the quarry
    /// is hurried before it is demolished, and the bigger sawmill is paid into before it is called
    /// off, so that money is at stake.
    /// </summary>
    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        NewGame,
        Fortune,
        new("plan a sawmill", () => BuildingEvents.SetBuildOnHex.Send(HexAt(Forest), BuildType.Sawmill, 1)),
        new("supply the sawmill", () => Supply(Forest)),
        new("collect its wood", () => HexEvents.HexCollectItems.Send(HexAt(MapLayers.Home))),
        Quarry,
        new(
            "carry wood to the carpentry",
            () => SquadManager.CaravanCreate(HexAt(Forest), HexAt(Meadow), ItemIds.Wood, 20)
        ),
        new("demolish the quarry", () => BuildingEvents.BuildDestroy.Send(HexAt(Hills))),
        new("buy stone", () => ShopEvents.BuyItem.Send(new ItemOrder(ItemIds.Stone, 30))),
        new("sell wood", () => ShopEvents.SellItem.Send(ItemIds.Wood, 20)),
        new("buy a dragon", () => ShopEvents.BuyItem.Send(new ItemOrder(ItemIds.Dragon, 1))),
        new("upgrade the Town", () => BuildingEvents.SetBuildOnHex.Send(HexAt(MapLayers.Home), BuildType.Town, 2)),
        new(
            "upgrade the barracks",
            () => BuildingEvents.SetBuildOnHex.Send(WorldStatic.GetTownHex(BuildType.Barracks)!, BuildType.Barracks, 2)
        ),
        new("plan a bigger sawmill", () => BuildingEvents.SetBuildOnHex.Send(HexAt(Forest), BuildType.Sawmill, 2)),
        new("pay for it", () => SquadManager.CaravanCreate(HexAt(MapLayers.Home), HexAt(Forest), ItemIds.Money, 10)),
        new("call it off", () => BuildingEvents.BuildDestroy.Send(HexAt(Forest))),
        new("hire a builder", () => ShopEvents.BuildersBuy.Send(Forge.builders[^1], BaseItem.Crystal)),
        new("buy an anvil", BuyAnvil),
        new("forge a sword", () => ForgeEvents.CraftCreate.Send(Anvil, DataManager.GetItemBaseObject(IronSword)!)),
        new("take the sword", () => ForgeEvents.CraftItemTake.Send(Anvil.buildMap!.store[0])),
        new("wear the sword", () => HeroEvents.EquipItem.Send(CurrentHero, Arsenal[0])),
        new(
            "sell the sword",
            () => HeroEvents.EquipItemSell.Send(CurrentHero.equipments.Find(item => item.baseID == IronSword)!)
        ),
        new("refill the army", RefillArmy),
        Victory,
        new("restart a battle and lose it", Restart, LoseRestarted),
        Victory with
        {
            Name = "win another battle",
        },
        Quit,
    ];

    public static Deed Fortune => new("receive a fortune", Inherit);

    /// <summary>Finishes the one that came with the <see cref="Fortune"/>.</summary>
    public static Deed Quarry => new("hurry a quarry", () => SpeedUpInGame.SkipTimeBuildingByCrystals(HexAt(Hills)));

    public static Deed Victory => new("win a battle", () => Fight(Player.Player1), ComeHome);

    /// <summary>
    /// Looked up anew at each use, so the forging deeds see the forges as they are after BuyAnvil.
    /// With no active forge the index throws.
    /// </summary>
    private static Hex Anvil => WorldStatic.GetTownForges(active: true)[0];

    private static ForgeSettings Forge => DataManager.DataSettings.forgeSettings;

    // No frame passes in here, so it is one action like the others.
    private static void Inherit()
    {
        GameManager.User.money += 50_000;
        GameManager.User.crystals += 20_000;
        GameManager.User.PutBagItem(DataManager.CreateItem(ItemIds.BuildParts, 50));
        foreach (var item in DataManager.DataSettings.items.Where(item => item.info.group == ItemGroup.Materials))
            GlobalStoreController.PutItem(item.ID, 500);
        // The quarry gets a month, so that there is something left to hurry. The workshop gets one
        // second, so that it is soon ready for the caravan of wood.
        foreach (
            var (cell, type, seconds) in new[]
            {
                (Hills, BuildType.MineStone, Month),
                (Meadow, BuildType.WoodProcessingWorkshop, 1),
            }
        )
        {
            HexAt(cell).SetProject(type, 1);
            HexAt(cell).buildMap!.timer = seconds;
            HexAt(cell).buildMap!.status = BuildStatus.Building;
        }
    }

    /// <summary>
    /// The cell must already hold a project, because the costs of that project become the load of
    /// the caravan from home.
    /// </summary>
    private static void Supply(Vector2Int cell) =>
        SquadManager.CaravanCreate(
            HexAt(MapLayers.Home),
            HexAt(cell),
            HexAt(cell)
                .buildMap!.GetProjectResources()
                .ConvertAll(cost => new ItemDataView(cost.baseID, cost.amount, 0))
        );

    private static void BuyAnvil()
    {
        var offer = Forge.anvils.Find(anvil => anvil.ID == 2)!;
        // The event carries only the offer and the currency, so the place is written into the
        // offer first: an inactive forge that is still at level 0.
        offer.hex = WorldStatic.GetTownForges(active: false).Find(hex => hex.buildMap!.level == 0);
        ForgeEvents.ForgeAnvilBuy.Send(offer, BaseItem.Money);
    }

    private static void RefillArmy()
    {
        var army = OpenArmy();
        Click("Swordsman/Plus");
        army.Close();
    }

    private static void Fight(Player winner)
    {
        AttackAndSpend();
        Decide(winner);
    }

    private static void Restart()
    {
        // The charge and the 5 swordsmen are spent first, so the restart comes on top of losses
        // already made.
        AttackAndSpend();
        Battle.levelParameters.battleMissionModel.battleRunner.RestartBattle();
    }

    private static void LoseRestarted()
    {
        // The battle at hand is passed as the one to be replaced, so that the defeat is declared
        // in the restarted fight and not in the old one.
        WaitForBattle(previous: Battle);
        Decide(Player.Player2);
        ComeHome();
    }

    private static void AttackAndSpend()
    {
        StartBattleNearHome();
        DataManager.SpendHumanAbilityInBattle(AbilityType.Arrows);
        DataManager.SpendHumanWarriorsInBattle(HeroType.Warrior, WarriorType.Swordsman, 5);
    }

    /// <summary>
    /// Ends the battle without waiting for the units: Player1 as the winner is a victory, Player2 a
    /// defeat.
    /// </summary>
    private static void Decide(Player winner) =>
        Battle.battleStatusController.SetWin(new BattleConditionEvent(winner, true, true));

    private static void ComeHome()
    {
        LeaveFinishScreen();
        WaitForMap();
    }
}
