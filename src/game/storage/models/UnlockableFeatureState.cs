namespace Hexhold.Storage;

/// <summary>Whether a feature is unlocked, and whether the player has seen that.</summary>
public sealed class UnlockableFeatureState
{
    public UnlockableFeatureIds Id;
    public bool IsUnlocked;
    public bool IsAccepted;
}
