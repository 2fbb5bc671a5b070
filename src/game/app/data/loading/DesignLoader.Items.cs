/*
 * Defines goods, ability items and equipment, with their prices and recipes. Define is the common
 * way in: it refuses a taken id, finds the icon and adds the item to _data. ReadItems fills _items
 * by name and then reads the recipes; ReadEquipment builds each line tier by tier, and its recipes
 * name those goods, so it must run after ReadItems. Stack and ReadStacks turn names and amounts
 * into items for the other readers too.
 */
namespace Hexhold.App;

// Goods and other items, and the lines of equipment.
internal sealed partial class DesignLoader
{
    private const int PileSteps = 5;
    private const int IdsPerLine = 10;

    private readonly Catalog<ItemBase> _items = new("item");

    // The items of a line, by tier.
    private readonly Catalog<List<ItemBase>> _equipmentLines = new("line of equipment");

    /// <summary>An item that belongs to the design data, and so takes no id from the counter.</summary>
    private static Item Stack(ItemBase definition, int amount) =>
        new(definition, new ItemData { baseID = definition.ID, amount = amount });

    private static string DefaultIcon(ItemInfo info) =>
        info.group switch
        {
            ItemGroup.Avatars => $"portraits/avatar_{info.ID}",
            ItemGroup.Frames => $"portraits/frame_{info.ID}",
            _ => $"icons/item_{info.ID}",
        };

    private static void ReadPrices(DataNode entry, ItemBase item)
    {
        // A missing price adds no parameter at all, which differs from a price of 0.
        List<ItemParam> prices = [];
        if (entry.Optional("buy") is { } buy)
            prices.Add(new ItemParam(ParamType.BuyCost, buy.Float));
        if (entry.Optional("sell") is { } sell)
            prices.Add(new ItemParam(ParamType.SaleCost, sell.Float));
        // The same list also goes into the rare entry of an ability item below, so a change to one
        // entry's list is a change to both.
        item.rarities.Add(new ItemBaseRareness { rarenessType = RarenessType.None, listParams = prices });

        // Ability items are always rare, and some screens ask for their price as such.
        if (item.info.group == ItemGroup.Abilities)
            item.rarities.Add(new ItemBaseRareness { rarenessType = RarenessType.Rare, listParams = prices });
    }

    /// <summary>
    /// A missing table gives an empty list, so callers can pass an optional node without a check.
    /// </summary>
    private List<Item> ReadStacks(DataNode? table) =>
        table?.Members.ConvertAll(member => Stack(_items.ByKey(member), member.Int)) ?? [];

    private ItemBase Define(DataNode place, ItemInfo info)
    {
        // Goods and equipment share one range of ids. The check comes before the item is added, or
        // the item would find itself.
        if (_data.GetBaseItem(info.ID) is not null)
            throw place.Error($"the item id {info.ID} is taken");
        info.icon = Sprites.Get(place.Optional("icon")?.Text ?? DefaultIcon(info));
        var item = new ItemBase { info = info };
        _data.items.Add(item);
        return item;
    }

    private void ReadItems(DataNode root)
    {
        var defined = new List<(DataNode entry, ItemBase item)>();
        foreach (var entry in root["items"].Members)
        {
            // One entry can stand for a run of items: id 40 with a count of 3 defines 40, 41 and
            // 42, all with the same group and prices.
            var count = entry.Optional("count")?.Int ?? 1;
            for (var i = 0; i < count; i++)
            {
                var item = Define(
                    entry,
                    new ItemInfo
                    {
                        ID = entry["id"].Int + i,
                        group = entry["group"].Enum<ItemGroup>(),
                        pile = ItemInfo.Stackable,
                    }
                );
                ReadPrices(entry, item);
                defined.Add((entry, item));
                // Only the first of a run is entered under the name, as a second entry with the
                // same key would throw. The others can be reached by id only.
                if (i == 0)
                    _items.Add(entry, item);
            }
        }

        // Recipes come second, as they may name items further down the file.
        foreach (var (entry, item) in defined)
            if (entry.Optional("recipe") is { } recipe)
                ReadRecipe(recipe, item);
    }

    /// <summary>
    /// Keeps the recipe twice: on the item itself, and in _data.recipes as inputs and an output
    /// stack. Both use the same list of inputs.
    /// </summary>
    private void ReadRecipe(DataNode node, ItemBase item)
    {
        item.recipe = new RecipeData
        {
            time = node["seconds"].Float,
            amount = node["amount"].Int,
            inputItems = ReadStacks(node.Optional("inputs")),
        };
        _data.recipes.Add(
            new Recipe
            {
                time = item.recipe.time,
                inputItems = item.recipe.inputItems,
                outputItems = [Stack(item, item.recipe.amount)],
            }
        );
        // Ability items are done here, as they get no pile to show; other items with a recipe get
        // one template for each step from 0 to 4.
        if (item.info.group == ItemGroup.Abilities)
            return;
        for (var step = 0; step < PileSteps; step++)
            item.templateSetting.Add(new TemplateSet { equipmentTemplate = MapLooks.Pile(item.ID, step) });
    }

    private void ReadEquipment(DataNode root)
    {
        var tiers = root["tiers"].Items;
        // Each recipe is a list with one set of inputs per tier. The count is checked here, so the
        // lookup by tier further down cannot run past the end.
        var recipes = Catalog<List<List<Item>>>.Of(
            "recipe",
            root["recipes"],
            recipe =>
                recipe.Items.Count == tiers.Count
                    ? recipe.Items.ConvertAll(ReadStacks)
                    : throw recipe.Error("expected inputs for every tier")
        );
        foreach (var line in root["lines"].Members)
        {
            var items = new List<ItemBase>();
            foreach (var tier in tiers)
            {
                // The item is added to the list only at the end of the round, so items.Count is
                // the number of finished tiers: the new tier is one more, and the inputs at
                // position items.Count belong to it.
                var item = DefineEquipment(line, items.Count + 1);
                // The unlock item is the piece of the tier before: tier 3 refers to tier 2 and the
                // amount under "unlock". The first tier has no forerunner and refers to itself,
                // and a missing amount counts as 0.
                item.recipe = new RecipeData
                {
                    time = tier["seconds"].Float,
                    inputItems = recipes[line["recipe"]][items.Count],
                    unlockItem = new ItemData
                    {
                        baseID = (items.LastOrDefault() ?? item).ID,
                        amount = tier.Optional("unlock")?.Int ?? 0,
                    },
                };
                // Runs for each tier, because the values depend on tier and rareness together.
                item.rarities = root["rareness"].Members.ConvertAll(rareness => ReadRareness(rareness, line, tier));
                items.Add(item);
            }
            _equipmentLines.Add(line, items);
        }
    }

    private ItemBase DefineEquipment(DataNode line, int tier)
    {
        var id = line["line"].Int * IdsPerLine + tier;
        var item = Define(
            line,
            new ItemInfo
            {
                ID = id,
                group = ItemGroup.Equipment,
                slot = line["slot"].Enum<SlotType>(),
                tier = tier,
            }
        );
        var kind = line["kind"].Enum<HeroEquipmentType>();
        item.templateSetting.Add(
            new TemplateSet
            {
                heroType = line["hero"].Enum<HeroType>(),
                equipmentType = kind,
                equipmentTemplate = HeroModels.Equipment(kind, id),
            }
        );
        return item;
    }

    private ItemBaseRareness ReadRareness(DataNode rareness, DataNode line, DataNode tier)
    {
        // Tier and rareness multiply: a tier strength of 2 and a rareness of 1.5 give 3, so a
        // parameter of 10 becomes 30.
        var strength = tier["strength"].Float * rareness.Float;
        var list = line["params"]
            .Members.ConvertAll(param => new ItemParam(DefinedParam(param), param.Float * strength));
        // The sale price follows the rareness but not the strength: a tier that sells for 100
        // gives 150 at a rareness of 1.5.
        list.Add(new ItemParam(ParamType.SaleCost, tier["sell"].Float * rareness.Float));
        return new ItemBaseRareness { rarenessType = rareness.KeyAs<RarenessType>(), listParams = list };
    }
}
