namespace Hexhold.Items;

/// <summary>The values that a parameter can take, as "least..most" for each rareness.</summary>
public sealed record ItemParamSetting(ItemParamBaseObject baseParam, List<string> valueRanges, bool isPercent);
