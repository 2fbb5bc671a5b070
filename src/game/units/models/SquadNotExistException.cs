namespace Hexhold.Units;

/// <summary>A building holds no squad of the kind asked for.</summary>
public sealed class SquadNotExistException(string message) : SquadException(message);
