namespace Hexhold.CampaignMapBaking;

/// <summary>A question that a <see cref="Job_Branch"/> asks.</summary>
public abstract class AbstractCondition : AbstractComponent
{
    public abstract bool IsTrue();
}
