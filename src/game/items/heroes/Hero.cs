/*
 * Keeps a live hero's level entry, worn items and figure in step with its HeroData. SetData must
 * run first, since it resolves the definition and the level entry that the rest relies on. AddExp
 * writes its result back to the data and has the user's heroes saved, whereas EquipItem and
 * UnequipItem only change the list and redraw the figure, leaving storage to the caller.
 * Parameters are computed from the level and the worn items on request, so there is no cached
 * total to refresh.
 */
namespace Hexhold.Items;

/// <summary>The hero of a squad on the world map: level, experience, equipment and the figure that shows them.</summary>
public sealed class Hero : Component
{
    public const int MaxLevel = 25;

    public HeroBase heroBase = null!;
    public HeroLevel heroLevel = null!;
    public HeroData data = null!;

    /// <summary>At most one item per slot, in the order they were put on.</summary>
    public List<Item> equipments = [];
    public List<Item> bag = [];
    public CharacterAnimatorWorld? characterAnimator;

    public int ID => data.ID;
    public int level => heroLevel.level;
    public int expNeededToLvlUp => heroLevel.experience;

    public int expValue
    {
        get => data.experience;
        set => data.experience = value;
    }

    public void SetData(HeroData heroData)
    {
        data = heroData;
        heroBase =
            DataManager.GetHeroBase(data.baseID) ?? throw new GameDesignException($"No hero has the id {data.baseID}");
        heroLevel = heroBase.RequireLevel(data.level);
        equipments = LoadEquipment();
        bag = [];
        characterAnimator = heroBase
            .characterAnimator?.InstantiateObject(Object)
            .GetInChildren<CharacterAnimatorWorld>(includeInactive: true);
        // Comes last because Setup is handed this hero, whose level and equipment must be in place
        // by then.
        characterAnimator?.Setup(this);
    }

    /// <summary>Gains experience and rises one level at most; a surplus waits for the next gain. The last level's bar stays full.</summary>
    public void AddExp(int exp)
    {
        data.experience += exp;
        if (data.experience >= heroLevel.experience)
        {
            var rises = level < MaxLevel;
            // With 120 gathered and 100 needed, 20 carries over; at the last level the value is
            // cut back to 100. This runs before heroLevel is replaced, because it needs the old
            // level's cost.
            data.experience = rises ? data.experience - heroLevel.experience : heroLevel.experience;
            heroLevel = rises ? heroBase.RequireLevel(level + 1) : heroLevel;
            HeroEvents.HeroLevelChanged.Send(this);
        }
        // The property reads heroLevel, so this copies a rise into the saved data before the save
        // below.
        data.level = level;
        GameManager.User.SaveUserHeroesToStorage();
    }

    /// <summary>The same gain for a hero who is only a saved record.</summary>
    public static AddExpResult AddExp(int baseID, int level, int exp, int add)
    {
        var result = new AddExpResult
        {
            levelOld = level,
            levelNew = level,
            expOld = exp,
            expAdd = add,
            expNew = exp + add,
        };
        // An unknown hero or level is logged by FindLevel and leaves the level as it was, with
        // expNeededToLvlUp at 0.
        if (FindLevel(baseID, level) is not { } current)
            return result;
        if (current.experience > result.expNew)
            return result with { expNeededToLvlUp = current.experience };
        if (level >= MaxLevel)
            return result with { expNew = current.experience, expNeededToLvlUp = current.experience };
        // With 90 + 30 against a cost of 100, the next level starts at 20. Only one level is
        // gained, even if the rest would pay for another.
        result.expNew -= current.experience;
        return FindLevel(baseID, level + 1) is { } next
            ? result with
            {
                levelNew = next.level,
                expNeededToLvlUp = next.experience,
            }
            : result;
    }

    /// <summary>Puts an item on and returns the one it displaced, which the caller must store.</summary>
    public Item? EquipItem(Item item)
    {
        // Removing the old item keeps one per slot. A second one would stay hidden from this
        // lookup, which returns the first match, yet would still count in GetHeroParams.
        var displaced = GetItemBySlot(item.slot);
        if (displaced is not null)
            equipments.Remove(displaced);
        equipments.Add(item);
        Redress();
        return displaced;
    }

    public void UnequipItem(Item item)
    {
        equipments.Remove(item);
        Redress();
    }

    public Item? GetItemBySlot(SlotType slotType) => equipments.Find(item => item.slot == slotType);

    /// <summary>The level's parameters with the equipment applied in order; made anew on every call.</summary>
    public Dictionary<ParamType, ItemParam> GetHeroParams()
    {
        var total = ItemParams.CopyByType(heroLevel.listParams);
        foreach (var param in equipments.SelectMany(item => item.data.listParams))
            ItemParams.Apply(total, param);
        return total;
    }

    public ItemParam? GetHeroParam(ParamType paramType) => GetHeroParams().GetValueOrDefault(paramType);

    public float GetHeroParamValue(ParamType paramType, float defaultValue = 0) =>
        GetHeroParamValueImpl(paramType, out var value) ? value : defaultValue;

    /// <summary>
    /// The result tells a missing parameter from one whose value is 0, which GetHeroParamValue
    /// needs to choose its default.
    /// </summary>
    public bool GetHeroParamValueImpl(ParamType paramType, out float value)
    {
        var param = GetHeroParam(paramType);
        value = param?.EffectiveValue ?? 0;
        return param is not null;
    }

    /// <summary>
    /// Reads value, not EffectiveValue as the method above does, and drops the fraction.
    /// </summary>
    public int GetPower() => (int)(GetHeroParam(ParamType.Power)?.value ?? 0);

    private static HeroLevel? FindLevel(int baseID, int level)
    {
        var entry = DataManager.GetHeroBase(baseID)?.GetLevel(level);
        if (entry is null)
            Log.Error($"HeroLevel not found for heroDataBaseID={baseID}, level={level}");
        return entry;
    }

    private List<Item> LoadEquipment()
    {
        // A preset takes precedence over saved equipment. Without one, records for which
        // CreateItem returns null are left out, so the list can be shorter than the saved one.
        if (data.heroPreset is not { } preset)
            return [.. (data.equipments ?? []).Select(DataManager.CreateItem).OfType<Item>()];
        foreach (var item in preset.equipment)
            item.data.baseID = item.baseID;
        // Only the list is new: the items are the preset's own objects, shared by all heroes that
        // use it.
        return [.. preset.equipment];
    }

    private void Redress()
    {
        if (characterAnimator is null)
            return;
        // Read before Setup and restored once the object is active again, so that the figure
        // resumes the state it was in.
        var state = characterAnimator.currentState;
        Object.SetActive(false);
        characterAnimator.Setup(this);
        Object.SetActive(true);
        characterAnimator.SetAnimationState(state);
    }

    /// <summary>What one gain of experience did.</summary>
    public record struct AddExpResult
    {
        public int levelOld;
        public int levelNew;
        public int expOld;
        public int expAdd;
        public int expNew;
        public int expNeededToLvlUp;

        public readonly bool isLevelUp => levelNew > levelOld;
    }
}
