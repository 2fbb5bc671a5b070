namespace Hexhold.WorldScreens;

/// <summary>How the camera shows a hex while its popup is open.</summary>
/// <param name="Zoom">The camera's distance.</param>
/// <param name="Shift">How far right of the hex the camera looks, to keep the reach clear of the popup.</param>
/// <param name="Radius">The reach drawn around the hex; 0 for none.</param>
public readonly record struct HexFraming(float Zoom, float Shift, int Radius)
{
    public static readonly HexFraming Near = new(60, 0, 0);
    public static readonly HexFraming Village = new(80, 8, 1);
    public static readonly HexFraming Storage = new(160, 16, 3);

    /// <summary>The framing of a building that is not finished yet.</summary>
    public static HexFraming OfSite(Hex hex) =>
        hex.buildType switch
        {
            BuildType.Village => Village,
            BuildType.Store => Storage,
            _ => Near,
        };

    /// <summary>Turns the camera to the hex, and undoes all of it however the popup closes.</summary>
    public void Hold(PopupBase popup, Hex hex, bool keepsZoom, bool reopensButtons)
    {
        WorldEvents.HUDMapAnimatorSelectHexIn.Send();
        if (Radius > 0)
            HexEvents.HexRadiusShow.Send(Radius);
        if (!keepsZoom)
            CameraEvents.CameraZoom.Send(Zoom, false);
        if (Shift == 0)
            CameraEvents.CameraTarget.Send(hex.Object);
        else
            CameraEvents.CameraTargetPoint.Send(hex.Position + new Vector3(Shift, 0, 0));

        var recentres = Shift != 0 && popup is not PopupHexBuilding;
        popup.OnCloseStart.Subscribe(_ => Release(hex, keepsZoom, recentres, reopensButtons));
    }

    private static void Release(Hex hex, bool keepsZoom, bool recentres, bool reopensButtons)
    {
        if (!hex.IsAlive())
            return;
        HexEvents.HexRadiusHide.Send();
        WorldEvents.HUDMapAnimatorSelectHexOut.Send();
        if (!keepsZoom)
            CameraEvents.CameraZoomUndo.Send();
        if (recentres)
            CameraEvents.CameraTarget.Send(hex.Object);
        if (reopensButtons)
            PopupManager.ShowPopup<HUDHex>().Init(hex);
    }
}
