namespace Hexhold.CampaignMapBaking;

/// <summary>Pictures any region of the map from straight above.</summary>
public sealed class MapZoneCamera : AbstractComponent
{
    /// <summary>Keeps a size of 402 pixels that came out as 401.99997 from losing one.</summary>
    private const float RoundingSlack = 0.001f;

    internal Camera _camera = null!;
    internal Renderer _mapBoundingQuad = null!;

    public Bounds MapBounds { get; set; }

    public void Init()
    {
        CheckMissing(_camera, "Camera");
        CheckMissing(_mapBoundingQuad, "MapBoundingQuad");
        (_camera.Orthographic, _camera.Enabled) = (true, false);
        MapBounds = _mapBoundingQuad.Bounds;
        _mapBoundingQuad.Enabled = false;
    }

    /// <summary>Draws over what the target holds. The region's height fills it, and the width follows its shape.</summary>
    public void RenderRegionToExistingTexture(Bounds bounds, PixelTexture target)
    {
        (_camera.Position, _camera.OrthographicSize) = (bounds.Center, bounds.Extents.Y);
        Graphics.DrawNow(_camera, target);
    }

    public PixelTexture RenderToNewTexture(string imageName, Bounds bounds, Vector2 textureSize)
    {
        textureSize += new Vector2(RoundingSlack);
        var texture = RenderTextureFactory.GetTemporary(imageName, (int)textureSize.X, (int)textureSize.Y);
        RenderRegionToExistingTexture(bounds, texture);
        return texture;
    }

    /// <summary>Clips the region to the map, and pictures what is left of it.</summary>
    public PixelTexture RenderRegionToNewTexture(ref Bounds bounds, string imageName, float pixelsPerUnit)
    {
        bounds = Helper.IntersectBounds(bounds, MapBounds);
        if (bounds.Size.X <= 0 || bounds.Size.Y <= 0)
            ThrowException("Rendering region has zero size: " + imageName);
        return RenderToNewTexture(imageName, bounds, bounds.Size.XY * pixelsPerUnit);
    }

    public PixelTexture RenderFullMapToNewTexture(string imageName, int maxTextureDimension) =>
        RenderToNewTexture(imageName, MapBounds, MapBounds.Size.XY * PixelsPerUnitAt(maxTextureDimension));

    /// <summary>The density at which the map's longer side takes that many pixels.</summary>
    public float PixelsPerUnitAt(int maxTextureDimension) =>
        maxTextureDimension / MathF.Max(MapBounds.Size.X, MapBounds.Size.Y);
}
