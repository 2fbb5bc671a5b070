namespace Hexhold.CampaignMapBaking;

/// <summary>What a group of jobs shares. A <see cref="Job_ContextAction"/> must prepare it before they run.</summary>
public abstract class AbstractContext : AbstractComponent
{
    public abstract void Init();

    public virtual void Clear() { }

    protected override void OnDestroy() => Clear();
}
