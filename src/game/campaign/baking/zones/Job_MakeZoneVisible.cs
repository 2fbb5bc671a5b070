namespace Hexhold.CampaignMapBaking;

/// <summary>Gives the present zone one material, and all others another.</summary>
public sealed class Job_MakeZoneVisible : ZoneJob
{
    internal Material? _visibleZoneMaterial;
    internal Material? _invisibleZoneMaterial;

    protected override void Do() =>
        _zoneContext.MapZoneList.SetZoneMaterials(id =>
            id == _zoneContext.ZoneId ? _visibleZoneMaterial : _invisibleZoneMaterial
        );
}
