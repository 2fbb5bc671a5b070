namespace Hexhold.Bosses;

/// <summary>Wires a bear, which needs nothing that other creatures do not.</summary>
public sealed class BearBuilder : NPCBuilder;
