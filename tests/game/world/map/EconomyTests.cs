/*
 * Checks that money, goods, equipment and battle charges are neither created nor lost by orders,
 * restarts or repeated events. A test notes the balances, sends the event that the game's screens
 * would send or calls the owning object, and compares the balances afterwards, often after
 * reloading from storage. Costs are reserved or paid when an order is accepted, so an order that
 * falls short has to leave every balance as it was.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class EconomyTests : WorldTest
{
    /// <summary>
    /// Both properties look up the current object at each use. This matters after a restart, when a
    /// reference kept from before would still point to the old world.
    /// </summary>
    private static Hero Leader => User.CurrentHero!.hero;
    private static Hex Anvil => WorldStatic.GetTownForges(active: true)[0];

    /// <summary>
    /// Three wood cost 9 coins. With 8 the order fails, the callback receives false and nothing
    /// moves; with 9 the purse ends at exactly zero.
    /// </summary>
    [Theory]
    [InlineData(8, false)]
    [InlineData(9, true)]
    public void BuyingNeedsTheWholePrice(int money, bool succeeds)
    {
        bool? told = null;
        var wood = InStock(Wood);
        Me.money = money;

        ShopEvents.BuyItem.Send(new ItemOrder(Make(Wood, 3), null, success => told = success));

        Assert.Equal(succeeds ? (true, 0, wood + 3) : (false, money, wood), (told!.Value, Me.money, InStock(Wood)));
    }

    // What each order costs is just beyond what there is.
    [Fact]
    public void AnOrderThatCannotBePaidInFullTakesAndGivesNothing()
    {
        var barracks = WorldStatic.GetTownHex(BuildType.Barracks)!;
        var price = barracks.buildMap!.buildData.buildBase.GetBuildByLevel(2)!;
        var place = WorldStatic.GetTownForges(active: false)[1];
        var settings = DataManager.DataSettings.forgeSettings;
        settings.anvils[1].hex = place;
        var iron = InStock(ItemIds.Iron);
        (int, int, int, int, int) Everything() =>
            (Me.money, Me.crystals, Me.builders, Me.GetBagItem(ItemIds.BuildParts)!.amount, InStock(Wood));

        // Every balance is set short of its price: one coin too few for the barracks, no crystals
        // for the anvil and the builder, and a single iron where a sword needs 10.
        Me.money = price.GetItemInConstruction(ItemIds.Money)!.amount - 1;
        Me.crystals = 0;
        GlobalStoreController.TakeItem(ItemIds.Iron, iron - 1);
        // The balances are noted after they have been lowered and before the four orders are sent,
        // so any partial payment shows up as a difference.
        var before = Everything();
        BuildingEvents.SetBuildOnHex.Send(barracks, BuildType.Barracks, 2);
        ForgeEvents.ForgeAnvilBuy.Send(settings.anvils[1], BaseItem.Crystal);
        ShopEvents.BuildersBuy.Send(settings.builders[2], BaseItem.Crystal);
        ForgeEvents.CraftCreate.Send(Anvil, DataManager.GetItemBaseObject(IronSword)!);
        // Some work starts only when the world advances, so it gets that chance before the
        // balances are compared.
        Tick();

        Assert.Equal(before, Everything());
        Assert.Equal((1, 0, 1), (barracks.buildMap!.level, place.buildMap!.level, InStock(ItemIds.Iron)));
        Assert.Equal((BuildStatus.Idle, BuildStatus.Idle), (barracks.buildStatus, Anvil.buildStatus));
    }

    [Fact]
    public void APurseThatAnEarlierVersionOverdrewIsEmptyAndItsUnpaidUpgradeIsCalledOff()
    {
        // The upgrade is saved as a project that has not been paid for, and then a purse of -120
        // is written straight into storage. Loading has to raise the purse to zero and drop the
        // project, leaving the barracks idle at level 1.
        WorldStatic.GetTownHex(BuildType.Barracks)!.SetProject(BuildType.Barracks, 2);
        TheWorld.SaveAllHexesAndSquadsToStorage();
        Me.GetItemMoney().amount = -120;
        DataManager.HexMapStorage.SaveUserBagItem(Me.GetItemMoney().data);

        KillAndLaunch();
        Tick();

        var barracks = WorldStatic.GetTownBuild(BuildType.Barracks)!;
        Assert.Equal((0, 1, BuildStatus.Idle), (Me.money, barracks.level, barracks.status));
    }

    [Fact]
    public void GoodsAndWarriorsGivenWithoutAWorldArriveOnceItIsBack()
    {
        var (wood, pikemen) = (InStock(ItemIds.Wood), InStock(ItemIds.Pikeman));
        Scenes.Register("Elsewhere", _ => { });
        // Leaving for an empty scene destroys the world, so the next two gifts have no stock to go
        // to and must be kept until a world exists again.
        Scenes.Load("Elsewhere");
        Step(2);
        Assert.False(WorldStatic.instance.IsAlive());
        ShopEvents.AddItem.Send(DataManager.CreateItem(ItemIds.Wood, 5));
        ShopEvents.AddItem.Send(DataManager.CreateItem(ItemIds.Pikeman, 3));
        Reload();
        // The second reload proves that the waiting gifts are handed out once and not at each
        // load.
        Reload();
        Assert.Equal((wood + 5, pikemen + 3), (InStock(ItemIds.Wood), InStock(ItemIds.Pikeman)));
    }

    [Fact]
    public void SellingPaysOnlyForWhatWasInStock()
    {
        var (money, iron) = (Me.money, InStock(ItemIds.Iron));

        // The request exceeds the stock by 500 but only the iron on hand is paid for, at half of
        // its price of 3. The total is multiplied before it is halved and rounded down, so 5 iron
        // would bring 15 / 2 = 7.
        ShopEvents.SellItem.Send(ItemIds.Iron, iron + 500);

        Assert.Equal((money + iron * 3 / 2, 0), (Me.money, InStock(ItemIds.Iron)));
    }

    [Fact]
    public void TheBagIsNeitherDoubledNorOverwrittenOverSeveralStarts()
    {
        var (money, crystals, builders) = (Me.money, Me.crystals, Me.builders);
        // Each round adds 10 coins and sets the dragons to 4 again by emptying the row first.
        // After three restarts 30 coins must have been added, while the dragons stay at 4 and do
        // not add up to 12.
        for (var start = 0; start < 3; start++)
        {
            Me.money += 10;
            Me.TakeBagItem(ItemIds.Dragon, 99);
            Me.PutBagItem(Make(ItemIds.Dragon, 4));
            KillAndLaunch();
        }

        Assert.Equal(
            (money + 30, crystals, builders, 4),
            (Me.money, Me.crystals, Me.builders, Me.GetAbilityAmount(AbilityType.Dragon))
        );
    }

    [Fact]
    public void AForgeJobSurvivesAKillAndYieldsOneItemHoweverLate()
    {
        var iron = InStock(ItemIds.Iron);
        ForgeEvents.CraftCreate.Send(Anvil, DataManager.GetItemBaseObject(IronSword)!);
        Tick();
        // The sword takes 30 seconds, so 20 seconds of work leave about 10 on the timer after the
        // restart.
        Tick(20);
        TheWorld.SaveAllHexesAndSquadsToStorage();

        KillAndLaunch();
        Assert.Equal(10, Anvil.buildMap!.recipe!.timer, tolerance: 0.5);
        // A thousand seconds would be enough for many swords, but the anvil makes one, charges 10
        // iron once and goes idle until the item is taken.
        Tick(1000);

        var sword = Assert.Single(Anvil.buildMap.store);
        Assert.Equal(
            (1, 1, iron - 10, BuildStatus.Idle),
            (sword.amount, Me.GetCraftedItemCount(IronSword), InStock(ItemIds.Iron), Anvil.buildStatus)
        );
        // Taking the sword moves it from the anvil to the arsenal, with the attack value it was
        // made with.
        ForgeEvents.CraftItemTake.Send(sword);
        Assert.Equal(
            sword.GetParamValue(ParamType.Attack),
            Assert.Single(WorldStatic.GetArsenalStore()).GetParamValue(ParamType.Attack)
        );
        Assert.Empty(Anvil.buildMap.store);
    }

    [Fact]
    public void EquipmentIsSwappedSoldAndSaved()
    {
        static Item InArsenal(int baseID) => WorldStatic.GetArsenalStore().WithBaseID(baseID)!;
        // The attack is noted before any sword is worn, so the final comparison shows that only
        // the steel sword's 13 remains.
        var attack = Leader.GetHeroParamValue(ParamType.Attack);
        var money = Me.money;
        ShopEvents.RewardItem.Send(Make(IronSword, 1, new ItemParam(ParamType.SaleCost, 75)));
        HeroEvents.EquipItem.Send(Leader, InArsenal(IronSword));
        KillAndLaunch();

        ShopEvents.RewardItem.Send(Make(SteelSword, 1, new ItemParam(ParamType.Attack, 13)));
        // Equipping the second sword returns the first to the arsenal, which is where the sale on
        // the next line finds it.
        HeroEvents.EquipItem.Send(Leader, InArsenal(SteelSword));
        HeroEvents.EquipItemSell.Send(InArsenal(IronSword));
        KillAndLaunch();

        // The purse grows by 75, the sale cost carried by the iron sword itself, and the restart
        // shows that the swap and the sale were both saved.
        Assert.Equal((attack + 13, money + 75), (Leader.GetHeroParamValue(ParamType.Attack), Me.money));
        Assert.Empty(WorldStatic.GetArsenalStore());
    }

    [Fact]
    public void EquippingOrUnequippingTwiceLeavesOneSword()
    {
        ShopEvents.RewardItem.Send(Make(IronSword, 1));
        var sword = WorldStatic.GetArsenalStore().Single();
        (int, int) WornAndStored() =>
            (Leader.equipments.Count(item => item == sword), WorldStatic.GetArsenalStore().Count);

        // Each event is sent twice on purpose. The repeat must change nothing, or the same sword
        // would be worn twice or stored twice.
        HeroEvents.EquipItem.Send(Leader, sword);
        HeroEvents.EquipItem.Send(Leader, sword);
        Assert.Equal((1, 0), WornAndStored());
        HeroEvents.UnequipItem.Send(Leader, sword);
        HeroEvents.UnequipItem.Send(Leader, sword);
        Assert.Equal((0, 1), WornAndStored());
    }

    [Fact]
    public void ThePlayersAbilitiesHaveTheLevelsOfTheirTownBuildings()
    {
        static int Figure(WarriorType unit, int level) =>
            (int)DataManager.GetUnitBase(unit)!.GetUnitLevel(level)!.GetParamValue(ParamType.Attack);
        // The mercenaries are expected to follow the tavern at level 7 and the arrows the ballista
        // at level 10. The dragon is the control: nothing was raised for it, so its damage stays
        // at level 1.
        WorldStatic.GetTownBuild(BuildType.Tavern)!.SetLevel(DataManager.GetBuildingLevel(BuildType.Tavern, 7)!);
        WorldStatic.GetTownBuild(BuildType.Ballista)!.SetLevel(DataManager.GetBuildingLevel(BuildType.Ballista, 10)!);

        var battle = TheWorld.GenerateBattleData(HexAt(EnemyForest), User.CurrentHero!, out _)!;
        var army = HexBattleConfigBuilder.BuildConfig(battle, useGenDataOnly: false).GetArmyConfig(Player.Player1);

        Assert.Equal(Figure(WarriorType.Mercenaries, 7), army.GetUnitTTX(WarriorType.Mercenaries).attackDamage);
        Assert.Equal(Figure(WarriorType.Rafale, 10), army.abilitiesTTX.arrowsShotDamage);
        Assert.Equal(Figure(WarriorType.Dragon, 1), army.abilitiesTTX.dragonDamage);
    }

    [Fact]
    public void ABattleIsChargedFreeChargesFirstAndNeverBelowNothing()
    {
        var ballista = WorldStatic.GetTownHex(BuildType.Ballista)!;
        ballista.SetProject(BuildType.Ballista, 1);
        Tick();
        Finish(ballista).buildMap!.storeContainer.PutItem(ItemIds.ArrowsFree, 1);
        // This count leaves out the free charge just placed in the ballista. Of the two shots
        // below the first uses that free charge and the second a bought one, so the count falls by
        // one and not by two.
        var bought = Me.GetAbilityAmount(AbilityType.Arrows);
        DataManager.SpendHumanAbilityInBattle(AbilityType.Arrows);
        DataManager.SpendHumanAbilityInBattle(AbilityType.Arrows);
        // Far more swordsmen are spent than the hero has, so the amount has to stop at zero.
        DataManager.SpendHumanWarriorsInBattle(HeroType.Warrior, WarriorType.Swordsman, 500);

        Reload();
        // A second reload would reveal losses that are charged again each time the world loads.
        Reload();

        Assert.Equal(
            (bought - 1, bought - 1),
            (Me.GetAbilityAmount(AbilityType.Arrows), Me.GetSumAbilities(AbilityType.Arrows))
        );
        Assert.Equal(0, User.CurrentHero!.GetUnit(WarriorType.Swordsman).amount);
    }

    [Fact]
    public void TheHomeHexBuysWhatThePurseAllowsAndSellsWhatItHoldsAtHalfPrice()
    {
        // Eleven wood cost 33 of the 40 coins. The 7 left cannot pay the 9 for three more, so the
        // second order is refused as a whole.
        Me.money = 40;

        ShopEvents.BuyItems.Send(new List<Item> { Make(Wood, 11) });
        ShopEvents.BuyItems.Send(new List<Item> { Make(Wood, 3) });
        Assert.Equal((7, 11), (Me.money, HexAt(Home).storeAmount));

        // Only the 11 wood in the hex are sold: half of 33, rounded down, gives 16 coins.
        ShopEvents.SellItems.Send(new List<Item> { Make(Wood, 500) });
        Assert.Equal((7 + 16, 0), (Me.money, HexAt(Home).storeAmount));
    }

    [Fact]
    public void ASaveThatLostItsBuildersAndAHeroGetsThemBackAndKeepsTheRest()
    {
        var (builders, heroes) = (Me.builders, Me.heroSquads.Select(squad => squad.HeroBaseID).ToHashSet());
        Me.money = 77;
        // Both records are deleted from storage while the live objects stay as they are, so the
        // loss takes effect at the next launch.
        DataManager.HexMapStorage.DeleteUserBagItemByID(Me.GetBagItem(ItemIds.Builders)!.ID);
        DataManager.HexMapStorage.DeleteSquad(User.CurrentHero!);

        KillAndLaunch();

        Assert.Equal((builders, 77, Warrior), (Me.builders, Me.money, User.CurrentHero!.HeroBaseID));
        // The IDs are compared as sorted lists, so a hero that is missing and a hero restored
        // twice would both fail.
        Assert.Equal(heroes.Order(), Me.heroSquads.Select(squad => squad.HeroBaseID).Order());
    }

    [Fact]
    public void ACraftJobIsHurriedForMoneyAndHandsItsItemOver()
    {
        var job = new CraftObject();
        job.SetData(new ForgeObjectData { itemBaseID = IronSword, rare = RarenessType.Epic });
        job.CraftBegin(null);
        Assert.Equal(120, job.item!.GetParamValue(ParamType.Timer));

        Me.money = 100;
        // The first call costs 55 coins and cuts 600 to 3. The second returns the 600 it was given
        // and leaves the 45 coins untouched.
        Assert.Equal((3, 45), (job.CraftSpeedUp(600), Me.money));
        Assert.Equal((600, 45), (job.CraftSpeedUp(600), Me.money));

        // Completion comes before the result is taken; afterwards the epic sword lies in the
        // arsenal and the job is no longer valid.
        job.CraftComplete();
        job.CraftTakeResult();
        Assert.Equal(RarenessType.Epic, Assert.Single(WorldStatic.GetArsenalStore()).rarenessType);
        Assert.False(job.IsValid());
    }
}
