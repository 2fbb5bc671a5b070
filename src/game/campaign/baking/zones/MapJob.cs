namespace Hexhold.CampaignMapBaking;

/// <summary>A job that works on the whole map.</summary>
public abstract class MapJob : AbstractJob
{
    internal Context_Main _mainContext = null!;

    protected override void Init() => CheckMissing(_mainContext, "MainContext");
}
