/*
 * Paints all cached zone sprites with one default material, which Init checks because the job has
 * no other input.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Gives every zone the same material.</summary>
public sealed class Job_ResetZones : MapJob
{
    internal Material _defaultZoneMaterial = null!;

    protected override void Init()
    {
        base.Init();
        CheckMissing(_defaultZoneMaterial, "DefaultZoneMaterial");
    }

    protected override void Do() => _mainContext.MapZoneList.SetZoneMaterials(_ => _defaultZoneMaterial);
}
