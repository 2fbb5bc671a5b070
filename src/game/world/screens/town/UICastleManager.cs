namespace Hexhold.WorldScreens;

/// <summary>The town's interface as a whole: it opens popups and finds points of the town on its canvas.</summary>
public sealed class UICastleManager : Component
{
    public required Camera camWorld;

    public static UICastleManager? instance { get; private set; }
    public static PopupManager? popupManager { get; private set; }

    public RectObject mainRectTransform => Rect;
    public Camera? camScreen => Rect.Canvas?.Camera;

    public static Vector3 GetScreenPosition(Vector3 worldPosition) =>
        instance.OrNull() is { } town
            ? town.mainRectTransform.ScreenToLocal(town.camWorld.WorldToScreenPoint(worldPosition).XY).ToVector3()
            : Vector3.Zero;

    /// <summary>Whether the background shows is each popup's own affair.</summary>
    public static T? ShowPopup<T>(bool backVisible = true)
        where T : PopupBase => popupManager?.Show<T>();

    public void ClickAddBuild() => BuildingEvents.OpenListBuilds.Send();

    protected override void OnCreate()
    {
        instance = this;
        if (PopupManager.instance.IsAlive())
            popupManager = PopupManager.instance;
        else
            AppEvents.CoreInited.Subscribe(OnCoreInited);
    }

    private void OnCoreInited()
    {
        popupManager = PopupManager.instance;
        AppEvents.CoreInited.Unsubscribe(OnCoreInited);
    }
}
