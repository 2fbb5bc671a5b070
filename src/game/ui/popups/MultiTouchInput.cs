namespace Hexhold.UI;

/// <summary>The multi-touch switch. Requests made while a popup is shown are only recorded.</summary>
public static class MultiTouchInput
{
    private static bool _enabled;
    private static bool _isAnyPopupActive;

    public static bool enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (!_isAnyPopupActive)
                Input.MultiTouchEnabled = value;
        }
    }

    public static void OnPopupOpened() => _isAnyPopupActive = true;

    public static void OnAllPopupsClosed() => _isAnyPopupActive = false;
}
