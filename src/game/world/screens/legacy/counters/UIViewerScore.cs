namespace Hexhold.WorldScreens;

/// <summary>A score that only counts bring up.</summary>
public sealed class UIViewerScore : UIViewer
{
    public override void UpdateValueImmediately() => ViewerUpdate();

    protected override void OnCreate() => RefreshOn(EventName.InventoryUpdate);
}
