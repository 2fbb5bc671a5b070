namespace Hexhold.Items;

/// <summary>Lets the player choose a part of a stack. No screen opens it yet.</summary>
public sealed class PopupSplitter : PopupBase
{
    internal Slider _slider = null!;
    internal Label _textAmount = null!;
    internal UIInventoryCell _cell = null!;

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

    protected override void OnCreate() => _slider.Changed += _ => ChangeSplit();

    private void Answer(int amount)
    {
        _callBack?.Invoke(_item, amount);
        Close();
    }
}
