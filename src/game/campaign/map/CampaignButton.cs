namespace Hexhold.Campaigns;

/// <summary>A campaign's entry in the choice of campaigns.</summary>
public sealed class CampaignButton : Component
{
    internal SceneObject _lockIcon = null!;

    public void Unlock() => _lockIcon.SetActive(false);
}
