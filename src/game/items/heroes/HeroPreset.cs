namespace Hexhold.Items;

/// <summary>One side's hero for a battle: who, at which level, wearing what, with how many squads and ability charges.</summary>
public sealed class HeroPreset
{
    private static readonly List<SlotType> _tempSlots = [];

    /// <summary>The name under which error messages mention it.</summary>
    public string name = "";
    public HeroBase? heroBase;
    public int level;
    public List<Item> equipment = [];
    public int numPikeman;
    public int numArcher;
    public int numCavalry;
    public int numMercenaries;
    public int numArrows;
    public int numDragons;
    private HeroLevel? _heroLevel;

    public static HeroPreset CreateFromSquad(Squad squad, (int mercenaries, int arrows, int dragons) numAbilities)
    {
        var hero = squad.hero;
        var squadSize = squad.SquadSize;
        return new HeroPreset
        {
            name = hero.heroBase.name,
            heroBase = hero.heroBase,
            level = hero.level,
            equipment = [.. hero.equipments],
            numPikeman = squad.GetUnit(WarriorType.Swordsman).amount / squadSize,
            numArcher = squad.GetUnit(WarriorType.Archer).amount / squadSize,
            numCavalry = squad.GetUnit(WarriorType.Cavalry).amount / squadSize,
            numMercenaries = numAbilities.mercenaries,
            numArrows = numAbilities.arrows,
            numDragons = numAbilities.dragons,
        };
    }

    public Item? GetItemBySlot(SlotType slotType) => equipment.Find(item => item.slot == slotType);

    /// <summary>As <see cref="Hero.GetHeroParams"/>, except that the recovery time never drops below 0.</summary>
    public Dictionary<ParamType, ItemParam> GetHeroParams()
    {
        _heroLevel ??= heroBase?.RequireLevel(level) ?? throw new GameDesignException($"Preset {name} has no hero");
        var total = _heroLevel.listParams.ToDictionary(
            param => param.paramType,
            param => new ItemParam(param.paramType, param.valueFloat, param.isPercent)
        );
        foreach (var param in equipment.SelectMany(item => item.data.listParams))
            if (ItemParams.Apply(total, param) is { paramType: ParamType.TimeRecovering } entry && !param.isPercent)
                entry.value = Math.Max(0, entry.value);
        return total;
    }

    public ItemParam? GetHeroParam(ParamType paramType) => GetHeroParams().GetValueOrDefault(paramType);

    public float GetHeroParamValue(ParamType paramType) => GetHeroParam(paramType)?.EffectiveValue ?? 0;

    public bool HasErrors() => IsBadEquipment();

    /// <summary>True without a hero, or when some item finds no free slot on the hero.</summary>
    public bool IsBadEquipment()
    {
        if (heroBase is null)
            return true;
        _tempSlots.Clear();
        _tempSlots.AddRange(heroBase.slots);
        return !equipment.TrueForAll(item => _tempSlots.Remove(item.slot));
    }
}
