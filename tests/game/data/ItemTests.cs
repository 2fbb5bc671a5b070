namespace Hexhold.Tests.Data;

public sealed class ItemTests : DesignTest
{
    [Fact]
    public void TheMaskedAmountSurvivesTamperingWithThePlainOne()
    {
        var data = new ItemData { amount = 7 };
        Assert.Equal(7, data.GetAmount());

        data.amount = 9999;

        Assert.Equal(7, data.GetAmount());
        Assert.NotEqual(7, data.amountValue);
    }

    [Fact]
    public void RolledValuesAreRoundedByTheirSize()
    {
        float[] values = [0.5f, 3, 8, 9, 12];
        var entry = new ItemBaseRareness
        {
            rarenessType = RarenessType.Legendary,
            listParams = [.. values.Select(value => new ItemParam(ParamType.Attack, value))],
        };

        Assert.Equal(
            [0.6, 3.6, 9.6, 11, 14],
            new ItemBase { rarities = [entry] }
                .GetListMaxParams()
                .Select(param => param.value)
        );
    }

    [Fact]
    public void RarenessIsRolledWithTheAdvertisedChances() =>
        Assert.Equal(
            [52, 26, 14, 7, 1],
            Enumerable.Range(1, 100).CountBy(Item.RarenessOfRoll).Select(group => group.Value)
        );

    [Theory]
    [InlineData(1, 0)]
    [InlineData(20, 0)]
    [InlineData(21, 1)]
    [InlineData(81, 4)]
    [InlineData(250, 4)]
    public void ThePileGrowsWithTheStore(int amount, int look)
    {
        var wood = DataManager.GetItemBaseObject(Wood)!;

        Assert.Same(wood.templateSetting[look].equipmentTemplate, wood.GetTemplateResource(amount, 100));
    }

    [Theory]
    [InlineData(3, true, 3, 2, true)]
    [InlineData(5, true, 5, 0, false)]
    [InlineData(8, false, 5, 0, true)]
    public void TakingKeepsTheTotalAndTheSaveListTrue(int asked, bool removeEmpty, int taken, int left, bool entryStays)
    {
        List<ItemData> saved = [];
        var store = new ContainerItems(saved);
        store.PutItem(Wood, 2);
        store.PutItem(Wood, 3);

        Assert.Equal(taken, store.TakeItem(Wood, asked, removeEmpty)!.amount);

        Assert.Equal(
            (left, left, entryStays),
            (store.storeAmount, saved.Sum(data => data.GetAmount()), saved.Count == 1)
        );
        Assert.Null(store.TakeItem(Stone, 1));
    }

    [Fact]
    public void NewItemsNeverRepeatTheIdOfALoadedOne()
    {
        var arsenal = new ContainerItems([
            new ItemData
            {
                ID = 2,
                baseID = IronSword,
                amount = 1,
            },
        ]);

        var added = arsenal.PutSingleItem(Make(SteelSword));

        Assert.Equal(SteelSword, arsenal.TakeSingleItem(added.ID)!.baseID);
    }

    [Fact]
    public void ASavedItemWithoutDefinitionIsSkippedAndStaysSaved()
    {
        ExpectError("Can't create Item from item with baseID=4242");
        ExpectError("4242 в DataSettings");
        List<ItemData> saved = [new() { baseID = 4242, amount = 3 }, new() { baseID = Wood, amount = 4 }];

        Assert.Equal(4, new ContainerItems(saved).storeAmount);
        Assert.Equal(2, saved.Count);
    }

    [Fact]
    public void CapacityBuffsAddUpFromTheBaseCapacity()
    {
        var store = new ContainerItems([])
        {
            storeMax = 100,
            buffs =
            [
                new(ParamType.StoreCapacity, 5),
                new(ParamType.StoreCapacity, 15.5f, isPercent: true),
                new(ParamType.Attack, 50),
            ],
        };

        Assert.Equal(120, store.storeMax);
    }

    [Theory]
    [InlineData(9, 0)]
    [InlineData(12, 18)]
    [InlineData(35, 54)]
    public void ARecipePaysBuffedBatchesForEveryCycleThatPassed(float seconds, int paid)
    {
        var made = 0;
        var recipe = new Recipe
        {
            time = 10,
            outputItems = [Make(Wood, 10)],
            buffs = [new(ParamType.ProduceAmount, 2), new(ParamType.ProduceAmount, 50, isPercent: true)],
        };
        recipe.StartProduce((_, amount) => made += amount);

        recipe.UpdateTimer(seconds);

        Assert.Equal(paid, made);
    }

    [Theory]
    [InlineData(700, WarriorType.None, 0, 0)]
    [InlineData(715, WarriorType.Swordsman, 701, 1)]
    [InlineData(716, WarriorType.None, 0, 1)]
    [InlineData(723, WarriorType.Archer, 721, 2)]
    [InlineData(741, WarriorType.Cavalry, 741, 3)]
    [InlineData(761, WarriorType.None, 0, 0)]
    public void UnitItemsMapToTheirKind(int baseID, WarriorType kind, int levelOne, int unitID) =>
        Assert.Equal(
            (kind, levelOne, unitID),
            (
                DataManager.GetWarriorType(baseID),
                DataManager.ConvertUnitToLevelOne(baseID),
                DataManager.GetUnitBaseByItem(baseID)?.ID ?? 0
            )
        );

    [Fact]
    public void EquipmentAppliesInTheOrderItIsWornAndRecoveryStopsAtZero()
    {
        var hero = DataManager.GetHeroBase(Warrior)!;
        hero.levels[0].listParams = [new(ParamType.Attack, 10), new(ParamType.TimeRecovering, 5)];
        var sword = Make(IronSword, 1, new ItemParam(ParamType.Attack, 5), new ItemParam(ParamType.TimeRecovering, -8));
        var ring = Make(SteelSword, 1, new ItemParam(ParamType.Attack, 20, isPercent: true));
        HeroPreset Wearing(params List<Item> items) =>
            new()
            {
                heroBase = hero,
                level = 1,
                equipment = items,
            };

        Assert.Equal(18, Wearing(sword, ring).GetHeroParamValue(ParamType.Attack));
        Assert.Equal(17, Wearing(ring, sword).GetHeroParamValue(ParamType.Attack));
        Assert.Equal(0, Wearing(sword).GetHeroParamValue(ParamType.TimeRecovering));
        Assert.False(Wearing(sword).HasErrors());
        Assert.True(Wearing(sword, ring).HasErrors());
    }

    [Theory]
    [InlineData(1, 59, 1, 99, 100)]
    [InlineData(1, 60, 2, 0, 150)]
    [InlineData(1, 400, 2, 340, 150)]
    [InlineData(Hero.MaxLevel, 400, Hero.MaxLevel, 200, 200)]
    public void ExperienceRaisesOneLevelAtMost(int level, int gain, int newLevel, int left, int needed)
    {
        var levels = DataManager.GetHeroBase(Warrior)!.levels;
        (levels[0].experience, levels[1].experience, levels[^1].experience) = (100, 150, 200);

        var result = Hero.AddExp(Warrior, level, 40, gain);

        Assert.Equal((newLevel, left, needed), (result.levelNew, result.expNew, result.expNeededToLvlUp));
    }

    [Fact]
    public void AHeroPresetFillsTheBattleRecord()
    {
        var hero = DataManager.GetHeroBase(Warrior)!;
        var preset = new HeroPreset
        {
            heroBase = hero,
            level = 1,
            equipment = [Make(IronSword, 1, new ItemParam(ParamType.Attack, 7.9f))],
            numPikeman = 9,
            numArcher = 1,
        };
        var record = new HeroTTX { PocketSquads = [new(), new(), new()] };

        DataManager.TryFillHeroTTX(preset, record);

        Assert.Equal((int)hero.levels[0].GetParamValue(ParamType.Attack) + 7, record.attackDamage);
        Assert.Equal(
            [(int)hero.levels[0].GetParamValue(ParamType.SquadsMax), 1, 0],
            record.PocketSquads.Select(pocket => pocket.UseCount)
        );
        Assert.Equal((true, -1), (record.rightHandWeaponTemplate is not null, record.chestItemBaseID));
    }
}
