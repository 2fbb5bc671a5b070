/*
 * Gathers what one side brings into battle and answers lookups on it. Init indexes the building
 * and unit records by type, links each starting building to its record, rates the hero and
 * completes the ability tables. The lookups, CalcHeroPower and the building links depend on those
 * indexes, so a fresh or cloned army needs Init first. During battle, SpendAbility lowers the
 * charge counts that GetAbilityAmount and GetListActiveAbilities read.
 */
namespace Hexhold.BattleCore;

/// <summary>One side's economy, ability charges, starting buildings and stat records.</summary>
public sealed class ArmyConfig : ConfigObject
{
    public Player player;

    /// <summary>Negative takes the controller's default.</summary>
    public int foodStartAmount = -1;

    /// <summary>Negative takes the level's default.</summary>
    public int foodIncreaseAmount = -1;

    /// <summary>Negative takes the level's default.</summary>
    public float foodIncreaseSeconds = -1f;

    public int numMercenaries;
    public int numArrows;
    public int numDragons;
    public int maxAbilitiesForAI;
    public List<BuildingConfig> buildings = [];
    public List<BuildType> constructibleBuildTypes = [];
    public HeroTTX? heroTTX;
    public AbilitiesTTX abilitiesTTX = new();
    public List<BuildingTTX> buildingsTTX = [];
    public List<UnitTTX> unitsTTX = [];

    /// <summary>
    /// Both indexes point at the same record objects as the lists, so edits to a record's figures
    /// show through either. Records added to a list later are found only after another Init.
    /// </summary>
    private Dictionary<BuildType, BuildingTTX> _dic_BuildType_TTX = [];
    private Dictionary<WarriorType, UnitTTX> _dic_WarriorType_TTX = [];

    public override void Init()
    {
        // The indexes come first: LinkBuildings looks up building records, and CalcHeroPower needs
        // the swordsman's record.
        _dic_BuildType_TTX = Index(buildingsTTX, record => record.type);
        _dic_WarriorType_TTX = Index(unitsTTX, record => record.type);
        LinkBuildings();

        if (heroTTX != null)
        {
            // Set before the hero's own Init. An army with a hero but no Swordsman record fails
            // here with a GameDesignException.
            heroTTX.power = CalcHeroPower();
            heroTTX.Init();
        }

        abilitiesTTX.Init();
        // Has to follow abilitiesTTX.Init, which replaces both tables and would discard the Hero
        // entries. Without a hero both entries are 0, so a lookup does not throw.
        abilitiesTTX.cooldowns[AbilityType.Hero] = heroTTX?.cooldown ?? 0f;
        abilitiesTTX.levels[AbilityType.Hero] = heroTTX?.level ?? 0;
    }

    /// <summary>A deep copy that still needs <see cref="Init"/>.</summary>
    public override ArmyConfig Clone()
    {
        var copy = (ArmyConfig)MemberwiseClone();
        // Null entries stay null. Each copied building loses its ttx link, which Init sets again
        // to the copy's own record instead of the source's.
        copy.buildings = buildings.ConvertAll(building => building?.Copy()!);
        copy.constructibleBuildTypes = [.. constructibleBuildTypes];
        copy.heroTTX = heroTTX?.Clone();
        copy.abilitiesTTX = abilitiesTTX.Clone();
        copy.buildingsTTX = CloneAll(buildingsTTX);
        copy.unitsTTX = CloneAll(unitsTTX);
        // MemberwiseClone left these pointing at the source's indexes. New ones keep the copy from
        // finding the source's records before Init.
        copy._dic_BuildType_TTX = [];
        copy._dic_WarriorType_TTX = [];
        return copy;
    }

    public BuildingTTX GetBuildingTTX(BuildType type) =>
        FindBuildingTTX(type) ?? throw new GameDesignException($"Missing TTX for building={type} in {this}");

    public BuildingTTX? FindBuildingTTX(BuildType type) => _dic_BuildType_TTX.GetValueOrDefault(type);

    public UnitTTX GetUnitTTX(WarriorType type) =>
        _dic_WarriorType_TTX.GetValueOrDefault(type)
        ?? throw new GameDesignException($"Missing TTX for unit={type} in {this}");

    /// <summary>The seconds it takes to get each kind of warrior.</summary>
    public Dictionary<WarriorType, float> GetUnitsProduceTimes()
    {
        // Mercenaries take their time from the ability's cooldown. CalcHeroPower relies on this
        // entry as its fallback.
        var times = new Dictionary<WarriorType, float> { [WarriorType.Mercenaries] = abilitiesTTX.mercenariesCooldown };
        foreach (var building in buildingsTTX.OfType<BuildingTTX>())
        {
            // A building that trains nobody is passed over. If two records train the same warrior,
            // the later one in the list sets the time.
            if (building.type.Trains() is { } warrior)
                times[warrior] = building.produceInterval;
        }
        return times;
    }

    /// <summary>Rates the army by the fighting strength it produces per second, with the swordsman as the yardstick.</summary>
    public int CalcHeroPower()
    {
        var times = GetUnitsProduceTimes();
        var reference = GetUnitTTX(WarriorType.Swordsman);
        var power = 0f;
        foreach (var unit in unitsTTX.OfType<UnitTTX>())
        {
            // Bears and skeletons add nothing to the rating.
            if (unit.type is WarriorType.Bear or WarriorType.Skeleton)
                continue;
            // A unit that no listed building trains is rated as if it arrived at the mercenaries'
            // pace.
            var produceTime = times.GetValueOrDefault(unit.type, times[WarriorType.Mercenaries]);
            // A production time of practically zero would make the division below blow up, so such
            // a unit is left out.
            if (MathF.Abs(produceTime) < float.Epsilon * 8)
                continue;
            // Attacks per second times health times damage, scaled by range and speed against the
            // swordsman, per second of production. With interval 2, health 100, damage 10, the
            // swordsman's range and speed and 5 seconds to produce, this adds 1000 / 2 / 5 = 100.
            // Four times the speed only doubles it, through the square root.
            power +=
                1f
                / unit.attackInterval
                * (unit.health * unit.attackDamage)
                * (unit.attackDistance / reference.attackDistance)
                * MathF.Sqrt(unit.moveSpeed / reference.moveSpeed)
                / produceTime;
        }
        // The fraction is cut off only here, after summing, so small contributions still count.
        return (int)power;
    }

    /// <summary>The four ability slots in button order; a slot the army cannot use is None.</summary>
    public List<AbilityType> GetListActiveAbilities() =>
        [
            numMercenaries > 0 ? AbilityType.Mercenaries : AbilityType.None,
            numArrows > 0 ? AbilityType.Arrows : AbilityType.None,
            numDragons > 0 ? AbilityType.Dragon : AbilityType.None,
            heroTTX != null ? AbilityType.Hero : AbilityType.None,
        ];

    public int GetAbilityAmount(AbilityType abilityType) =>
        abilityType switch
        {
            AbilityType.Mercenaries => numMercenaries,
            AbilityType.Arrows => numArrows,
            AbilityType.Dragon => numDragons,
            AbilityType.Hero => 1,
            _ => 0,
        };

    public void SpendAbility(AbilityType abilityType)
    {
        // Player1's charges are also spent through DataManager, besides the count kept for this
        // battle.
        if (player == Player.Player1)
            DataManager.SpendHumanAbilityInBattle(abilityType);

        // Hero has no count to lower; GetAbilityAmount reports 1 for it however often it is used.
        switch (abilityType)
        {
            case AbilityType.Mercenaries:
                numMercenaries--;
                break;
            case AbilityType.Arrows:
                numArrows--;
                break;
            case AbilityType.Dragon:
                numDragons--;
                break;
        }
    }

    public override string ToString() => $"{nameof(ArmyConfig)}({player})";

    private Dictionary<TKey, TRecord> Index<TKey, TRecord>(List<TRecord> records, Func<TRecord, TKey> keyOf)
        where TKey : notnull
        where TRecord : ConfigObject
    {
        // OfType skips null entries in the list, and the first repeated key stops the whole Init.
        // Each record is initialised once its key has been accepted.
        var index = new Dictionary<TKey, TRecord>();
        foreach (var record in records.OfType<TRecord>())
        {
            if (!index.TryAdd(keyOf(record), record))
                throw new GameDesignException($"Duplicate {record} in {this}");
            record.Init();
        }
        return index;
    }

    private void LinkBuildings()
    {
        var taken = new HashSet<Vector2Int>();
        foreach (var building in buildings.OfType<BuildingConfig>())
        {
            // No two starting buildings of an army may share coords; the check does not look at
            // other armies.
            if (!taken.Add(building.coords))
                throw new GameDesignException($"Duplicate building coords={building.coords} in {building}");
            // The link must precede building.Init, which throws if ttx is absent or of another
            // type.
            building.ttx = GetBuildingTTX(building.type);
            building.Init();
        }
    }
}
