namespace Hexhold.Items;

/// <summary>The values that a parameter can take at each rareness.</summary>
public sealed class ItemParamSetting
{
    private const string RangeMark = "..";

    public ParamType paramType;
    public bool isPercent;

    /// <summary>By the rareness's number: one value, such as "0,5", or a range, such as "1.5..2.5".</summary>
    public List<string> valueRanges = [];

    public ItemParamBaseObject? baseParam => DataManager.GetParamBase(paramType);

    /// <summary>A range is drawn from anew with every call.</summary>
    public float GetValue(RarenessType rareness)
    {
        var ends = Lib.ParseStr(valueRanges[(int)rareness], RangeMark);
        var first = Lib.ConvertToFloat(ends[0]);
        return ends.Length > 1 ? Rng.Range(first, Lib.ConvertToFloat(ends[1])) : first;
    }
}
