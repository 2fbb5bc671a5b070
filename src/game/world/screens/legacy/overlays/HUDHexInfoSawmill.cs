namespace Hexhold.WorldScreens;

/// <summary>The information overlay of a Sawmill, which suits any other building too.</summary>
public sealed class HUDHexInfoSawmill : HUDHexBuildInfo
{
    public static readonly Template<HUDHexInfoSawmill> Template = new(Build<HUDHexInfoSawmill>);

    private protected override PopupHex OpenSheet() => PopupManager.ShowPopup<PopupHex>();
}
