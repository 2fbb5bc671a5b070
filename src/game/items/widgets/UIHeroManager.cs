namespace Hexhold.Items;

/// <summary>Keeps the popup manager at hand for the hero screens.</summary>
public sealed class UIHeroManager : Component
{
    public static UIHeroManager? instance { get; private set; }
    public static PopupManager? popupManager { get; private set; }

    public static T? ShowPopup<T>()
        where T : PopupBase => popupManager?.Show<T>();

    public void InventoryShow() => EventDispatcher.SendEvent(EventName.InventoryShow);

    protected override void OnCreate()
    {
        instance = this;
        if (PopupManager.instance.IsAlive())
            KeepPopupManager();
        else
            EventDispatcher.Subscribe(EventName.CoreInited, KeepPopupManager);
    }

    private void KeepPopupManager()
    {
        popupManager = PopupManager.instance;
        EventDispatcher.Unsubscribe(EventName.CoreInited, KeepPopupManager);
    }
}
