namespace Hexhold.Units;

/// <summary>Finds the units inside an area that can take buffs.</summary>
public sealed class BuffableTargetIdentifier : TargetIdentifierComponent<IBuffable>;
