/*
 * Stores a UserDataModel as compressed binary data in Base64 and restores it. An imported model is
 * filled up to Sizes, so a save with fewer campaigns or missions gains empty ones. The selected
 * campaign index is not part of the export and returns to 0 on clearing, import and copying.
 */
namespace Hexhold.Storage;

/// <summary>The progress through the campaigns, in binary form.</summary>
public sealed class CampaignProgressHandler : ProgressHandler
{
    public UserDataModel Model { get; private set; } = new();
    public int CurrentCampaignIndex { get; set; }

    /// <summary>The number of missions in each campaign.</summary>
    public byte[] Sizes { get; } = [46, 40, 40];

    /// <summary>
    /// Needs a filled model: after a clear there are no campaigns, and the index is out of range.
    /// </summary>
    public CampaignModel CurrentCampaign => Model.Campaigns[CurrentCampaignIndex];
    public int MaxCampaign => Model.Campaigns.Count(campaign => campaign.IsPurchased);

    protected override void Clear_internal() => (Model, CurrentCampaignIndex) = (new(), 0);

    protected override void SetDefault_internal()
    {
        (Model, CurrentCampaignIndex) = (UserDataModel.Default(Sizes), 0);
        // Marks one campaign as purchased, so MaxCampaign is 1 for a new player.
        Model.Campaigns[CampaignTable.CampaignIndex].IsPurchased = true;
    }

    protected override bool Import_internal(string text)
    {
        try
        {
            // When this throws, Model stays the empty one that Clear set before the import.
            Model = BinaryForms.ReadUserData(Compressor.Decompress(Convert.FromBase64String(text), DecompressionLimit));
        }
        catch (Exception e) when (FilePrefs.IsDamage(e))
        {
            LogWarning("Failed to unpack data: " + e.Message);
            return false;
        }
        if (Model.Campaigns.Count > Sizes.Length)
            LogWarning("Default UserDataModel has less number of CampaignModels");
        // Stops at the shorter of the two lists, because a save may hold more campaigns than
        // Sizes. Such surplus is only logged and kept.
        for (var i = 0; i < Math.Min(Sizes.Length, Model.Campaigns.Count); i++)
            if (Model.Campaigns[i].Count() > Sizes[i])
                LogWarning($"Default UserDataModel.Campaigns[{i}] has less number of MissionModels");
        // With a size of 46, a first campaign saved with 40 missions gets 6 empty ones.
        Model.FillUp(Sizes);
        return true;
    }

    protected override string Export_internal() =>
        Convert.ToBase64String(Compressor.Compress(BinaryForms.Write(Model)));

    /// <summary>
    /// Both handlers then hold the same model, so a change made through one shows in the other.
    /// </summary>
    protected override void Copy_internal(ProgressHandler other) => Model = ((CampaignProgressHandler)other).Model;

    protected override bool IsSameContent_internal(ProgressHandler other) =>
        Model.Equals(((CampaignProgressHandler)other).Model);
}
