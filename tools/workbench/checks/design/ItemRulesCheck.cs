/*
 * Tests the design data for fixed ids, prices, unit attacks, hero values and settings that other
 * code relies on. Breaches joins the results of five groups of rules, so one run reports the
 * breaches of all of them. Most groups hand pairs of a condition and a text to Demand, which keeps
 * the texts whose condition is false. The conditions are computed before Demand sees them, so each
 * must cope with data that breaks another rule.
 */
namespace Hexhold.Workbench;

/// <summary>Items, equipment, warriors and heroes keep the rules that the game's code takes for granted.</summary>
internal sealed class ItemRulesCheck : DesignCheck
{
    /// <summary>
    /// The least number of different equipment tiers that a hero must find for each slot.
    /// </summary>
    private const int Tiers = 3;

    /// <summary>
    /// The rarenesses at which equipment must have a selling price. None is absent, as it is the
    /// rareness under which goods are priced.
    /// </summary>
    private static readonly RarenessType[] Rolled =
    [
        RarenessType.Normal,
        RarenessType.Enchanted,
        RarenessType.Rare,
        RarenessType.Epic,
        RarenessType.Legendary,
    ];

    /// <summary>
    /// Each of these must be above zero at every level of a hero. The breach text names the whole
    /// list, not just the value that is missing.
    /// </summary>
    private static readonly ParamType[] HeroNeeds =
    [
        ParamType.Power,
        ParamType.SquadSize,
        ParamType.SquadsMax,
        ParamType.Health,
        ParamType.Attack,
        ParamType.AttackInterval,
        ParamType.AttackDistance,
        ParamType.MoveSpeed,
        ParamType.TimeActive,
        ParamType.TimeRecovering,
        ParamType.StaminaMax,
        ParamType.StaminaRecovering,
    ];

    protected override IEnumerable<string> Breaches() =>
        [.. FixedIds(), .. Data.items.SelectMany(ItemBreaches), .. Warriors(), .. Heroes(), .. Settings()];

    private static IEnumerable<string> FixedIds()
    {
        (ItemGroup group, IEnumerable<int> ids)[] expected =
        [
            (ItemGroup.Materials, Enumerable.Range(ItemIds.Iron, 8)),
            (
                ItemGroup.Progress,
                [ItemIds.Builders, ItemIds.BuildParts, ItemIds.Money, ItemIds.Crystal, ItemIds.Time, ItemIds.Exp]
            ),
            (ItemGroup.Abilities, AbilityStock.All.SelectMany(stock => new[] { stock.BoughtItem, stock.FreeItem })),
            (
                ItemGroup.Units,
                new[] { ItemIds.Pikeman, ItemIds.Archer, ItemIds.Cavalry }.SelectMany(first =>
                    Enumerable.Range(first, ItemIds.MaxUnitLevel)
                )
            ),
            (ItemGroup.None, [ItemIds.BoxUnits, ItemIds.BoxItems]),
            (ItemGroup.Avatars, [ItemIds.FirstAvatar]),
            (ItemGroup.Frames, [ItemIds.FirstFrame]),
        ];
        // A missing item gives null, which differs from every group, even ItemGroup.None. So an
        // absent box is reported just like one in the wrong group.
        return expected.SelectMany(rule =>
            rule.ids.Where(id => Data.GetBaseItem(id)?.info.group != rule.group)
                .Select(id => $"item {id} must exist in the group {rule.group}")
        );
    }

    private static IEnumerable<string> ItemBreaches(ItemBase item)
    {
        // True only if the price is above zero at every rareness passed in; one unpriced rareness
        // is enough to fail.
        bool Priced(ParamType price, params RarenessType[] rarities) =>
            rarities.All(rareness => item.GetParamValue(price, rareness) > 0);
        var group = item.info.group;
        var isBoughtAbility = AbilityStock.All.Any(stock => stock.BoughtItem == item.ID);
        // Rules of the form "group != X || condition" pass for items outside the group. The number
        // of ItemGroup.Materials doubles as the upper bound for equipment ids, so changing that
        // enum value moves the bound. The tier rule holds for items of any group and takes the
        // last forge level as the highest; without a forge the comparison with null is false, and
        // every item is reported.
        return Demand(
            $"item {item.ID}",
            (item.recipe.inputItems.WithBaseID(ItemIds.Money) is null, "a recipe cannot ask for money"),
            (
                group != ItemGroup.Materials || Priced(ParamType.SaleCost, RarenessType.None),
                "goods need a selling price"
            ),
            (
                group != ItemGroup.Materials
                    || item.GetParamValue(ParamType.BuyCost, RarenessType.None)
                        > item.GetParamValue(ParamType.SaleCost, RarenessType.None),
                "goods must cost more than they sell for"
            ),
            (
                !isBoughtAbility || Priced(ParamType.BuyCost, RarenessType.None, RarenessType.Rare),
                "an ability needs a price"
            ),
            (
                group != ItemGroup.Equipment || (item.ID < (int)ItemGroup.Materials && item.info.slot > SlotType.None),
                "equipment needs an id below 200 and a slot"
            ),
            (
                group != ItemGroup.Equipment || Priced(ParamType.SaleCost, Rolled),
                "equipment needs a selling price at every rareness"
            ),
            (
                item.info.tier <= DataManager.GetBuildBase(BuildType.Forge)?.levels[^1].level,
                "no level of the forge reaches its tier"
            )
        );
    }

    /// <summary>
    /// The index runs on through the joined sequence, and the first ItemIds.UnitKinds entries must
    /// have the ids 1, 2, 3 and so on, so the order of ArmyKinds matters. Later entries may have
    /// any id. A missing unit or level yields null, which fails the attack rule instead of
    /// throwing.
    /// </summary>
    private static IEnumerable<string> Warriors() =>
        DataManager
            .ArmyKinds.Concat([WarriorType.Mercenaries, WarriorType.Rafale, WarriorType.Dragon])
            .SelectMany(
                (kind, index) =>
                    Demand(
                        kind,
                        (
                            Enumerable
                                .Range(0, ItemIds.MaxUnitLevel + 1)
                                .All(level =>
                                    DataManager.GetUnitBase(kind)?.GetUnitLevel(level)?.GetParamValue(ParamType.Attack)
                                    >= 1
                                ),
                            "needs an attack at the levels 0 to 15"
                        ),
                        (
                            index >= ItemIds.UnitKinds || DataManager.GetUnitBase(kind)?.ID == index + 1,
                            $"must have the id {index + 1}"
                        )
                    )
            );

    private static IEnumerable<string> Heroes()
    {
        var squads = Data.userDefault.heroSquads;
        var heroes = squads.ConvertAll(squad => DataManager.GetHeroBase(squad.heroData!.baseID)!);
        // Only the heroes of the starting squads are tested, not all in Data.heroes. An empty
        // squad list fails both rules here without an exception.
        return
        [
            .. Demand(
                "the player's heroes",
                (
                    heroes.Count == 3 && heroes.DistinctBy(hero => hero.heroType).Count() == 3,
                    "there must be three, of different types"
                ),
                (squads.FirstOrDefault()?.isActive == true, "the first must be owned")
            ),
            .. heroes.SelectMany(HeroBreaches),
        ];
    }

    private static IEnumerable<string> HeroBreaches(HeroBase hero)
    {
        // Equipment counts for a hero only if it has a template set for the hero's type.
        var fitting = Data.items.FindAll(item =>
            item.info.group == ItemGroup.Equipment && item.GetTemplateSet(hero.heroType) is not null
        );
        // Ids from Untappable to Unmarked are refused, both ends included. The squad size must
        // have exactly one distinct value, which also refuses a hero without levels, though the
        // rule before it passes an empty list. Slots count different tiers, not items: three
        // pieces of the tiers 1, 1 and 2 make two and are too few.
        return Demand(
            hero.name,
            (hero.ID is < HeroIds.Untappable or > HeroIds.Unmarked, "has an id that the map treats specially"),
            (hero.GetParamValue(ParamType.MoveSpeed) > 0, "cannot walk"),
            (ItemIds.IsCurrency(hero.info.moneyBaseId), "has no price in money or crystals"),
            (
                hero.levels.TrueForAll(level =>
                    level.experience > 0 && HeroNeeds.All(need => level.GetParamValue(need) > 0)
                ),
                $"every level needs experience and {string.Join(", ", HeroNeeds)}"
            ),
            (
                hero.levels.DistinctBy(level => level.GetParamValue(ParamType.SquadSize)).Count() == 1,
                "a level must not change the squad size, or it would take a squad away"
            ),
            (
                hero.slots.TrueForAll(slot =>
                    fitting.Where(item => item.info.slot == slot).DistinctBy(item => item.info.tier).Count() >= Tiers
                ),
                "every slot needs equipment in three tiers"
            )
        );
    }

    private static IEnumerable<string> Settings()
    {
        var settings = Data.gameSettings;
        var bag = Data.userDefault.bag.ConvertAll(item => item.baseID);
        // The colour lists need exactly these counts, so a surplus colour is a breach as well. For
        // the bag only the presence of the three items is tested, not their amounts.
        return Demand(
            "settings",
            (
                settings
                    is {
                        cellTextColors.Count: 3,
                        cellSelectColors.Count: 4,
                        hexSelectColors.Count: 3,
                        cellRareColors.Count: 6
                    },
                "needs 3 text, 4 selection, 3 hex and 6 rareness colours"
            ),
            (Data.forgeSettings.anvils.Count == ForgeSettings.MaxAnvils, "needs a price for each of the eight anvils"),
            (Data.hints.Count > 0, "needs a hint"),
            (
                bag.Contains(ItemIds.Builders) && bag.Contains(ItemIds.Money) && bag.Contains(ItemIds.Crystal),
                "the first bag needs builders, money and crystals"
            )
        );
    }
}
