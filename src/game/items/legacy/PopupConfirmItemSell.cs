namespace Hexhold.Items;

/// <summary>Asks before a sale, which is left to whoever opened it. No screen does yet.</summary>
public sealed class PopupConfirmItemSell : PopupBase
{
    internal Sounds.SoundPlayer _soundPlayer = null!;
    internal Item? _item;

    private Action? _onConfirm;

    public void Init(Item item, Action? onConfirm) => (_item, _onConfirm) = (item, onConfirm);

    public void OnClickYes()
    {
        EventDispatcher.SendEvent(EventName.InventoryUpdate);
        EventDispatcher.SendEvent(EventName.InventoryItemSelect);
        _onConfirm?.Invoke();
        _soundPlayer.Play();
        Close();
    }
}
