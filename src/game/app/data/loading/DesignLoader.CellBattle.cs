/*
 * Fills the cell battle settings: ReadArmyUnit builds the troops level by level, while the tables
 * for the bot and for experience are bound directly to their lists. Costs name goods in _items, so
 * the items must be read first.
 */
using Hexhold.CellBattle;

namespace Hexhold.App;

// The troops of the cell battle.
internal sealed partial class DesignLoader
{
    private void ReadCellBattle(DataNode root)
    {
        var binder = new DataBinder();
        _data.cellBattle = new CellBattleSettings
        {
            units = root["units"].Members.ConvertAll(unit => ReadArmyUnit(unit, root["levels"].Int)),
            bot = { units = binder.Bind<List<ArmyUnitBot>>(root["bot"]) },
            experience = { units = binder.Bind<List<ArmyUnitExp>>(root["experience"]) },
        };
    }

    private ArmyUnitBase ReadArmyUnit(DataNode node, int levels)
    {
        // These parameters are worked out anew for each level; those under "params" are taken
        // once, at level 1, and belong to the unit as a whole.
        var byLevel = ReadParams(node.Optional("byLevel"));
        var unit = new ArmyUnitBase
        {
            type = node.KeyAs<ArmyUnitType>(),
            icon = Sprites.Get(node["icon"].Text),
            listParams = ParamsAt(ReadParams(node.Optional("params")), 1),
        };
        for (var level = 1; level <= levels; level++)
        {
            // The cost rises in a straight line: goods given as 5 cost 5, 10 and 15 at levels 1, 2
            // and 3.
            var cost = node["cost"].Members.ConvertAll(goods => Stack(_items.ByKey(goods), goods.Int * level));
            unit.levels.Add(
                new ArmyUnitLevel
                {
                    level = level,
                    listParams = ParamsAt(byLevel, level),
                    constructionResources = cost,
                }
            );
        }
        return unit;
    }
}
