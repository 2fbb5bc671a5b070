/*
 * Loads the game's design data into one DataSettingsObject. Load hands each file to its reader
 * through Read, in a fixed order, and the readers fill _data and the loader's own catalogs, where
 * later readers look up what they refer to. The other helpers here turn growth rules into
 * parameters and price lists.
 */
namespace Hexhold.App;

/// <summary>Builds the design data from the files under content/data, each after those it refers to.</summary>
/// <param name="readText">Gives the text of a content file.</param>
internal sealed partial class DesignLoader(Func<string, string> readText)
{
    /// <summary>
    /// Shared by the readers and filled step by step, so it is incomplete until Load returns this
    /// same object. Use a loader for a single Load, as a second one would find the entries of the
    /// first still there.
    /// </summary>
    private readonly DataSettingsObject _data = new();

    public DataSettingsObject Load()
    {
        // Settings come first: ReadNames writes into the gameSettings created there, and
        // DefinedParam checks against the parameters listed there.
        Read("data/settings.json", ReadSettings);
        Read("data/names.json", ReadNames);
        Read("data/items.json", ReadItems);
        Read("data/equipment.json", ReadEquipment);
        Read("data/units.json", ReadUnits);
        Read("data/cell-battle.json", ReadCellBattle);
        Read("data/heroes.json", ReadHeroes);
        Read("data/buildings.json", ReadBuildings);
        Read("data/shop.json", ReadShop);
        Read("data/tasks.json", ReadTasks);
        // Terrains refer to buildings and items, the world needs the terrains, and the start needs
        // the terrain of the home cell. Moving a file up may break such lookups.
        Read("data/terrains.json", ReadTerrains);
        Read("data/conquest.json", ReadConquest);
        Read("data/features.json", ReadFeatures);
        Read("data/campaign.json", ReadCampaign);
        Read("data/dialogs.json", ReadDialogs);
        Read("data/rating.json", ReadRating);
        Read("data/world.json", ReadWorld);
        Read(UserObject.AssetPath, ReadStart);
        _data.defaultBattleConfig = BattleData.LoadDefaultConfig();
        _data.damageModifier = BattleData.LoadDamageModifier();
        return _data;
    }

    /// <summary>The name of an enumeration's member as sprite names spell it.</summary>
    private static string Lower<T>(T member)
        where T : struct, Enum => member.ToString().ToLowerInvariant();

    /// <summary>
    /// Works out each rule at the given level. Base 10, times 1.5 and plus 2 give 10 * 2.25 + 4 =
    /// 26.5 at level 3, which rounds to 27 with no decimals.
    /// </summary>
    private static List<ItemParam> ParamsAt(Dictionary<ParamType, Growth> rules, int level)
    {
        var list = new List<ItemParam>(rules.Count);
        foreach (var (type, rule) in rules)
            list.Add(new ItemParam(type, rule.At(level), rule.IsPercent));
        return list;
    }

    private static List<ForgeAnvil> ReadPurchases(DataNode node)
    {
        // Purchases count from 1, and their number serves as the level for the price, rounded to
        // two significant digits. A base of 100 and a plus of 37 make 174 for the third, stored as
        // 170. A count of 0 gives an empty list.
        var (money, crystals) = (new Growth(node["money"]), new Growth(node["crystals"]));
        return
        [
            .. Enumerable
                .Range(1, node["count"].Int)
                .Select(number => new ForgeAnvil
                {
                    ID = number,
                    costUpgradeMoney = money.PriceAt(number),
                    costUpgradeCrystals = crystals.PriceAt(number),
                }),
        ];
    }

    private void Read(string path, Action<DataNode> read)
    {
        var root = DataNode.Parse(path, readText(path));
        read(root);
        // Has to follow the reader, since it goes by what was read. A reader must therefore ask
        // for every member its file may hold, the optional ones included.
        root.RejectUnread();
    }

    private void ReadSettings(DataNode root)
    {
        List<Color> Colors(string name) => root["colors"][name].Items.ConvertAll(DataBinder.ReadColor);
        List<int> Numbers(string name) => root[name].Items.ConvertAll(number => number.Int);

        _data.gameSettings = new GameSettingsObject
        {
            _multiSpeed = root["worldSpeed"].Float,
            cellTextColors = Colors("text"),
            cellSelectColors = Colors("cellSelection"),
            hexSelectColors = Colors("hexSelection"),
            cellRareColors = Colors("rareness"),
            craftTimers = Numbers("craftSecondsByRareness"),
            chancceDropByRare = Numbers("dropChanceByRareness"),
        };
        _data.forgeSettings = new ForgeSettings
        {
            anvils = ReadPurchases(root["anvils"]),
            builders = ReadPurchases(root["builders"]),
        };
        // The file gives only the number of hints; 3 creates the IDs 1, 2 and 3.
        _data.hints = [.. Enumerable.Range(1, root["hints"].Int).Select(id => new HintObject { ID = id })];

        // A shown parameter needs an icon named after it in lower case, while a hidden one gets
        // none. Both kinds count as defined for DefinedParam.
        foreach (var type in root["parameters"]["shown"].Items.ConvertAll(name => name.Enum<ParamType>()))
            _data.listBaseParams.Add(
                new ItemParamBaseObject { paramType = type, iconParam = Sprites.Get($"icons/param_{Lower(type)}") }
            );
        foreach (var name in root["parameters"]["hidden"].Items)
            _data.listBaseParams.Add(new ItemParamBaseObject { paramType = name.Enum<ParamType>(), hidden = true });
    }

    private void ReadNames(DataNode root)
    {
        // The names are kept as one string with a line for each, not as a list.
        string Lines(string name) => string.Join('\n', root[name].Items.ConvertAll(line => line.Text));

        (_data.gameSettings.namesFirst, _data.gameSettings.namesLast) = (Lines("first"), Lines("last"));
    }

    private ParamType DefinedParam(DataNode member)
    {
        // An unlisted parameter stops the load at the member that uses it.
        var type = member.KeyAs<ParamType>();
        return _data.GetParamByType(type) is null
            ? throw member.Error($"settings.json does not list the parameter {type}")
            : type;
    }

    /// <summary>The growth rules of several "params" objects; an earlier object's rule wins.</summary>
    private Dictionary<ParamType, Growth> ReadParams(params ReadOnlySpan<DataNode?> tables)
    {
        var rules = new Dictionary<ParamType, Growth>();
        // Absent tables are skipped. A rule that loses to an earlier one is still parsed, so
        // mistakes in it are reported and its members count as read.
        foreach (var table in tables)
        foreach (var member in table?.Members ?? [])
            rules.TryAdd(DefinedParam(member), new Growth(member));
        return rules;
    }
}
