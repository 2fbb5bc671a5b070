/*
 * Encloses the bounds of the active zones in one box and hands it to RegionJob.Render, which draws
 * it and fills the target variables.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Pictures the box round all active zones.</summary>
public sealed class Job_RenderActiveZones : RegionJob
{
    internal Context_Main _mainContext = null!;
    internal string _imageName = "";

    protected override void Init()
    {
        CheckMissing(_mainContext, "MainContext");
        CheckMissing(_imageName, "ImageName");
        base.Init();
    }

    protected override void Do()
    {
        var zones = _mainContext.MapZoneList;
        // A zone's id is its index in the list. With none active, Enclose gives the empty box at
        // the origin.
        var active = Enumerable.Range(0, zones.Count).Where(_mainContext.CampaignMapBaker.IsZoneActive);
        Render(_mainContext.MapZoneCamera, Helper.Enclose(active.Select(zones.GetZoneBounds)), _imageName);
    }
}
