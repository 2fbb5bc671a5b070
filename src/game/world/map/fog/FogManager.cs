/*
 * Init paints both masks wholly with fog and hands each to its material; from then on a FogRebuild
 * event for this layer clears one hex. The hex is cleared in the map mask, and if it belongs to
 * the human in the war mask too. FogDraw turns cell coordinates into pixels and writes the hex
 * shape through Paint.
 */
namespace Hexhold.WorldMap;

/// <summary>
/// Keeps a layer's two fog masks: what has been discovered, and what is the player's own. The game's own layers have none:
/// there, <see cref="LandscapeView"/> lays clouds over the unknown.
/// </summary>
public sealed class FogManager : Component
{
    private const int Size = 384;
    private const int PixelsPerCell = 6;
    private static readonly Vector2Int Origin = new(93, 94);
    private static readonly Color Lifted = new(1, 1, 1, 0);

    /// <summary>A hex in pixels, from its bottom row up.</summary>
    private static readonly string[] shape =
    [
        "..##..",
        ".####.",
        "######",
        "######",
        "######",
        "######",
        ".####.",
        "..##..",
    ];

    internal Material _matFogWar = new(Shading.Normal);
    internal Material _matFogMap = new(Shading.Normal);
    internal float _fogAlpha = 0.3f;
    internal PixelTexture _texFogWar = null!;
    internal PixelTexture _texFogMap = null!;
    private int _mapIndex;

    public void Init(int mapIndex)
    {
        _mapIndex = mapIndex;
        Object.SetActive(true);
        _texFogWar = CreateMask(_matFogWar);
        _texFogMap = CreateMask(_matFogMap);
        // Subscribed last, so that no event can find the masks still missing.
        WorldEvents.FogRebuild.Subscribe(OnFogRebuild);
    }

    public void FogRebuild(Hex hex)
    {
        FogDraw(hex.position.X, hex.position.Y, _texFogMap, Lifted);
        if (hex.IsBelongToHuman())
            FogDraw(hex.position.X, hex.position.Y, _texFogWar, Lifted);
    }

    /// <summary>Paints one cell's hex into a mask.</summary>
    public static void FogDraw(int posX, int posY, PixelTexture texture, Color color)
    {
        // Odd rows shift right by half a cell, and Abs makes that hold below zero, where % gives
        // -1. Cell (2, -1) starts at x 93 + 12 + 3 = 108 and y 94 - 6 = 88.
        var left = Origin.X + PixelsPerCell * posX + PixelsPerCell / 2 * Math.Abs(posY % 2);
        // Rows lie 6 pixels apart although the shape is 8 tall: the tapered ends of neighbouring
        // rows interlock without gap or overlap.
        var bottom = Origin.Y + PixelsPerCell * posY;
        for (var row = 0; row < shape.Length; row++)
        {
            for (var column = 0; column < PixelsPerCell; column++)
            {
                var (x, y) = (left + column, bottom + row);
                // Without the check on x, a pixel past the right edge would land at the start of
                // the next row.
                if (shape[row][column] == '#' && x is >= 0 and < Size && y is >= 0 and < Size)
                    Paint(texture, y * Size + x, color);
            }
        }
        texture.Apply();
    }

    private static void Paint(PixelTexture texture, int pixel, Color color)
    {
        var channels = texture.Pixels.AsSpan(pixel * 4, 4);
        channels[0] = (byte)(color.R * 255);
        channels[1] = (byte)(color.G * 255);
        channels[2] = (byte)(color.B * 255);
        // The cast cuts off the fraction: an alpha of 0.3 becomes 76.
        channels[3] = (byte)(color.A * 255);
    }

    private PixelTexture CreateMask(Material material)
    {
        var texture = new PixelTexture(Size, Size);
        var fog = Color.Black.WithAlpha(_fogAlpha);
        for (var pixel = 0; pixel < Size * Size; pixel++)
            Paint(texture, pixel, fog);
        texture.Apply();
        material.SetTexture("_Alpha", texture);
        return texture;
    }

    private void OnFogRebuild(int layer, Hex hex)
    {
        if (layer == _mapIndex)
            FogRebuild(hex);
    }
}
