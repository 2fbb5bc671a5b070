namespace Hexhold.Campaigns;

/// <summary>Marks a battle scene that has mission dialogs, and knows whose they are. Hex battles have none.</summary>
public sealed class DialogController : Component
{
    public int campaignIndex { get; private set; }
    public int missionIndex { get; private set; }

    public void Init(int campaignIndex, int missionIndex) =>
        (this.campaignIndex, this.missionIndex) = (campaignIndex, missionIndex);
}
