/*
 * Reads the conquest rules into private records: missions, guardians and the bands that say what
 * applies up to a given distance from the home hex. ReadConquest fills the fields, and Muster
 * turns a guardian and a rank into a HeroPreset, for campaign warlords as well. Guardians refer to
 * heroes and lines of equipment by name, and rewards refer to items, so those catalogs must be
 * filled before.
 */
namespace Hexhold.App;

// The rules from which the battle of every hex is derived.
internal sealed partial class DesignLoader
{
    private const string TerrainSpoils = "spoils";

    /// <summary>
    /// Stays null until ReadConquest assigns it, as do _guardians and _lairMission; nothing may
    /// look up a mission or guardian earlier.
    /// </summary>
    private Catalog<Mission> _missions = null!;
    private Catalog<Guardian> _guardians = null!;
    private Mission _lairMission = null!;
    private List<Band> _bands = [];

    // A null stands for one of the terrain's spoils.
    private List<ItemBase?> _rewards = [];
    private List<ItemBase?> _lairRewards = [];

    private static Mission ReadMission(DataNode node) =>
        new(
            node["goal"].Enum<MissionGoalType>(),
            node["win"].Enum<WinCondition>(),
            node["minutes"].Float,
            node.Optional("castle")?.Enum<Player>(),
            node.Optional("waves")?.Bool ?? false
        );

    /// <summary>
    /// Combines who the guardian is (hero, army, equipment lines) with how strong it is (level,
    /// tier, squads, charges).
    /// </summary>
    private static HeroPreset Muster(Guardian guardian, GuardianRank rank)
    {
        // Each kind in the guardian's army gets the full number of squads, not a share: with 3
        // squads and an army of archers and cavalry, both get 3 and the swordsmen 0.
        int Squads(WarriorType kind) => guardian.Army.Contains(kind) ? rank.Squads : 0;
        // Tiers count from 1 and the list from 0, so tier 2 takes line[1]. The piece gets the
        // minimum parameters of its definition. Tier 0 has no item, which is why equipment stays
        // empty for it below.
        Item Wear(List<ItemBase> line) =>
            new(
                line[rank.Tier - 1],
                new ItemData
                {
                    baseID = line[rank.Tier - 1].ID,
                    amount = 1,
                    listParams = line[rank.Tier - 1].GetListMinParams(),
                }
            );

        return new HeroPreset
        {
            name = $"{guardian.Name} {rank.Level}",
            heroBase = guardian.Hero,
            level = rank.Level,
            equipment = rank.Tier > 0 ? guardian.Wears.ConvertAll(Wear) : [],
            numPikeman = Squads(WarriorType.Swordsman),
            numArcher = Squads(WarriorType.Archer),
            numCavalry = Squads(WarriorType.Cavalry),
            numMercenaries = rank.Mercenaries,
            numArrows = rank.Arrows,
            numDragons = rank.Dragons,
        };
    }

    /// <summary>
    /// Both pairs are read as least and most: a lead of (1, 3) gives LeastLead 1 and MostLead 3,
    /// and the share is split the same way.
    /// </summary>
    private static Odds ReadOdds(DataNode band)
    {
        var (lead, share) = (band["lead"].Cell, new DataBinder().Bind<Vector2>(band["share"]));
        return new Odds(lead.X, lead.Y, share.X, share.Y);
    }

    /// <summary>
    /// The interval is a parameter because only a band's guardian entry holds "every"; a warlord
    /// passes a fixed value. Level, tier and squads are read as required, while missing charges
    /// count as 0.
    /// </summary>
    private static GuardianRank ReadRank(DataNode node, int every)
    {
        int Charges(string name) => node.Optional(name)?.Int ?? 0;
        return new(
            every,
            node["level"].Int,
            node["tier"].Int,
            node["squads"].Int,
            Charges("mercenaries"),
            Charges("arrows"),
            Charges("dragons")
        );
    }

    private void ReadConquest(DataNode root)
    {
        // The word for terrain spoils is checked before the catalog is asked, because it is not an
        // item and the lookup would throw.
        List<ItemBase?> Rewards(string name) =>
            root[name].Items.ConvertAll(reward => reward.Text == TerrainSpoils ? null : _items[reward]);

        _data.battleTilemap.layerData = new BattleLayerData
        {
            generatorConst = new DataBinder().Bind<BattleGeneratorConst>(root["generator"]),
            mapCenter = new Vector3Int(MapLayers.Home.X, MapLayers.Home.Y, 0),
            checkRewards = true,
        };
        // The missions must be in place before the lair mission and the bands, as both look them
        // up by name.
        _missions = Catalog<Mission>.Of("mission", root["missions"], ReadMission);
        _guardians = Catalog<Guardian>.Of("guardian", root["guardians"], ReadGuardian);
        _lairMission = _missions[root["lairMission"]];
        _bands = root["bands"].Items.ConvertAll(ReadBand);
        _rewards = Rewards("rewards");
        _lairRewards = Rewards("lairRewards");
    }

    private Guardian ReadGuardian(DataNode node) =>
        new(
            node.Key,
            _heroes[node["hero"]],
            _equipmentLines.All(node["wears"]),
            node["army"].Items.ConvertAll(kind => kind.Enum<WarriorType>())
        );

    /// <summary>
    /// Most fields may be missing: no wave or guardian leaves null, no missions gives an empty
    /// list, and the stronghold falls to Player2. A guardian must state its "every" here.
    /// </summary>
    private Band ReadBand(DataNode node) =>
        new(
            node.Optional("only")?.Cell,
            node["upTo"].Int,
            node["maxSites"].Int,
            ReadOdds(node),
            _missions.All(node.Optional("missions")),
            node.Optional("wave") is { } wave ? new Wave(wave["units"].Int, wave["seconds"].Float) : null,
            node.Optional("guardian") is { } rank ? ReadRank(rank, rank["every"].Int) : null,
            node.Optional("stronghold")?.Enum<Player>() ?? Player.Player2,
            node.Optional("gift")?.Enum<BuildType>()
        );

    private sealed record Mission(
        MissionGoalType Goal,
        WinCondition Win,
        float Minutes,
        Player? CastleOwner,
        bool HasWaves
    );

    private sealed record Guardian(string Name, HeroBase Hero, List<List<ItemBase>> Wears, List<WarriorType> Army);

    private sealed record GuardianRank(
        int Every,
        int Level,
        int Tier,
        int Squads,
        int Mercenaries,
        int Arrows,
        int Dragons
    );

    private sealed record Odds(int LeastLead, int MostLead, float LeastShare, float MostShare);

    private sealed record Wave(int Units, float Seconds);

    private sealed record Band(
        Vector2Int? Only,
        int UpTo,
        int MaxSites,
        Odds Odds,
        List<Mission> Missions,
        Wave? Wave,
        GuardianRank? Rank,
        Player StrongholdOwner,
        BuildType? Gift
    )
    {
        /// <summary>
        /// There is no lower bound, so bands overlap: with UpTo 2 and 5, a cell at distance 1 is
        /// covered by both, and the order of _bands matters to whoever picks one. A band with Only
        /// covers just that cell, and only if it also lies within UpTo.
        /// </summary>
        public bool Covers(Vector2Int cell) =>
            HexTools.Distance(MapLayers.Home, cell) <= UpTo && (Only is null || Only == cell);
    }
}
