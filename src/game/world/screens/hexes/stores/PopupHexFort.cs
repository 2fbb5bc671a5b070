/*
 * Shows the room for recruits and how many of each army kind are kept. Build makes one garrison
 * item per kind, and UpdateStore refreshes them all from the global Fort store after the base has
 * updated the gauge and advice. No goods panel is made, so the base skips that part.
 */
namespace Hexhold.WorldScreens;

/// <summary>A Fort, which adds room for recruits and calls them in from around it.</summary>
public sealed class PopupHexFort : PopupHexStorage
{
    public static readonly Template<PopupHexFort> Template = new(Build);

    /// <summary>
    /// Empty until Build fills it, so an earlier UpdateStore would merely loop over nothing.
    /// </summary>
    private List<UIGarrisonItem> _listGarrisons = [];

    public override void UpdateStore()
    {
        base.UpdateStore();
        var recruits = GlobalStoreController.GetGlobalStore(BuildType.Fort);
        foreach (var garrison in _listGarrisons)
            garrison.Init(recruits);
    }

    private static PopupHexFort Build()
    {
        var (popup, page) = BuildSheet<PopupHexFort>();
        popup._labelLevel = popup.AddHeader();
        popup.AddDestroyTool();
        popup._recruits = CollectPanel.AddTo(page, "Recruits", popup.CollectUnits);
        var garrison = page.AddRow("Garrison", 30, 64);
        var kinds = DataManager.ArmyKinds;
        popup._listGarrisons = [.. kinds.Select(kind => UIGarrisonItem.AddTo(garrison, kind))];
        popup._labelAdvice = page.AddAdvice("Map.Collect.Advice");
        popup._listParams = UIListParams.AddTo(page);
        popup.AddUpgradeButton();
        return popup;
    }
}
