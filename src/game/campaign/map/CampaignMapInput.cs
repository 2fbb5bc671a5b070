namespace Hexhold.Campaigns;

/// <summary>Pans and zooms the campaign map, and passes taps to its drops and towers.</summary>
public sealed class CampaignMapInput : UserInputBase
{
    private CampaignMapContext _context = null!;

    public void InitForCampaignMap(CampaignMapContext context)
    {
        _context = context;
        Init(context.cameraman);
    }

    public bool TryCollectDropOnMap(Vector2 screenPosition) =>
        DropManager.Instance.OrNull()?.TryCollectDropOnMap(_context.mapCamera.ScreenPointToRay(screenPosition))
        ?? false;

    protected override void OnPointerClickAction(Vector2 screenPosition)
    {
        if (TryCollectDropOnMap(screenPosition))
            SoundManager.PlaySound(SoundTypes.UI, AudioClips.Get("coins"));
        // A double click on a drop would go on to the tower behind it.
        else if (!Pointer.IsDoubleClick && !_context.mapManager.TryClickOnCellMap(screenPosition))
            _context.mapManager.TryClickOnMission(screenPosition);
    }

    /// <summary>Drops count too, or a hand that trembles on one would drag the map instead.</summary>
    protected override bool IsPointerOverClickableNonUIObject(Vector2 screenPosition) =>
        _context.mapManager.IsPointerOverClickableMapObject(screenPosition)
        || Physics.Raycast(_context.mapCamera.ScreenPointToRay(screenPosition), out _, 1 << DropOnMap.Layer);

    protected override bool CanBeginDragWhenUIObjectPressed(SceneObject pressedObject) =>
        pressedObject == _context.rootTowerOvers
        || (pressedObject.Parent is { } parent && CanBeginDragWhenUIObjectPressed(parent));
}
