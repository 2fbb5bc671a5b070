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

    public UIInventoryCell? cellSelect { get; private set; }
    public UIInventoryCell? cellDrag { get; private set; }
    public Camera? cam => field ??= Rect.Canvas?.Camera;

    protected override void OnCreate()
    {
        EventDispatcher.Subscribe(EventName.InventoryItemSelect, InventoryItemSelect);
        EventDispatcher.Subscribe(EventName.InventoryItemDragBegin, InventoryItemDragBegin);
        EventDispatcher.Subscribe(EventName.InventoryItemDragEnd, InventoryItemDragEnd);
        EventDispatcher.Subscribe(EventName.InventoryFlyToCell, InventoryFlyToCell);
        EventDispatcher.Subscribe(EventName.ItemFlyToPoint, ItemFlyToPoint);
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

    private void InventoryItemSelect(object[] args)
    {
        if (args is not [UIInventoryCell cell, ..])
        {
            HideFrames();
            return;
        }
        cellSelect = cell;
        _select.Select(cell, CellSelectType.Select);
        EventDispatcher.SendEvent(EventName.InventoryItemSelected, cell, _ready);
    }

    private void InventoryItemDragBegin(object[] args)
    {
        cellDrag = (UIInventoryCell)args[0];
        if (cellDrag.IsEmpty)
            return;
        EventDispatcher.SendEvent(EventName.InventoryItemSelected, cellDrag, _ready);
        _drag.DragBegin(cellDrag);
    }

    private void InventoryItemDragEnd()
    {
        _drag.DragEnd();
        cellDrag = null;
        HideFrames();
    }

    private void InventoryFlyToCell(object[] args) => _fly.FlyBegin(cam, (UIInventoryCell?)args[0], null);

    private void ItemFlyToPoint(object[] args) =>
        _itemFly.SetData((Item)args[0], (Vector3)args[1], args is [_, _, Vector3 end, ..] ? end : Vector3.Zero);

    private void HideFrames()
    {
        _select.Select(null, CellSelectType.None);
        _ready.SetReady(null, false);
    }
}
