namespace Hexhold.Campaigns;

/// <summary>Something that a mission unlocks, and that the player accepts once.</summary>
public sealed class UnlockableFeature
{
    public Sprite? icon;

    public bool isAccepted { get; private set; }

    public void Accept() => isAccepted = true;
}
