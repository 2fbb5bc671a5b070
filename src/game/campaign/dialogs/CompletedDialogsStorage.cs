namespace Hexhold.Campaigns;

/// <summary>Remembers on the device which missions' dialogs were played to the end.</summary>
public static class CompletedDialogsStorage
{
    public const string FILENAME = "ef7af79af128b0d31fe37e17825763e8";

    private static SerializedObjectFile<Data>? _file;
    private static bool _isDirty;

    private static List<CampaignMissionPair> Pairs => (_file ?? LoadFromFile()).Data.Pairs;

    public static bool IsCompleted(int campaignIndex, int missionIndex) =>
        Pairs.Contains(new(campaignIndex, missionIndex));

    public static void SetCompleted(int campaignIndex, int missionIndex)
    {
        if (!IsCompleted(campaignIndex, missionIndex))
        {
            Pairs.Add(new(campaignIndex, missionIndex));
            _isDirty = true;
        }
        SaveDirty();
    }

    /// <summary>Writes what is new. A failure is logged, and the next save point tries again.</summary>
    public static void SaveDirty() => _isDirty = _isDirty && !_file!.SaveToFile();

    internal static SerializedObjectFile<Data> LoadFromFile() =>
        _file = new(FILENAME, $"[{nameof(CompletedDialogsStorage)}]", useFullJson: false);

    internal readonly record struct CampaignMissionPair(
        [field: Saved] int CampaignIndex,
        [field: Saved] int MissionIndex
    );

    internal sealed class Data
    {
        public List<CampaignMissionPair> Pairs = [];
    }
}
