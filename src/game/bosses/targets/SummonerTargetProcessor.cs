namespace Hexhold.Bosses;

/// <summary>Holds the targets of a summoned creature; it marks nothing.</summary>
public sealed class SummonerTargetProcessor : UnitTargetProcessor;
