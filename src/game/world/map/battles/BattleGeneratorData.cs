/*
 * Works out one hex's battle: how the sites are shared, how strong the sides are, which buildings
 * and warriors stand where, and what the rewards amount to. Generate stores its inputs, then runs
 * ShareSites, SizeForces and GenerateBuildingsAndWarriors under the hex's seed, in that order,
 * because the later steps use figures the earlier ones leave in the fields. The random draws form
 * one sequence, so adding, removing or moving a draw changes the battles of existing seeds.
 */
namespace Hexhold.WorldMap;

/// <summary>The battle for one hex, generated from its seed: the same hex and progress always give the same battle.</summary>
public sealed class BattleGeneratorData
{
    private const string NAME = "BattleGeneratorData";
    private const int MaxLevel = 15;
    private const int MaxUnits = 300;
    private const int MaxAbilities = 1000;
    private const float LowestRewardRoll = 0.6f;
    private const float HighestRewardRoll = 1.2f;
    private const float DifficultyPerRewardValue = 6;

    /// <summary>
    /// A kind is recruited when its home building is among the computer's candidates. Earlier rows
    /// get their portion first.
    /// </summary>
    private static readonly (BuildType home, WarriorType warrior)[] Recruits =
    [
        (BuildType.Barracks, WarriorType.Swordsman),
        (BuildType.Archery, WarriorType.Archer),
        (BuildType.Stable, WarriorType.Cavalry),
    ];

    public HeroPreset? playerHero;
    public int hex_player_nmbr = 1;

    /// <summary>How many more sites the computer gets than the player.</summary>
    public int build_dif;
    public int ai_build;
    public int player_build;
    public int neutral_lvl;
    public int neutral_unit;
    public int ai_hero_have;
    public int ai_lvl;
    public int ai_ability;
    public int ai_unit;
    public int hex_difficulty;
    public int build_max;
    public int neutral_build;
    public List<BuildData> buildings = [];
    public List<BuildType> constructibleBuildTypesForAI = [];
    public BattleGeneratorInput inputData = null!;
    public BattleGeneratorConst genConst = null!;
    public BattleHexData hexData = null!;
    public BattleTile tile = null!;
    public int hexRingRadius;

    /// <summary>Fills every field; <paramref name="forInspector"/> asks for the figures alone, without buildings.</summary>
    public void Generate(
        BattleGeneratorInput inputData,
        BattleGeneratorConst genConst,
        BattleHexData hexData,
        BattleTile tile,
        int hexRingRadius,
        bool forInspector
    )
    {
        this.inputData = inputData;
        this.genConst = genConst;
        this.hexData = hexData;
        this.tile = tile;
        this.hexRingRadius = hexRingRadius;
        playerHero = inputData.playerHero;
        hex_player_nmbr = inputData.numPlayerHexes;
        // SizeForces needs ai_hero_have, so the hero is judged first.
        CountEnemyHero(report: !forInspector);

        // The global generator is borrowed and given back in the finally block, so the caller's
        // own random sequence goes on undisturbed even if generation throws.
        var outerState = Rng.State;
        Rng.Seed(hexData.seed);
        try
        {
            ShareSites();
            SizeForces();
            if (!forInspector)
                GenerateBuildingsAndWarriors();
        }
        finally
        {
            Rng.State = outerState;
        }
        // Needs hex_difficulty from SizeForces. It draws from the outer sequence, not from the
        // hex's seed, so amounts can differ between calls, and it writes them into
        // hexData.rewards.
        RollRewards();
    }

    /// <summary>The first draws after seeding: the computer's lead in sites over the player, and its number of them.</summary>
    internal static (int lead, int sites) DrawEnemyShare(int allSites)
    {
        // The upper bound is exclusive. With 9 sites the lead is 0 to 2, and a lead of 2 allows
        // the computer 1 to 2 + 7 / 2 = 5 sites.
        var lead = Rng.Range(0, MaxLead(allSites) + 1);
        return (lead, Rng.Range(1, lead + (allSites - lead) / 2 + 1));
    }

    internal static int MaxLead(int allSites) => allSites / 4;

    /// <summary>The hex's rewards at their lowest roll: what a victory is sure to pay.</summary>
    public List<Item> GetLeastRewards() =>
        [
            .. hexData
                .rewards.Where(reward => !Item.IsNullOrEmpty(reward))
                .Select(reward => new Item(reward.baseObj, 0) { amount = AmountOf(reward, LowestRewardRoll) }),
        ];

    public bool IsBadPlayerHero() => playerHero is not null && playerHero.HasErrors();

    public bool HasErrorsInTestParameters() => IsBadPlayerHero();

    public void GenerateBuildingsAndWarriors()
    {
        buildings =
        [
            .. hexData
                .buildingOwners.array.Where(info => !info.isObsolete)
                .Select(info => new BuildData(info.buildType, info.coords, info.owner)),
        ];
        // Fresh objects, as the steps below change owner and type. The three calls share this
        // list, and each takes its sites out of it.
        var freeSites = tile.sceneInfo.dynamicBuilds.array.ConvertAll(site => new BuildData(
            BuildType.None,
            site.coords,
            Player.None
        ));
        AddBuildingsForOwner(Player.Player1, freeSites, player_build);
        AddBuildingsForOwner(Player.Player2, freeSites, ai_build);
        AddBuildingsForOwner(Player.Neutral, freeSites, neutral_build);
        // Warriors come after the buildings, since they need the sides' buildings and the type
        // list that the Player2 call fills.
        AddWarriorsToBuilds(Player.Player2, ai_unit);
        AddWarriorsToBuilds(Player.Neutral, neutral_unit);
    }

    /// <summary>Gives a side random sites: ruins to build on for the player, finished buildings for the others.</summary>
    public void AddBuildingsForOwner(Player owner, List<BuildData> notUsedBuilds, int numBuilds)
    {
        // With too few sites, both the free list and the buildings stay as they were.
        if (notUsedBuilds.Count < numBuilds)
        {
            Log.Error(
                $"{NAME}: Not enough builds for owner={owner}: required={numBuilds}, available={notUsedBuilds.Count}"
            );
            return;
        }
        var chosen = new List<BuildData>();
        for (var i = 0; i < numBuilds; i++)
        {
            var site = notUsedBuilds[Rng.Range(0, notUsedBuilds.Count)];
            notUsedBuilds.Remove(site);
            site.owner = owner;
            site.buildType = BuildType.Ruin;
            chosen.Add(site);
        }
        if (owner != Player.Player1)
        {
            // Runs even for zero sites, so the Player2 call still fills the list of types that
            // AddWarriorsToBuilds reads.
            var candidates = WeighCandidates();
            if (owner != Player.Neutral)
                constructibleBuildTypesForAI = candidates.ConvertAll(candidate => candidate.buildingType);
            foreach (var site in chosen)
                site.buildType = DrawType(candidates);
        }
        buildings.AddRange(chosen);
    }

    /// <summary>Spreads warriors evenly over the kinds the computer can train and over a side's buildings.</summary>
    public void AddWarriorsToBuilds(Player owner, int numUnits)
    {
        if (owner == Player.Player1)
            return;
        var kinds = Array.FindAll(Recruits, kind => constructibleBuildTypesForAI.Contains(kind.home));
        if (kinds.Length == 0)
        {
            Log.Error($"{NAME}: No unit types allowed to generate for owner={owner}");
            return;
        }
        var targets = buildings.FindAll(building => building.owner == owner);
        // Rounded up, with the last kind taking what is left: 10 units over 3 kinds go 4, 4 and 2.
        var perKind = Maths.CeilToInt((float)numUnits / kinds.Length);
        foreach (var (_, warrior) in kinds)
            if (numUnits > 0)
                numUnits -= Spread(warrior, Math.Min(perKind, numUnits), targets);
    }

    private static int Spread(WarriorType warrior, int portion, List<BuildData> targets)
    {
        var share = (float)portion / targets.Count;
        float carried = 0;
        var given = 0;
        for (var i = 0; i < targets.Count; i++)
        {
            // Fractions carry over to the next building: 5 warriors over 3 buildings give 1, then
            // 2, and the last takes the remaining 2, so rounding loses no one. With no targets the
            // loop is skipped and 0 is returned.
            carried += share;
            var count = i == targets.Count - 1 ? portion - given : (int)carried;
            if (count > 0)
            {
                targets[i].SetWarriors(warrior, count);
                given += count;
            }
            carried -= count;
        }
        return given;
    }

    private static BuildType DrawType(List<BattleGeneratorConst.BuildingProbability> candidates)
    {
        // Walks the running sum of percentages: with 25 and 75, a roll of 30 passes the first and
        // picks the second. The last candidate catches a sum that rounding leaves just under the
        // roll.
        var roll = Rng.Range(0f, 100f);
        float sum = 0;
        foreach (var candidate in candidates)
            if (roll <= (sum += candidate.probability))
                return candidate.buildingType;
        return candidates[^1].buildingType;
    }

    private List<BattleGeneratorConst.BuildingProbability> WeighCandidates()
    {
        // FindAll returns the same entry objects, so the probabilities below are written into
        // genConst. Weights 1 and 3 become 25 and 75.
        var candidates = genConst.buildingProbabilities.FindAll(entry => entry.requiredHexCount <= hex_player_nmbr);
        if (candidates.Count == 0)
            throw new GameDesignException(
                $"{NAME}: No buildings defined for hex_player_nmbr<={hex_player_nmbr}. "
                    + $"See Building Distribution settings in {BattleGeneratorConst.NAME}"
            );
        var total = candidates.Sum(candidate => candidate.weight);
        foreach (var candidate in candidates)
            candidate.probability = 100 / total * candidate.weight;
        return candidates;
    }

    private void CountEnemyHero(bool report)
    {
        var isBad = inputData.enemyHero?.HasErrors() == true;
        if (isBad && report)
            Log.Error($"{NAME}: Enemy hero '{inputData.enemyHero?.name}' has errors and won't be used in battle");
        // A missing or faulty hero counts as none, which doubles the ability budget in SizeForces.
        ai_hero_have = inputData.enemyHero is null || isBad ? 0 : 1;
    }

    private void ShareSites()
    {
        build_max = tile.sceneInfo.dynamicBuilds.array.Count;
        (build_dif, ai_build) = DrawEnemyShare(build_max);
        // With 9 sites, a lead of 2 and 5 for the computer, the player gets 3 and the neutral side
        // 1. With 1 for the computer, the player's -1 becomes 0 and the neutral side gets 8.
        player_build = Math.Max(ai_build - build_dif, 0);
        neutral_build = build_max - player_build - ai_build;
    }

    private void SizeForces()
    {
        var unitsAtDistance = genConst.ai_unit_step * hexRingRadius;
        ai_lvl = Math.Min(MaxLevel, Maths.CeilToInt(genConst.ai_lvl_step * hex_player_nmbr));
        // Each site of lead costs the computer a share: step 4 at distance 5 gives 20 units, and
        // coefficient 0.25 with a lead of 2 halves them to 10.
        ai_unit = Math.Min(MaxUnits, Maths.CeilToInt(unitsAtDistance * (1 - genConst.ai_unit_coef * build_dif)));
        ai_ability = Math.Min(
            MaxAbilities,
            Maths.CeilToInt(genConst.ai_ability_step * hex_player_nmbr * (2 - ai_hero_have))
        );
        neutral_lvl = ai_lvl - Rng.Range(0, 2);
        // Fades with distance: for 10 units at distance 5 of 23, 18 * 10 / 23 rounds up to 8. From
        // hex_range_max on it is zero or less, which AddWarriorsToBuilds treats as no warriors.
        neutral_unit = Maths.CeilToInt(
            (float)(genConst.hex_range_max - hexRingRadius) * ai_unit / genConst.hex_range_max
        );
        // Takes the units before the lead's reduction and the cap, so no random draw affects the
        // difficulty.
        hex_difficulty =
            (int)(unitsAtDistance * genConst.ai_unit_value)
            + ai_ability * genConst.ai_ability_value
            + ai_hero_have * genConst.ai_hero_value
            + ai_lvl * genConst.ai_lvl_value;
    }

    // Each reward is worth about the same, so dear goods come in small numbers.
    private void RollRewards()
    {
        foreach (var reward in hexData.rewards)
            if (!Item.IsNullOrEmpty(reward))
                reward.amount = AmountOf(reward, Rng.Range(LowestRewardRoll, HighestRewardRoll));
    }

    private int AmountOf(Item reward, float roll)
    {
        // Difficulty 600 at price 25 gives 600 / 6 / 25 = 4, so rolls of 0.6 and 1.2 pay 3 and 5.
        // A price of zero or less counts as 1.
        var price = reward.baseObj.GetParamValue(ParamType.SaleCost, RarenessType.None);
        return Maths.CeilToInt(roll * (hex_difficulty / DifficultyPerRewardValue / (price > 0 ? price : 1)));
    }

    /// <summary>One building of the generated battle, with its garrison.</summary>
    public sealed class BuildData(BuildType buildType, Vector2Int coords, Player owner)
    {
        public BuildType buildType = buildType;
        public Vector2Int coords = coords;
        public Player owner = owner;
        public int numPikeman;
        public int numArcher;
        public int numCavalry;

        /// <summary>
        /// Overwrites the count instead of adding to it, which suits AddWarriorsToBuilds, as it
        /// spreads each kind once per side.
        /// </summary>
        internal void SetWarriors(WarriorType warrior, int count)
        {
            if (warrior == WarriorType.Swordsman)
                numPikeman = count;
            else if (warrior == WarriorType.Archer)
                numArcher = count;
            else
                numCavalry = count;
        }
    }
}
