namespace Hexhold.CampaignMapBaking;

/// <summary>Gives the active zones one material, and all others another.</summary>
public sealed class Job_MakeActiveZonesVisible : MapJob
{
    internal Material? _visibleZoneMaterial;
    internal Material? _invisibleZoneMaterial;

    protected override void Do() =>
        _mainContext.MapZoneList.SetZoneMaterials(id =>
            _mainContext.CampaignMapBaker.IsZoneActive(id) ? _visibleZoneMaterial : _invisibleZoneMaterial
        );
}
