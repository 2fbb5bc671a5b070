/*
 * Holds the player's gold, energy, campaigns, win rate and feature states. Default builds a new
 * player's model and uses FillUp to give the campaigns their full number of missions; FillUp can
 * also extend a loaded model. Gold and Energy are fixed observable objects that clamp what they
 * are given, while the other parts are replaced whole by Copy.
 */
namespace Hexhold.Storage;

/// <summary>The player's gold, energy and progress in the campaigns.</summary>
public sealed class UserDataModel(
    int gold = 0,
    int energy = 0,
    ObservableList<CampaignModel>? campaigns = null,
    WinRate? winRate = null,
    List<UnlockableFeatureState>? features = null
)
{
    private const int StartingGold = 1000;
    private const int MaxEnergy = 5;

    public ReactiveLimitedSafeInt32 Gold { get; } = new(gold, 0, int.MaxValue);
    public ReactiveLimitedSafeInt32 Energy { get; } = new(energy, 0, MaxEnergy);
    public ObservableList<CampaignModel> Campaigns { get; private set; } = campaigns ?? [];
    public WinRate WinRate { get; private set; } = winRate ?? new();
    public List<UnlockableFeatureState> UnlockableFeatures { get; private set; } = features ?? [];

    public static UserDataModel Default(byte[] sizes)
    {
        var model = new UserDataModel(StartingGold, MaxEnergy);
        model.FillUp(sizes);
        return model;
    }

    /// <summary>Adds empty campaigns and missions until there are as many as the sizes say.</summary>
    public void FillUp(byte[] sizes)
    {
        for (var i = 0; i < sizes.Length; i++)
        {
            // Since i grows by one, a missing campaign is added just before it is indexed.
            // Campaigns and missions beyond the sizes are left alone.
            if (i == Campaigns.Count)
                Campaigns.Add(new CampaignModel());
            while (Campaigns[i].Count() < sizes[i])
                Campaigns[i].Add(new MissionModel());
        }
    }

    public void Copy(UserDataModel other)
    {
        // Equality ignores energy, win rate and features, so when only these differ nothing is
        // taken over.
        if (Equals(other))
            return;
        // Sets the values instead of replacing the observables, so that existing subscribers hear
        // of the change. The campaigns, win rate and features become shared with the other model.
        Gold.Value = other.Gold.Value;
        Energy.Value = other.Energy.Value;
        (Campaigns, WinRate, UnlockableFeatures) = (other.Campaigns, other.WinRate, other.UnlockableFeatures);
    }

    /// <summary>Equal in gold, crowns, scores and missions; energy, win rate and features do not count.</summary>
    public override bool Equals(object? other) =>
        other is UserDataModel model
        && model.Gold.Value == Gold.Value
        && model.Campaigns.Select(Totals).SequenceEqual(Campaigns.Select(Totals));

    /// <summary>
    /// Fits Equals, since equal models have the same gold and number of campaigns. The hash changes
    /// with them, so a model used as a key must not be modified.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(Gold.Value, Campaigns.Count);

    /// <summary>
    /// Campaigns are compared by their sums, so the same crowns and scores spread differently over
    /// the missions still count as equal.
    /// </summary>
    private static (int, int, int) Totals(CampaignModel campaign) =>
        (campaign.CrownsAll, campaign.ScoresAll, campaign.Count());
}
