namespace Hexhold.Items;

/// <summary>One typed number of an item, hero, unit, building or buff.</summary>
public sealed class ItemParam
{
    public ParamType paramType;
    public double value;

    /// <summary>The value is a percentage to apply, not an amount to add.</summary>
    public bool isPercent;

    public ItemParam() { }

    public ItemParam(ParamType paramType, float value, bool isPercent = false)
    {
        this.paramType = paramType;
        this.value = value;
        this.isPercent = isPercent;
    }

    public ItemParam(ItemParam source)
    {
        paramType = source.paramType;
        value = source.value;
        isPercent = source.isPercent;
    }

    public float valueFloat => (float)value;

    public ItemParamBaseObject? baseParam => DataManager.GetParamBase(paramType);

    /// <summary>The value as rules use it: a percentage reads as the factor it stands for.</summary>
    public float EffectiveValue => isPercent ? 1 + valueFloat / 100 : valueFloat;
}
