namespace Hexhold.Campaigns;

/// <summary>The campaigns' cards, of which at most one shows its description.</summary>
public sealed class CampaignSelectionController : Component
{
    public const int CampaignCount = 3;

    private const int None = -1;

    private readonly List<CampaignButton> _all = [];
    private int _previousIndex = None;

    public CampaignButton this[int campaignIndex] => _all[campaignIndex];

    public static CampaignSelectionController AddTo(RectObject parent)
    {
        var row = parent.AddRow("Cards", 40, 730);
        var selection = row.Add<CampaignSelectionController>();
        foreach (var index in Enumerable.Range(0, CampaignCount))
            selection._all.Add(CampaignButton.AddTo(row, index, () => selection.ClickPicture(index)));
        return selection;
    }

    /// <summary>Opens a card and closes the one before; the open one itself closes.</summary>
    public void SetActive(int campaignIndex)
    {
        var opens = campaignIndex != _previousIndex;
        _all[campaignIndex].SetActive(opens);
        if (opens && _previousIndex != None)
            _all[_previousIndex].SetActive(false);
        _previousIndex = opens ? campaignIndex : None;
    }

    private void ClickPicture(int campaignIndex)
    {
        // A double click would only flash the description.
        if (!Pointer.IsDoubleClick)
            SetActive(campaignIndex);
    }
}
