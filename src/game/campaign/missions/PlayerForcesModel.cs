namespace Hexhold.Campaigns;

/// <summary>One side's forces, as a mission's dialog presents them before the battle.</summary>
public sealed record PlayerForcesModel(
    Player player,
    string name,
    Sprite? avatar,
    Sprite? flag,
    IReadOnlyList<int> levels
);
