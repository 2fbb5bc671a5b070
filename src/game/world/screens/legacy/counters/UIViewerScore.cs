/*
 * Binds a cup counter's label to the viewer and runs ViewerUpdate on request, with RefreshOn tying
 * the viewer to inventory updates.
 */
namespace Hexhold.WorldScreens;

/// <summary>A score that only counts bring up.</summary>
public sealed class UIViewerScore : UIViewer
{
    public override void UpdateValueImmediately() => ViewerUpdate();

    protected override void OnCreate() => RefreshOn(InventoryEvents.InventoryUpdate);

    public static UIViewerScore AddTo(RectObject parent)
    {
        var counter = parent.AddCounter("Score", "icons/cup");
        return counter.Object.Add(new UIViewerScore { valueText = counter.label });
    }
}
