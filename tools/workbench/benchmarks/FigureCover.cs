/*
 * Lays one grid of 16 samples per unit over the world and notes on which of its cells the opaque
 * pixels of each figure fall. SharesHidden takes the figures by rising footing, the front ones
 * first, and a cell that an earlier figure has claimed counts as hidden for a later one. The
 * opacity of an atlas page is read from its file once and kept in _opaque for later calls.
 */
namespace Hexhold.Workbench;

/// <summary>Works out from their painted pixels how much of each warrior the warriors in front of him cover.</summary>
internal sealed class FigureCover
{
    private const float SamplesPerUnit = 16;

    private readonly Dictionary<Texture, bool[]> _opaque = [];

    public List<float> SharesHidden(IEnumerable<UnitPresenter> figures)
    {
        var (taken, shares) = (new HashSet<Vector2Int>(), new List<float>());
        foreach (var figure in figures.OrderBy(figure => figure.footing.Y))
        {
            var samples = SamplesOf(figure).ToList();
            // Add returns false for a cell already taken, so one pass counts the hidden cells and
            // claims the free ones: 50 taken out of 200 give 0.25. A figure without samples gets
            // no entry, so indexes need not match the input.
            if (samples.Count > 0)
                shares.Add((float)samples.Count(sample => !taken.Add(sample)) / samples.Count);
        }
        return shares;
    }

    private IEnumerable<Vector2Int> SamplesOf(UnitPresenter figure)
    {
        var renderers = new List<SpriteRenderer>();
        AtlasAnimator.GetSpriteRenderers(figure.Object, renderers);
        var body = renderers.Find(renderer =>
            renderer.IsActiveAndEnabled && renderer.Sprite?.Name.StartsWith("figures/") == true
        );
        if (body is null)
            yield break;
        var (sprite, bounds) = (body.Sprite!, body.Bounds);
        Assert.True(Matrix4x4.Invert(body.Object.ToWorld, out var toLocal));
        for (var y = (int)(bounds.Min.Y * SamplesPerUnit); y < bounds.Max.Y * SamplesPerUnit; y++)
        for (var x = (int)(bounds.Min.X * SamplesPerUnit); x < bounds.Max.X * SamplesPerUnit; x++)
        {
            // Cell (32, 16) is the world point (2, 1), which the inverse transform and the scale
            // turn into sprite pixels.
            var pixel = Vector2.Transform(new Vector2(x, y) / SamplesPerUnit, toLocal) * sprite.PixelsPerUnit;
            if (IsOpaque(sprite, body.FlipX ? pixel.WithX(-pixel.X) : pixel))
                yield return new Vector2Int(x, y);
        }
    }

    private bool IsOpaque(Sprite sprite, Vector2 pixel)
    {
        if (!sprite.Painted.Contains(pixel))
            return false;
        var page = (AtlasPage)sprite.Texture;
        if (!_opaque.TryGetValue(page, out var opaque))
            _opaque[page] = opaque = ReadOpaque(page);
        var uv = sprite.Uv.Min + (pixel - sprite.Painted.Min) / sprite.Painted.Size * sprite.Uv.Size;
        // Each coordinate is cut to a whole pixel before the row is multiplied by the width;
        // otherwise a fraction of a row would shift the column.
        return opaque[(int)(uv.X * page.Width) + (int)(uv.Y * page.Height) * page.Width];
    }

    private static bool[] ReadOpaque(AtlasPage page)
    {
        using var reader = new QoiReader(File.OpenRead(page.Path));
        var pixels = new uint[page.Width * page.Height];
        reader.Read(pixels);
        return Array.ConvertAll(pixels, pixel => pixel >> 24 > 127);
    }
}
