namespace Hexhold.CampaignMapBaking;

/// <summary>One step of a bake.</summary>
public abstract class AbstractJob : AbstractComponent
{
    /// <summary>A disabled job does nothing, and neither do those that it would run.</summary>
    public void Run()
    {
        if (!Enabled)
            return;
        Init();
        Do();
    }

    /// <summary>Checks the job's references and puts its settings right, before every run.</summary>
    protected virtual void Init() { }

    protected abstract void Do();
}
