namespace Hexhold.Bosses;

/// <summary>Holds by chance: a fixed one, or the one in a variable.</summary>
public sealed class IsProbabilityOccured(float probability, string? probabilityKey = null) : ConditionNode
{
    public override bool Check()
    {
        var chance = probabilityKey == null ? probability : Maths.Clamp01(variables.GetFloat(probabilityKey));
        return chance == 1 || Rng.Value > 1 - chance;
    }
}
