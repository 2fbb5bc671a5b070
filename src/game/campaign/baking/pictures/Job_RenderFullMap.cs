/*
 * Draws the map into a new texture and records its pixel density and bounds, which later jobs need
 * to lay the picture back in place.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Pictures the whole map.</summary>
public sealed class Job_RenderFullMap : MapJob
{
    private const int SmallestSize = 16;

    internal string _imageName = "";

    /// <summary>The pixels along the map's longer side.</summary>
    internal int _textureSize;

    internal Var_RenderTexture _targetRenderTexture = null!;
    internal Var_Bounds _bounds = null!;

    protected override void Init()
    {
        base.Init();
        CheckMissing(_imageName, "ImageName");
        CheckMissing(_targetRenderTexture, "TargetRenderTexture");
        CheckMissing(_bounds, "Bounds");
        // A size left at 0 is raised to 16, so Do never asks for an empty texture.
        _textureSize = Math.Max(_textureSize, SmallestSize);
    }

    protected override void Do()
    {
        var camera = _mainContext.MapZoneCamera;
        // The density is worked out from the same size that is rendered; the two must agree.
        _targetRenderTexture.Set(
            camera.RenderFullMapToNewTexture(_imageName, _textureSize),
            camera.PixelsPerUnitAt(_textureSize)
        );
        _bounds.Value = camera.MapBounds;
    }
}
