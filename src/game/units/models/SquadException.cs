namespace Hexhold.Units;

/// <summary>A squad was asked to do what its warriors cannot.</summary>
public class SquadException(string message) : Exception(message);
