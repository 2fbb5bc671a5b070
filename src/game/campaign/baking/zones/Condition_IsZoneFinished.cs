/*
 * Holds when the baker's list of finished zones contains the given id.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Condition_IsZoneFinished : ZoneStateCondition
{
    protected override bool HoldsFor(int zoneId) => _campaignMapBaker.IsZoneFinished(zoneId);
}
