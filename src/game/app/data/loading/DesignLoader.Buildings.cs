/*
 * Builds a BuildBase with its levels from each building entry, which may borrow missing fields
 * from a named pattern. ReadBuilding first fills the levels with costs, times, products and
 * parameters, then AttachLooks adds pictures and templates to them. Costs and products are looked
 * up in _items, so the items must have been read before.
 */
namespace Hexhold.App;

// Buildings with their levels.
internal sealed partial class DesignLoader
{
    private const int LooksPerBuilding = 3;

    private readonly Catalog<BuildBase> _buildings = new("building");

    private void ReadBuildings(DataNode root)
    {
        var patterns = Catalog<DataNode>.Of("pattern", root["patterns"], pattern => pattern);
        foreach (var entry in root["buildings"].Members)
        {
            var building = ReadBuilding(entry, entry.Optional("like") is { } like ? patterns[like] : null);
            _buildings.Add(entry, building);
            _data.builds.Add(building);
        }
    }

    private BuildBase ReadBuilding(DataNode entry, DataNode? pattern)
    {
        // The entry's own field wins over the one of its pattern; null means that neither has it.
        DataNode? Field(string name) => entry.Optional(name) ?? pattern?.Optional(name);

        var type = entry.KeyAs<BuildType>();
        var building = new BuildBase
        {
            ID = (int)type,
            type = type,
            group = (Field("group") ?? entry["group"]).Enum<BuildingGroup>(),
        };
        if (Field("unlock") is { } unlock)
            building.listParams.Add(new ItemParam(ParamType.Unlock, unlock.Int));

        var rules = ReadParams(entry.Optional("params"), pattern?.Optional("params"));
        var seconds = Field("seconds") is { } time ? new Growth(time) : null;
        // Each cost keeps its own growth rule, so the amounts of two goods can rise differently
        // from level to level.
        var costs =
            Field("cost")?.Members.ConvertAll(cost => (item: _items.ByKey(cost), amount: new Growth(cost))) ?? [];
        var products = _items.All(Field("makes"));
        var lastLevel = (Field("levels") ?? entry["levels"]).Int;
        // A lockable building gets an extra level 0, so its positions in the list equal its
        // levels; for others levels[0] is level 1.
        for (var level = Field("lockable")?.Bool == true ? 0 : 1; level <= lastLevel; level++)
        {
            // Goods whose amount comes to 0 at this level are left out of the cost. Level 0 takes
            // the parameters of level 1, while its time and costs are worked out for 0 itself.
            building.levels.Add(
                new BuildLevel
                {
                    name = $"{type} {level}",
                    level = level,
                    constructionTime = seconds?.PriceAt(level) ?? 0,
                    constructionResources = costs
                        .ConvertAll(cost => Stack(cost.item, cost.amount.PriceAt(level)))
                        .FindAll(cost => cost.data.amount > 0),
                    listProduceItems = products,
                    listParams = ParamsAt(rules, Math.Max(level, 1)),
                }
            );
        }
        // Must follow the loop, because Picture divides by the number of the last level and
        // AttachLooks walks through the finished list.
        AttachLooks(building);
        return building;
    }

    /// <summary>A building passes through its looks at even steps of its levels; level 0 is the empty plot.</summary>
    private static Sprite Picture(BuildBase building, int level)
    {
        // Integer division spreads the looks. With 10 levels, levels 1 to 4 give look 1 (level 4:
        // 1 + 9 / 10), levels 5 to 7 give look 2 (level 5: 1 + 12 / 10) and levels 8 to 10 give
        // look 3 (level 10: 1 + 27 / 10).
        var look = level == 0 ? 0 : 1 + (level - 1) * LooksPerBuilding / building.levels[^1].level;
        return Sprites
            .Get($"{(building.type < BuildType.Town ? "town" : "world")}/{Lower(building.type)}_{look}")
            .Cropped();
    }

    private static void AttachLooks(BuildBase building)
    {
        var type = building.type;
        foreach (var level in building.levels)
        {
            // Level 0 borrows the battle template of level 1, but its roofs are asked for with the
            // real level. Without a template there are no roofs to set.
            level.battleTemplate = BuildingViews.For(type, Math.Max(level.level, 1));
            if (level.battleTemplate is not null)
                level.roofColors = BuildingViews.Roofs(type, level.level);
        }

        // Buildings of no group appear in battles only.
        if (building.group == BuildingGroup.None)
            return;
        var scaffolding = MapLooks.Scaffolding(type);
        foreach (var level in building.levels)
        {
            level.image = Picture(building, level.level);
            level.mapTemplate = MapLooks.Building(type, level.level);
            level.constructionTemplate = scaffolding;
        }
        // Level 0 is left out so that the empty plot does not become the icon. The first picture,
        // that of the lowest built level, then serves as icon, image and combat icon, so at least
        // one level above 0 needs a picture.
        building.infoImages =
        [
            .. building.levels.Where(level => level.level > 0).Select(level => level.image).OfType<Sprite>().Distinct(),
        ];
        building.icon = building.image = building.combatIcon = building.infoImages[0];
    }
}
