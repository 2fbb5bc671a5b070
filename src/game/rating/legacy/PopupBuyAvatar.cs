namespace Hexhold.Rating;

/// <summary>An avatar or frame with its price. No screen opens it yet, and confirming is left to the opener.</summary>
public class PopupBuyAvatar : PopupBase
{
    internal Image _frame = null!;
    internal Image _avatar = null!;
    internal SceneObject _avatarMaskObject = null!;
    internal Label _costText = null!;
    internal Label _costTextRed = null!;

    private Action? _onAccept;
    private float cost;

    public void Init(ItemBase item, Action? onAccept)
    {
        (_onAccept, cost) = (onAccept, item.GetParamValue(ParamType.BuyCost, RarenessType.None));
        if (cost <= 0)
            Close();
        _frame.Sprite = _avatar.Sprite = item.info.icon;
        _frame.Object.SetActive(item.info.group == ItemGroup.Frames);
        _avatarMaskObject.SetActive(item.info.group == ItemGroup.Avatars);
        UpdateCost();
        EventDispatcher.Subscribe(EventName.InventoryUpdate, UpdateCost);
    }

    public void UpdateCost() => _costText.Text = _costTextRed.Text = Numerals.Of(cost);

    public void ClickConfrim() => _onAccept?.Invoke();
}
