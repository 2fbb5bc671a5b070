/*
 * Gives access to the feature definitions in the data settings; Get throws a GameDesignException
 * if the settings carry none, so callers never receive null.
 */
namespace Hexhold.Campaigns;

/// <summary>The definitions of all unlockable features.</summary>
public sealed class UnlockableFeaturesSettings
{
    public const string ASSET_NAME = nameof(UnlockableFeaturesSettings);

    public List<UnlockableFeatureData?> Features = [];

    public static UnlockableFeaturesSettings Get() =>
        DataManager.DataSettings.unlockableFeatures
        ?? throw new GameDesignException($"Resources/{ASSET_NAME}.asset not found.");
}
