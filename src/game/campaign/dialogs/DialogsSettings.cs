namespace Hexhold.Campaigns;

/// <summary>Who says what in which mission.</summary>
public sealed class DialogsSettings
{
    public List<DialogCharacter> DialogCharacters = [];
    public List<DialogsForCampaign> DialogsForCampaigns = [];

    /// <summary>The positions of a sub-dialog among a mission's items; null if there is no such one.</summary>
    public static (int Start, int End)? FindSubDialog(List<DialogItem> items, int number)
    {
        var starts = Enumerable.Range(0, items.Count).Where(i => i == 0 || items[i].isSubDialog).ToList();
        number = Math.Max(0, number);
        if (number >= starts.Count)
            return null;
        return (starts[number], (number + 1 < starts.Count ? starts[number + 1] : items.Count) - 1);
    }

    /// <summary>Null for a mission without a dialog.</summary>
    public List<DialogItem>? GetDialogItems(int campaignIndex, int missionIndex) =>
        DialogsForCampaigns.ElementAtOrDefault(campaignIndex)?.DialogsForMissions.ElementAtOrDefault(missionIndex)
            is { DialogItems: { Count: > 0 } items }
            ? items
            : null;

    public DialogCharacter? GetDialogCharacter(string id) => DialogCharacters.Find(character => character.id == id);
}
