/*
 * Shows amount and capacity as a pair, so it writes the label itself instead of going through the
 * base class's Show, which takes a single number.
 */
namespace Hexhold.WorldScreens;

/// <summary>The recruits in all forts, and the room for them.</summary>
public sealed class UIViewerUnits : UIViewer
{
    public override void UpdateValueImmediately()
    {
        // Stands in for the same check in Show, and keeps a refresh from overwriting a running
        // count.
        if (IsReserved)
            return;
        var (amount, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Fort);
        valueText.Text = Numerals.Pair(amount, capacity);
    }

    protected override void OnCreate() =>
        RefreshOn(
            WorldEvents.WorldInited,
            HeroEvents.EquipUpdate,
            HexEvents.HexStoreChanged,
            BuildingEvents.BuildStatusChanged,
            SquadEvents.SquadUnitAmountChanged
        );
}
