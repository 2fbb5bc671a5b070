/*
 * Holds what jobs that picture a box share: a subclass finds the region, and Render widens it,
 * draws it and stores the picture and its bounds.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>A job that pictures a part of the map.</summary>
public abstract class RegionJob : AbstractJob
{
    private const float DefaultPixelsPerUnit = 100;

    internal float _pixelsPerUnit = DefaultPixelsPerUnit;

    /// <summary>Pixels added across each axis, half on either side.</summary>
    internal uint _extrude;

    internal Var_RenderTexture _targetRenderTexture = null!;
    internal Var_Bounds _bounds = null!;

    protected override void Init()
    {
        CheckMissing(_targetRenderTexture, "TargetRenderTexture");
        CheckMissing(_bounds, "Bounds");
        if (_pixelsPerUnit <= 0)
            _pixelsPerUnit = DefaultPixelsPerUnit;
    }

    protected void Render(MapZoneCamera camera, Bounds region, string imageName)
    {
        // Turns pixels into units: an extrude of 10 at 100 pixels per unit adds 0.1 to each axis,
        // 0.05 on either side.
        region.Size += new Vector3(_extrude / _pixelsPerUnit);
        _targetRenderTexture.Set(
            camera.RenderRegionToNewTexture(ref region, imageName, _pixelsPerUnit),
            _pixelsPerUnit
        );
        // The camera takes the region by reference and may change it, so the bounds are stored
        // only after rendering.
        _bounds.Value = region;
    }
}
