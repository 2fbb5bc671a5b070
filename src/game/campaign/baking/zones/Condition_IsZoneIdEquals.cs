/*
 * Compares the context's current zone id with a configured one, after checking the context is set.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Condition_IsZoneIdEquals : AbstractCondition
{
    internal Context_Zone _zoneContext = null!;
    internal int _id;

    public override bool IsTrue()
    {
        CheckMissing(_zoneContext, "ZoneContext");
        return _id == _zoneContext.ZoneId;
    }
}
