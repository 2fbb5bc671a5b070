namespace Hexhold.Items;

public sealed partial class UIInventoryCell
{
    public static readonly Template<UIInventoryCell> Template = new(Build);

    private static UIInventoryCell Build()
    {
        var root = new RectObject("Cell").Sized(108, 108).Solid();
        var cell = root.Add(
            new UIInventoryCell
            {
                _imageSlot = root.AddImage("Slot", "ui/cell_empty").Stretch(),
                _colorItem = root.AddImage("Rareness", "ui/cell_0").Stretch(),
                icon = root.AddIcon("Icon", null, 82).At(0, 2),
                labelAmount = root.AddValue("Amount", "", TextStyle.Light, 90, Align.Right)
                    .Anchor(Align.BottomRight)
                    .At(-10, 4),
                _labelNew = root.AddText("New", "ItemLabel.New", TextStyle.LightSmall with { Color = Theme.Gold }, 100)
                    .Anchor(Align.Top)
                    .Hidden(),
                _imagePlus = root.AddIcon("Plus", "ui/plus", 32).Anchor(Align.TopRight),
            }
        );
        cell.iconRecipe = cell.icon.Rect.AddIcon("Recipe", null, 56);
        cell._imagePlus.Enabled = false;
        cell.Paint(null, null, "");

        var pointer = root.Add<PointerRelay>();
        pointer.Click += _ => cell.OnClick();
        pointer.Enter += _ => cell.OnMouseEnter();
        pointer.Exit += _ => cell.OnMouseExit();
        return cell;
    }
}
