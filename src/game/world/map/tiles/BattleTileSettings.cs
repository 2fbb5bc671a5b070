namespace Hexhold.WorldMap;

/// <summary>How battle tiles look on a plan of the map.</summary>
public sealed class BattleTileSettings
{
    public Vector3 tileScale = Vector3.One;
    public Sprite? tileSprite;
}
