namespace Hexhold.Backend;

/// <summary>Ties rewards for watching a video to buttons.</summary>
public interface IAd
{
    void BindButton(AdLocation location, ImprovedButton button, Action rewardAction);
    void UnbindButton(AdLocation location);
}
