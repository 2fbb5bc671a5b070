/*
 * Holds when the baker has at least one active zone; the baker must have been given its zone lists
 * first.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Condition_IsAnyZoneActive : AbstractCondition
{
    internal CampaignMapBaker _campaignMapBaker = null!;

    public override bool IsTrue()
    {
        CheckMissing(_campaignMapBaker, "CampaignMapBaker");
        return _campaignMapBaker.ActiveZonesCount > 0;
    }
}
