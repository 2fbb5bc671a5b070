/*
 * Looks the cell up once, in OnCreate, by item ID and rareness, so the bag must already show the
 * item by then. The cell is kept so that OnDestroy unlocks the same one.
 */
namespace Hexhold.Tutoring;

/// <summary>Points a marker at the bag cell that shows an item, and locks the cell for as long as this exists.</summary>
public sealed class TutorSetupMarkerForBagItem : Component
{
    public required MarkedObject SetupMarkedObject;
    public required ItemBase InventoryItem;
    public RarenessType ItemRareness;
    public bool ForbidItemClicking;
    public bool ForbidItemDragging;

    private UIInventoryCell? cell;

    protected override void OnCreate()
    {
        var bag = Scenes.Find<IBagCells>();
        cell = bag?.GetCellByItemBaseID(InventoryItem.ID, ItemRareness);
        // Without a bag or a cell the marker keeps its object, and OnDestroy has nothing to
        // unlock.
        if (cell is null)
        {
            var missing = bag is null
                ? "UIPanelBag"
                : $"inventory cell for item ID={InventoryItem.ID} rareness={ItemRareness}";
            Log.Error($"{nameof(TutorSetupMarkerForBagItem)}: Can't find {missing}");
            return;
        }
        (cell.isClickDisabledByTutorial, cell.isDragDisabledByTutorial) = (ForbidItemClicking, ForbidItemDragging);
        SetupMarkedObject.OverrideActualObject(cell.Object);
    }

    protected override void OnDestroy()
    {
        // Both locks are set to false, whatever they were before OnCreate.
        if (cell is not null)
            cell.isClickDisabledByTutorial = cell.isDragDisabledByTutorial = false;
    }
}
