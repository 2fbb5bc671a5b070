namespace Hexhold.UI;

// What screens call without holding the manager.
public sealed partial class PopupManager
{
    private const float CustomMatchWeight = 0.5f;

    public static PopupManager instance { get; private set; } = null!;
    public static Camera? camera => instance.OrNull()?._popupCamera;
    public static RectObject canvasHUD => instance._HUDCanvasForward;

    /// <summary>The topmost popup that is neither a HUD panel nor a hint, both of which let clicks pass.</summary>
    public static PopupBase? FrontWindow =>
        Shown.FindLast(static popup => !popup.Attributes.IsHUD && popup is not UIHint);

    private static List<PopupBase> Shown => instance._activePopups;

    public static T ShowPopup<T>(bool createNewPopup = false)
        where T : PopupBase => instance.Show<T>(createNewPopup);

    public static void CloseAll() => instance.Cleanup();

    public static void CloseLastPopup() => instance.OnBackgroundClick();

    /// <summary>Closes every shown popup that carries a <typeparamref name="T"/>.</summary>
    public static void ClosePopups<T>()
        where T : class
    {
        Shown.RemoveAll(popup => !popup.IsAlive());
        foreach (var popup in Shown.FindAll(popup => popup.Get<T>() != null))
            popup.Close();
    }

    /// <summary>The lowest shown popup that carries a <typeparamref name="T"/>.</summary>
    public static T? GetPopup<T>()
        where T : class
    {
        foreach (var popup in Shown)
        {
            if (popup.OrNull()?.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    public static bool IsPopupOpen(int id) => instance._popups.TryGetValue(id, out var popup) && IsPopupOpen(popup);

    public static bool IsPopupOpen(PopupBase popup) => Shown.Contains(popup);

    public static bool IsPopupOpen<T>()
        where T : PopupBase => Shown.Exists(static popup => popup.GetType() == typeof(T));

    public static bool IsAnyPopupOpen(bool includeHUDs = false) =>
        includeHUDs ? Shown.Count > 0 : Shown.Exists(static popup => !popup.Attributes.IsHUD);

    public static bool IsTopmostPopup(int id) => Shown is [.., var top] && top.Id == id;

    public static bool IsTopmostPopup(PopupBase popup) => IsTopmostPopup(popup.Id);

    /// <summary>No window lies over it; HUD panels never do, whenever they opened.</summary>
    public static bool IsFrontPopup(PopupBase popup) => instance.FrontPopup == popup;

    public static void SetDefaultScalerSettings() => instance._scaler.ScaleMode = CanvasScaleMode.Expand;

    public static void SetCustomScalerSettings()
    {
        instance._scaler.ScaleMode = CanvasScaleMode.Match;
        instance._scaler.MatchWeight = CustomMatchWeight;
    }

    /// <summary>Where on the popup canvases a point of the world appears.</summary>
    public static Vector2 WorldToCanvasPosition(Camera camera, Vector3 position) =>
        ScreenToCanvasPosition(camera.WorldToScreenPoint(position).XY);

    public static Vector2 MouseToCanvasPosition() => ScreenToCanvasPosition(Input.MousePosition);

    internal static void ApplyScalerSettings(PopupBase popup)
    {
        if (popup.isCustomCanvasScalerSettings)
            SetCustomScalerSettings();
        else
            SetDefaultScalerSettings();
    }

    private static Vector2 ScreenToCanvasPosition(Vector2 screenPoint)
    {
        var canvas = instance._commonCanvas;
        return canvas.TransformPoint(canvas.ScreenToLocal(screenPoint).ToVector3()).XY;
    }
}
