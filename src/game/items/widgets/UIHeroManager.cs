/*
 * Caches the popup manager in a static property, so that ShowPopup needs no instance of this
 * component. OnCreate takes the manager at once if it is alive and otherwise waits for CoreInited;
 * until it is set, ShowPopup opens nothing and returns null.
 */
namespace Hexhold.Items;

/// <summary>Keeps the popup manager at hand for the hero screens.</summary>
public sealed class UIHeroManager : Component
{
    public static UIHeroManager? instance { get; private set; }
    public static PopupManager? popupManager { get; private set; }

    public static T? ShowPopup<T>()
        where T : PopupBase => popupManager?.Show<T>();

    public void InventoryShow() => InventoryEvents.InventoryShow.Send();

    protected override void OnCreate()
    {
        instance = this;
        if (PopupManager.instance.IsAlive())
            KeepPopupManager();
        else
            AppEvents.CoreInited.Subscribe(KeepPopupManager);
    }

    private void KeepPopupManager()
    {
        popupManager = PopupManager.instance;
        // After a wait this makes the capture happen only once; on the direct path there is no
        // subscription to remove.
        AppEvents.CoreInited.Unsubscribe(KeepPopupManager);
    }
}
