namespace Hexhold.Bosses;

/// <summary>The handle by which a unit is announced to whatever maps the battle.</summary>
public sealed class Obj : Component;
