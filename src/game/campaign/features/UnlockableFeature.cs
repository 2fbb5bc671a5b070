/*
 * Holds the two flags of a feature, which move from locked to unlocked to accepted, and copies
 * each change into the user data. Loading takes the opposite way and overwrites both flags with
 * the stored record.
 */
namespace Hexhold.Campaigns;

/// <summary>Something that a mission unlocks, and that the player accepts once, on being shown it.</summary>
public sealed class UnlockableFeature
{
    private readonly UserDataService? _userData;

    /// <param name="userData">Without it the flags live only in memory.</param>
    /// <param name="data">The definition.</param>
    public UnlockableFeature(UserDataService? userData, UnlockableFeatureData data)
    {
        (_userData, Data) = (userData, data);
        LoadStateFromUserData();
    }

    public UnlockableFeatureData Data { get; }
    public UnlockableFeatureIds Id => Data.Id;
    public string nameLoKey => string.Format(PopupUnlockableFeature.FEATURE_NAME_KEY, Id);
    public string descLoKey => string.Format(PopupUnlockableFeature.FEATURE_DESC_KEY, Id);
    public bool isUnlocked { get; private set; }
    public bool isAccepted { get; private set; }

    /// <summary>
    /// Searched anew on each access, so it reflects the current list; null without user data or
    /// without a record.
    /// </summary>
    private UnlockableFeatureState? Stored => _userData?.Model.UnlockableFeatures.Find(state => state.Id == Id);

    public void Unlock()
    {
        if (isUnlocked)
            return;
        isUnlocked = true;
        SaveState();
    }

    public void Accept()
    {
        if (isAccepted)
            return;
        // Accepting never unlocks by itself, so Unlock has to come first.
        if (!isUnlocked)
        {
            Log.Error("Can't Accept feature because it's still locked: " + Id);
            return;
        }
        isAccepted = true;
        SaveState();
    }

    public void LoadStateFromUserData()
    {
        // Without a record the flags stay as they are, rather than going back to locked.
        if (Stored is { } state)
            (isUnlocked, isAccepted) = (state.IsUnlocked, state.IsAccepted);
    }

    private void SaveState()
    {
        // An unchanged record is not written again, so the progress is marked dirty only when
        // something differs.
        if (_userData is null || (Stored is { } old && (old.IsUnlocked, old.IsAccepted) == (isUnlocked, isAccepted)))
            return;
        var states = _userData.Model.UnlockableFeatures;
        // Removing the old record first keeps a single one for each id.
        states.RemoveAll(state => state.Id == Id);
        states.Add(
            new UnlockableFeatureState
            {
                Id = Id,
                IsUnlocked = isUnlocked,
                IsAccepted = isAccepted,
            }
        );
        _userData.CampaignProgress.SetDirty();
    }
}
