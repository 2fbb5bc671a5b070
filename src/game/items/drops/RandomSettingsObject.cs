namespace Hexhold.Items;

/// <summary>
/// The chances by which a random drop takes its kind, and then its rareness or ability. Every counted drop makes its
/// like less likely, until nothing has a chance left and the count starts again.
/// </summary>
public sealed class RandomSettingsObject
{
    private const float Percent = 100;
    private const string Separator = "========";

    private static readonly string[] RarenessNames = ["None", "Normal", "Enchanted", "Rare", "Epic", "Legendary"];
    private static readonly string[] AbilityNames = ["Mercenaries", "Arrows", "Dragon"];

    public int minChanceDropByType = 20;
    public int minCycleByType = 100;

    // Each list starts with the entry of its kind as a whole.
    public List<RandomData> materials = [];
    public List<RandomData> abilities = [];
    public List<RandomData> equipments = [];

    private List<RandomData>[] Lists => [materials, abilities, equipments];

    /// <summary>1 for materials, 2 for abilities, 3 for equipment; 0 when the chances do not cover the roll.</summary>
    public int GetRandomType() => TypeAt(Roll());

    /// <summary>A rareness or an ability for one of those kinds; -1 when the chances do not cover the roll.</summary>
    public int GetRandomIndex(int indexList) => IndexAt(indexList, Roll());

    public List<RandomData>? GetListByIndex(int indexList) => Lists.ElementAtOrDefault(indexList - 1);

    /// <summary>Counts a drop. One that has no entry, such as a free charge, is ignored.</summary>
    public void AddDrop(int baseID, int rareIndex, int amount)
    {
        var (list, position) = baseID switch
        {
            <= 199 => (equipments, rareIndex + 1),
            >= 201 and <= 299 => (materials, rareIndex + 1),
            >= 301 and <= 399 => (abilities, baseID - 300),
            _ => ([], 0),
        };
        if (position > 0 && position < list.Count)
            list[position].counterDrops += amount;
        Update();
    }

    public void Update()
    {
        if (!Recompute())
            Reset();
    }

    public void Reset()
    {
        foreach (var list in Lists)
        foreach (var (position, entry) in list.Index())
        {
            var names = list == abilities ? AbilityNames : RarenessNames;
            (entry.counterDrops, entry.randomName) = (0, names.ElementAtOrDefault(position - 1) ?? Separator);
        }
        Recompute();
    }

    internal int TypeAt(float roll)
    {
        float[] chances = [.. Lists.Select(list => list[0].finalChance)];
        var kind = PositionOf(roll, chances) + 1;
        if (kind == 0)
            Log.Error($"GetRandomType: indexType == 0\n{roll} M:{chances[0]} A:{chances[1]} E:{chances[2]}");
        return kind;
    }

    internal int IndexAt(int indexList, float roll)
    {
        float[] chances = [.. (GetListByIndex(indexList) ?? []).Skip(1).Select(entry => entry.finalChance)];
        var position = PositionOf(roll, chances);
        if (position < 0)
            Log.Error(
                $"GetRandomIndexRare: return -1\n{roll} "
                    + string.Concat(chances.Select((chance, i) => $"{i + 1}:{chance} "))
            );
        return position;
    }

    private static float Roll() => Rng.Range(0f, 1f) * Percent;

    private static int PositionOf(float roll, float[] chances)
    {
        for (var i = 0; i < chances.Length; roll -= chances[i++])
            if (roll < chances[i])
                return i;
        return -1;
    }

    private static float Share(float part, float whole) => whole > 0 ? part / whole : 0;

    /// <summary>False when no kind has a chance left.</summary>
    private bool Recompute()
    {
        Array.ForEach(Lists, RecomputeEntries);
        var total = Lists.Sum(list => list[0].interimChance);
        foreach (var list in Lists)
            list[0].finalChance = Share(list[0].interimChance, total / Percent);
        return total > 0;
    }

    private void RecomputeEntries(List<RandomData> list)
    {
        var (kind, entries) = (list[0], list[1..]);
        var cycle = kind.startChanceDrop / minChanceDropByType * minCycleByType;
        kind.counterDrops = entries.Sum(entry => entry.counterDrops);
        kind.interimChance = Math.Max(0, kind.startChanceDrop - Share(kind.startChanceDrop * kind.counterDrops, cycle));
        foreach (var entry in entries)
            entry.interimChance = Math.Max(
                0,
                entry.startChanceDrop - Share(entry.counterDrops, cycle / minCycleByType)
            );

        var total = entries.Sum(entry => entry.interimChance);
        foreach (var entry in entries)
            entry.finalChance = Share(entry.interimChance, total) * Percent;
    }
}
