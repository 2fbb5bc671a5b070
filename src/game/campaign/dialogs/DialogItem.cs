namespace Hexhold.Campaigns;

/// <summary>One speech of a dialog.</summary>
/// <param name="characterId">Who speaks.</param>
/// <param name="isRightSideAvatar">On which side the speaker stands.</param>
/// <param name="isSubDialog">It starts the mission's next sub-dialog.</param>
/// <param name="panelTemplate">The panel that shows it.</param>
public sealed record DialogItem(
    string characterId,
    bool isRightSideAvatar,
    bool isSubDialog,
    Template<DialogPanel>? panelTemplate
)
{
    public string textKey { get; private set; } = "";
    public string Name => textKey;

    public void Init(int campaignIndex, int missionIndex, int itemIndex) =>
        textKey = $"MissionDialog.{campaignIndex}.{missionIndex}.{itemIndex}";
}
