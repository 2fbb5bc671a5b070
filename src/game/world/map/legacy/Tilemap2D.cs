namespace Hexhold.WorldMap;

/// <summary>Feeds a tile map and its tileset to the material of this object's renderer.</summary>
public sealed class Tilemap2D : Component
{
    public const int MAX_ANIM_LENGTH = 1;
    public const int MAX_ANIM_FRAMERATE = 1;

    /// <summary>The map's size in tiles.</summary>
    public Vector2 size;

    /// <summary>One tile's size in tileset pixels.</summary>
    public Vector2 tileSize;
    public PixelTexture tilesetTexture = null!;
    public PixelTexture texture = null!;

    protected override void Update()
    {
        if (Get<Renderer>()?.Material is not { } material)
            return;
        var tileset = new Vector2(tilesetTexture.Width, tilesetTexture.Height);
        var tiles = tileset / tileSize;
        material.SetTexture("_MainTex", tilesetTexture);
        material.SetTexture("_Tilemap", texture);
        material.SetColor("_TilesetSize", new Color(tileset.X, tileset.Y, tileSize.X, tileSize.Y));
        material.SetColor("_MapSize", new Color(size.X, size.Y, tiles.X, tiles.Y));
    }
}
