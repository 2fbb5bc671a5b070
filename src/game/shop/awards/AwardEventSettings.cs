namespace Hexhold.Shopping;

/// <summary>The feats that win an avatar or a frame, and which of them are done.</summary>
public sealed class AwardEventSettings
{
    /// <summary>The preference that lists the completed events, each id followed by a space.</summary>
    public const string COMPLETED_AWARDS = "CompletedAwards";

    public List<AwardEventNode> awardEvents = [];

    public void Init()
    {
        awardEvents.ForEach(node => node.isComplete = false);
        foreach (var part in Prefs.GetString(COMPLETED_AWARDS).Split(' '))
            if (int.TryParse(part, out var id))
                awardEvents.Find(node => node.awardId == id)?.isComplete = true;
    }

    public void SaveCompletedNodes() =>
        Prefs.SetString(
            COMPLETED_AWARDS,
            string.Concat(awardEvents.Where(node => node.isComplete).Select(node => $"{node.awardId} "))
        );

    public List<AwardEventNode> FindEventNodesFromAwardItem(ItemInfo item) =>
        awardEvents.FindAll(node => node.award.Exists(award => !Item.IsNullOrEmpty(award) && award.baseID == item.ID));
}
