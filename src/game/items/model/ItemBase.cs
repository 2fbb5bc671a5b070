namespace Hexhold.Items;

/// <summary>The definition of one kind of item. Shared design data, never changed while playing.</summary>
public sealed class ItemBase
{
    /// <summary>The best roll raises every base value by this factor.</summary>
    public const float MaxRollFactor = 1.2f;

    private const int PileLooks = 5;

    public ItemInfo info = new();
    public RecipeData recipe = new();
    public List<TemplateSet> templateSetting = [];
    public List<ItemBaseRareness> rarities = [];

    public int ID => info.ID;

    /// <summary>New parameters holding the base values of a rareness, scaled and rounded for display.</summary>
    public List<ItemParam> GetListParams(RarenessType rarenessType, float factor)
    {
        var entry =
            FindRareness(rarenessType)
            ?? throw new GameDesignException($"Item {ID} has no parameters for rareness {rarenessType}");
        return entry.listParams.ConvertAll(param => new ItemParam(param) { value = Round(param.value * factor) });
    }

    public List<ItemParam> GetListMinParams() => GetListParams(RarenessType.Normal, 1);

    public List<ItemParam> GetListMaxParams() => GetListParams(RarenessType.Legendary, MaxRollFactor);

    public float GetParamValue(ParamType paramType, RarenessType rarenessType) =>
        FindRareness(rarenessType)?.listParams.ValueOf(paramType) ?? 0;

    public TemplateSet? GetTemplateSet(HeroType heroType) => templateSetting.Find(set => set.heroType == heroType);

    /// <summary>The look of a pile of these goods in a store that is filled so far.</summary>
    public Template? GetTemplateResource(int amount, int amountMax)
    {
        if (templateSetting.Count == 0)
            return null;
        var percent = (int)((float)amount / amountMax * 100);
        var index = Math.Clamp((percent - 1) / (100 / PileLooks), 0, PileLooks - 1);
        return templateSetting[Math.Min(index, templateSetting.Count - 1)].equipmentTemplate;
    }

    private ItemBaseRareness? FindRareness(RarenessType rarenessType)
    {
        foreach (var entry in rarities)
            if (entry.rarenessType == rarenessType)
                return entry;
        return null;
    }

    private static double Round(double value)
    {
        if (MathF.Abs((float)value) < 1)
            value = Math.Round(value, 4);
        if (MathF.Abs((float)value) > 1)
            value = Math.Round(value, 2);
        return MathF.Abs((float)value) > 10 ? Math.Round(value) : value;
    }
}
