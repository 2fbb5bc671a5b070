namespace Hexhold.Units;

/// <summary>Marks a building view as a castle.</summary>
public sealed class CastleBuildPresenter : Component;
