namespace Hexhold.WorldScreens;

/// <summary>A product with the progress of its running cycle.</summary>
public sealed class UIProduceItem : Component
{
    internal Image _icon = null!;
    internal Label _labelName = null!;
    internal UIProgressBar _progress = null!;
    private Item? _item;

    public void Init(Item item)
    {
        _item = item;
        _icon.Sprite = item.itemInfo.icon;
        _labelName.Text = item.itemInfo.name;
    }

    protected override void Update()
    {
        if (_item != null)
            _progress.value =
                1 - Numerals.Share(_item.GetParamValue(ParamType.Timer), _item.GetParamValue(ParamType.Time));
    }
}
