/*
 * Plain design data for a kind of terrain: its type, passability and look, with no combination of
 * values reported as an error.
 */
namespace Hexhold.WorldMap;

/// <summary>The terrain of a cell of the world.</summary>
public sealed class WorldTile : MapTileBase
{
    public HexType hexType;
    public bool isImpassable;
    public Vector3 tileOffset;
    public Vector3 tileScale = Vector3.One;
    public Color tileColor = Color.White;
    public Sprite? tileSprite;

    public override MapType mapType => MapType.World;

    public override bool HasErrors() => false;
}
