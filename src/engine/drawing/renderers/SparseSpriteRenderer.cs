/*
 * Scans a texture's alpha in square blocks and joins painted neighbours in a row into runs, kept
 * as shares of the texture from 0 to 1. Draw scans again when the texture's version differs from
 * the last one scanned, so written pixels count only after Apply. It then adds one quad per run.
 */
namespace Hexhold.Engine;

/// <summary>Draws a sprite that covers a whole <see cref="PixelTexture"/>, leaving out the blocks that are clear.</summary>
public sealed class SparseSpriteRenderer : SpriteRenderer
{
    private const int BlockSize = 6;

    private readonly List<Rect> _runs = [];
    /// <summary>
    /// Versions start at 0, so -1 makes the first draw scan.
    /// </summary>
    private int _version = -1;

    public override void Draw(DrawList list, Camera camera)
    {
        if (Sprite is not { Texture: PixelTexture texture } sprite || !list.SetPaint(Color, Material))
            return;
        if (_version != texture.Version)
            FindRuns(texture);

        Place(list, camera, Billboard);
        var (size, uv) = (sprite.WorldSize, sprite.Uv);
        foreach (var run in _runs)
            list.AddRect(
                texture,
                new Rect((run.Min - sprite.Pivot) * size, run.Size * size),
                new Rect(uv.PointAt(run.Min), run.Size * uv.Size)
            );
    }

    // Filtering spreads a texel into the next block.
    private static bool IsClear(PixelTexture texture, int left, int bottom)
    {
        // Takes in one texel round the block, within the texture: for left 6, x runs from 5 to 12.
        for (var y = Math.Max(bottom - 1, 0); y < Math.Min(bottom + BlockSize + 1, texture.Height); y++)
        for (var x = Math.Max(left - 1, 0); x < Math.Min(left + BlockSize + 1, texture.Width); x++)
        {
            if (texture.Pixels[(x + y * texture.Width) * 4 + 3] != 0)
                return false;
        }
        return true;
    }

    private void FindRuns(PixelTexture texture)
    {
        _version = texture.Version;
        _runs.Clear();
        var size = new Vector2(texture.Width, texture.Height);
        for (var y = 0; y < texture.Height; y += BlockSize)
        for (var x = 0; x < texture.Width; x += BlockSize)
        {
            var start = new Vector2(x, y);
            while (x < texture.Width && !IsClear(texture, x, y))
                x += BlockSize;
            // Here x is at a clear block, which the loop's step skips, or past the edge. At width
            // 20, a run from 18 reaches 24 and is cut to 20: shares 0.9 to 1.
            if (x > start.X)
                _runs.Add(new Rect(start / size, (Vector2.Min(new Vector2(x, y + BlockSize), size) - start) / size));
        }
    }
}
