namespace Hexhold.UI;

/// <summary>How the popup manager places, reuses and dismisses a popup.</summary>
public struct PopupAttributes()
{
    /// <summary>A request for this type reuses the registered popup.</summary>
    public bool IsUnique = true;

    /// <summary>A tap beside the popup closes it.</summary>
    public bool IsCloseByTap = true;

    /// <summary>Lies above everything, the loading screen included.</summary>
    public bool IsOverlay;

    /// <summary>A panel that lies over the live scene rather than a window that stops it.</summary>
    public bool IsHUD;

    /// <summary>With <see cref="IsHUD"/>: the back HUD layer.</summary>
    public bool IsBack;

    /// <summary>Gets a blurred picture of whatever was behind it.</summary>
    public bool SetNewBackground = true;

    /// <summary>The scene cameras rest while it is shown.</summary>
    public bool DisableCameras = true;

    /// <summary>For a panel that leaves the scene as it is, and stays until it is closed.</summary>
    public static PopupAttributes Hud =>
        new()
        {
            IsHUD = true,
            IsCloseByTap = false,
            SetNewBackground = false,
            DisableCameras = false,
        };
}
