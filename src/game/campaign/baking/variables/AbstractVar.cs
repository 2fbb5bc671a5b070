namespace Hexhold.CampaignMapBaking;

/// <summary>Carries a value from one job to the next.</summary>
public abstract class AbstractVar : AbstractComponent
{
    public abstract void Clear();
}
