namespace Hexhold.Items;

/// <summary>The weights by which random drops choose their kind and then their rareness.</summary>
public sealed class RandomSettingsObject
{
    /// <summary>For materials, abilities and equipment: the kind's own weight, then one weight per rareness.</summary>
    public List<List<int>> weights = [];

    /// <summary>1 for materials, 2 for abilities, 3 for equipment; 0 when there is nothing to draw from.</summary>
    public int GetRandomType() => weights.Count == 0 ? 0 : 1 + Lib.GetRandomIndex(weights.ConvertAll(kind => kind[0]));

    /// <summary>A rareness for one of those kinds; -1 when the kind has none.</summary>
    public int GetRandomIndex(int indexList) =>
        weights.ElementAtOrDefault(indexList - 1) is { Count: > 1 } kind ? Lib.GetRandomIndex(kind[1..]) : -1;
}
