namespace Hexhold.WorldScreens;

/// <summary>A power figure that only counts bring up.</summary>
public sealed class UIViewerPower : UIViewer
{
    public override void UpdateValueImmediately() => ViewerUpdate();

    protected override void OnCreate() => RefreshOn(HeroEvents.EquipUpdate);
}
