/*
 * Takes the camera, the zone's bounds and the picture's name from the zone context, which must be
 * prepared beforehand, and leaves the drawing to RegionJob.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Pictures the box round the present zone.</summary>
public sealed class Job_RenderZone : RegionJob
{
    internal Context_Zone _zoneContext = null!;

    protected override void Init()
    {
        CheckMissing(_zoneContext, "ZoneContext");
        base.Init();
    }

    protected override void Do() =>
        Render(
            _zoneContext.MapZoneCamera,
            _zoneContext.MapZoneList.GetZoneBounds(_zoneContext.ZoneId),
            _zoneContext.TextureName
        );
}
