namespace Hexhold.BattleAI;

/// <summary>How much the computer would like to build a type; the weights are not normalised.</summary>
public readonly record struct BuildingProbability(BuildType type, float probability) : IComparable<BuildingProbability>
{
    public int CompareTo(BuildingProbability other) => probability.CompareTo(other.probability);
}
