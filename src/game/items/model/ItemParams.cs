namespace Hexhold.Items;

/// <summary>Look-ups in parameter lists, and the rule by which parameters add up.</summary>
public static class ItemParams
{
    /// <summary>The first parameter of a type.</summary>
    public static ItemParam? OfType(this List<ItemParam> list, ParamType paramType)
    {
        foreach (var param in list)
            if (param.paramType == paramType)
                return param;
        return null;
    }

    /// <summary>The value of the first parameter of a type, 0 when there is none.</summary>
    public static float ValueOf(this List<ItemParam> list, ParamType paramType) =>
        list.OfType(paramType)?.valueFloat ?? 0;

    /// <summary>Overwrites the first parameter of a type; a missing one is not added.</summary>
    public static void Overwrite(this List<ItemParam> list, ParamType paramType, float value) =>
        list.OfType(paramType)?.value = value;

    /// <summary>Copies of the parameters, keyed by type, to which modifiers can be applied.</summary>
    public static Dictionary<ParamType, ItemParam> CopyByType(List<ItemParam> list) =>
        list.ToDictionary(param => param.paramType, param => new ItemParam(param));

    /// <summary>Applies one modifier: a percentage scales what has gathered so far, anything else adds to it.</summary>
    /// <returns>The changed entry, or null when the modifier does not count.</returns>
    public static ItemParam? Apply(Dictionary<ParamType, ItemParam> total, ItemParam modifier)
    {
        if (modifier.paramType == ParamType.Rareness || modifier.baseParam is null)
            return null;
        if (!total.TryGetValue(modifier.paramType, out var entry))
            total[modifier.paramType] = entry = new ItemParam(modifier.paramType, 0, modifier.isPercent);
        entry.value = modifier.isPercent ? entry.value * (1 + modifier.value / 100) : entry.value + modifier.value;
        return entry;
    }

    /// <summary>Damage per second times health, with stand-ins for what a record leaves at 0.</summary>
    public static float Strength(float damagePerSecond, float health) =>
        (damagePerSecond == 0 ? 1 : damagePerSecond) * (health == 0 ? 100 : health);

    /// <summary>The strength of one level of a hero or unit; a level without an attack interval is reported and has none.</summary>
    public static float LevelStrength(List<ItemParam> list, string kind, string name, int level)
    {
        var interval = list.ValueOf(ParamType.AttackInterval);
        if (interval > 0)
            return Strength(list.ValueOf(ParamType.Attack) / interval, list.ValueOf(ParamType.Health));
        Log.Error($"=== Геймдизайнеры === {kind}:{name} Level:{level}ParamType.AttackInterval:{interval}");
        return 0;
    }
}
