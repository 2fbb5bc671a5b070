namespace Hexhold.BattleCore;

/// <summary>The look of an opened road on the campaign map.</summary>
public sealed class RoadSpriteRepository : Component
{
    public Sprite? openRoadSprite { get; init; }
    public Color openRoadColor { get; init; } = Color.White;
    public float animationDurationSeconds { get; init; } = 2f;
    public Material? openRoadMaterial { get; init; }
}
