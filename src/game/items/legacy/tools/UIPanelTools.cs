/*
 * Turns inventory events into calls on the overlays it builds as its children. A selection places
 * the frame; a drag shows a picture that Update keeps under the pointer until the drag ends; the
 * fly events start flights. Selection and drag also send InventoryItemSelected with the ready
 * frame, so that receivers can call SetReady on it.
 */
namespace Hexhold.Items;

/// <summary>The layer over an inventory's grids, with its frames and flying pictures. It decides nothing about items.</summary>
public sealed class UIPanelTools : Component
{
    public static readonly Template<UIPanelTools> Template = new(Build);

    private UICellDrag _drag = null!;
    private UICellFly _fly = null!;
    private UICellSelect _select = null!;
    private UICellReady _ready = null!;
    private UIItemFly _itemFly = null!;

    /// <summary>
    /// Keeps the last cell chosen, even after a null selection has hidden the frames.
    /// </summary>
    public UIInventoryCell? cellSelect { get; private set; }
    /// <summary>
    /// Null means that no drag is under way. An empty cell is stored too, though no picture is
    /// shown for it.
    /// </summary>
    public UIInventoryCell? cellDrag { get; private set; }
    /// <summary>
    /// Looked up on first use and then kept; while the result is null, each read looks again.
    /// </summary>
    public Camera? cam => field ??= Rect.Canvas?.Camera;

    protected override void OnCreate()
    {
        InventoryEvents.InventoryItemSelect.Subscribe(InventoryItemSelect);
        InventoryEvents.InventoryItemDragBegin.Subscribe(InventoryItemDragBegin);
        InventoryEvents.InventoryItemDragEnd.Subscribe(InventoryItemDragEnd);
        InventoryEvents.InventoryFlyToCell.Subscribe(InventoryFlyToCell);
        InventoryEvents.ItemFlyToPoint.Subscribe(ItemFlyToPoint);
    }

    protected override void Update()
    {
        if (cellDrag is not null)
            _drag.MoveToPointer(cam);
    }

    private static UIPanelTools Build()
    {
        var root = new RectObject("Tools").Stretch();
        return root.Add(
            new UIPanelTools
            {
                _select = UICellSelect.AddTo(root),
                _ready = UICellReady.AddTo(root),
                _fly = CellPicture.AddTo<UICellFly>(root, "Fly"),
                _drag = CellPicture.AddTo<UICellDrag>(root, "Drag"),
                _itemFly = UIItemFly.AddTo(root),
            }
        );
    }

    private void InventoryItemSelect(UIInventoryCell? cell)
    {
        // Returns before InventoryItemSelected, so receivers of that event hear nothing of a
        // deselection.
        if (cell is null)
        {
            HideFrames();
            return;
        }
        cellSelect = cell;
        _select.Select(cell, CellSelectType.Select);
        InventoryEvents.InventoryItemSelected.Send(cell, _ready);
    }

    private void InventoryItemDragBegin(UIInventoryCell cell)
    {
        cellDrag = cell;
        if (cellDrag.IsEmpty)
            return;
        InventoryEvents.InventoryItemSelected.Send(cellDrag, _ready);
        _drag.DragBegin(cellDrag);
    }

    private void InventoryItemDragEnd()
    {
        _drag.DragEnd();
        cellDrag = null;
        HideFrames();
    }

    /// <summary>
    /// Passes no callback, so arrival only brings the cell's own icon back.
    /// </summary>
    private void InventoryFlyToCell(UIInventoryCell? cell) => _fly.FlyBegin(cam, cell, null);

    private void ItemFlyToPoint(Item item, Vector3 start, Vector3 end) => _itemFly.SetData(item, start, end);

    private void HideFrames()
    {
        // Select returns before it reads the colour when the cell is null, so None is never looked
        // up here.
        _select.Select(null, CellSelectType.None);
        _ready.SetReady(null, false);
    }
}
