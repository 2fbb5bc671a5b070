/*
 * Holds when the baker's list of active zones contains the given id.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Condition_IsZoneActive : ZoneStateCondition
{
    protected override bool HoldsFor(int zoneId) => _campaignMapBaker.IsZoneActive(zoneId);
}
