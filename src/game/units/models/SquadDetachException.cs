namespace Hexhold.Units;

/// <summary>Warriors could not be taken out of a squad.</summary>
public sealed class SquadDetachException(string message) : SquadException(message);
