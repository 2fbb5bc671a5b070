/*
 * Takes its layout and behaviour from HUDHexBuildInfo and supplies one thing, PopupHexFort as the
 * window behind the info button.
 */
namespace Hexhold.WorldScreens;

/// <summary>The information overlay of a Fort.</summary>
public sealed class HUDHexInfoFort : HUDHexBuildInfo
{
    public static readonly Template<HUDHexInfoFort> Template = new(Build<HUDHexInfoFort>);

    private protected override PopupHex OpenSheet() => PopupManager.ShowPopup<PopupHexFort>();
}
