namespace Hexhold.Items;

/// <summary>Lets the player choose a part of a stack.</summary>
public sealed class PopupSplitter : PopupBase
{
    public static readonly Template<PopupSplitter> Template = new(Build);

    private Slider _slider = null!;
    private Label _textAmount = null!;
    private UIInventoryCell _cell = null!;

    private Item _item = null!;
    private int _amount;
    private Action<Item, int>? _callBack;

    public void Init(Item item, Action<Item, int>? callBack)
    {
        (_item, _callBack) = (item, callBack);
        _cell.SetData(item, null);
        _slider.Value = 0.5f;
        ChangeSplit();
    }

    public void ChangeSplit() =>
        _textAmount.Text = Numerals.Of(_amount = Math.Max(1, (int)(_slider.Value * _item.amount)));

    public void Select() => Answer(_amount);

    public void Cancel() => Answer(0);

    private void Answer(int amount)
    {
        _callBack?.Invoke(_item, amount);
        Close();
    }

    private static PopupSplitter Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupSplitter>(
            "Popup.Splitter.Title",
            900,
            520,
            self => self.Cancel()
        );
        // A tap beside the window would close it and leave the opener without an answer.
        popup._attributes.IsCloseByTap = false;
        popup._cell = body.Holding(UIInventoryCell.Template.Build()).At(-110, 116);
        body.AddIcon("Arrow", "icons/arrow_right", 56).At(-10, 116);
        popup._textAmount = body.AddPanel("Amount", "ui/pill", 170, 72)
            .At(120, 116)
            .AddValue("Value", "", TextStyle.Title, 130)
            .At(0, 2);
        popup._slider = body.AddSlider("Slider", 700, _ => popup.ChangeSplit()).At(0, 0);
        body.AddButton("Select", "Popup.Ok", popup.Select).Anchor(Align.Bottom);
        return popup;
    }
}
