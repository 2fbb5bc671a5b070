/*
 * Turns the design entries for warriors and heroes into UnitBase and HeroBase objects whose values
 * are worked out beforehand for each level. ReadUnits and ReadHeroes put an entry both into a
 * catalog, where it is found by name, and into the lists of _data. NewHero makes the part that
 * ordinary heroes and the caravan have in common.
 */
namespace Hexhold.App;

// Warriors and heroes.
internal sealed partial class DesignLoader
{
    private readonly Catalog<UnitBase> _units = new("unit");
    private readonly Catalog<HeroBase> _heroes = new("hero");

    private static HeroBase NewHero(DataNode entry, int id) =>
        new()
        {
            name = entry.Key,
            info = new HeroInfo { ID = id, avatar = Sprites.Get(entry["portrait"].Text) },
            listParams = [new ItemParam(ParamType.MoveSpeed, entry["pace"].Float)],
        };

    private void ReadUnits(DataNode root)
    {
        foreach (var entry in root["units"].Members)
        {
            var icon = Sprites.Get(entry["icon"].Text);
            var unit = new UnitBase
            {
                ID = entry["id"].Int,
                unitType = entry.KeyAs<WarriorType>(),
                avatar = icon,
                iconFlag = icon,
                iconInfo = icon,
            };
            var rules = ReadParams(entry["params"]);
            // Units have a level 0 and the bound is inclusive, so a maxLevel of 3 gives four
            // entries and the position in the list equals the level.
            for (var level = 0; level <= root["maxLevel"].Int; level++)
                unit.levels.Add(
                    new UnitLevel
                    {
                        name = entry.Key,
                        level = level,
                        listParams = ParamsAt(rules, level),
                    }
                );
            _units.Add(entry, unit);
            _data.units.Add(unit);
        }
    }

    private void ReadHeroes(DataNode root)
    {
        var experience = new Growth(root["experience"]);
        foreach (var entry in root["heroes"].Members)
        {
            var hero = NewHero(entry, entry["id"].Int);
            hero.heroType = entry["type"].Enum<HeroType>();
            hero.slots = root["slots"].Items.ConvertAll(slot => slot.Enum<SlotType>());
            // The pattern accepts exactly one stack; an empty price or one in two currencies stops
            // the loading with an error at that entry.
            var price = ReadStacks(entry["price"]) is [var only]
                ? only
                : throw entry["price"].Error("expected one currency");
            (hero.info.moneyBaseId, hero.info.buyPrice) = (price.baseID, price.data.amount);
            var rules = ReadParams(entry["params"], root["params"]);
            // Heroes start at level 1, so levels[0] is level 1, unlike the list of a unit.
            for (var level = 1; level <= Hero.MaxLevel; level++)
                hero.levels.Add(
                    new HeroLevel
                    {
                        name = entry.Key,
                        level = level,
                        experience = experience.PriceAt(level),
                        listParams = ParamsAt(rules, level),
                    }
                );
            _heroes.Add(entry, hero);
            _data.heroes.Add(hero);
        }

        // The caravan has a fixed id, no price and a single level, and it stays out of _heroes, so
        // no guardian can name it as its hero. It joins the list before the loop below, which
        // gives it a figure too.
        var caravan = NewHero(root["caravan"], HeroIds.Caravan);
        caravan.levels.Add(new HeroLevel { name = caravan.name, level = 1 });
        _data.heroes.Add(caravan);
        foreach (var hero in _data.heroes)
            hero.characterAnimator = MapLooks.HeroFigure(hero.ID, hero.heroType);
    }
}
