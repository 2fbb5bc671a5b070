namespace Hexhold.Items;

/// <summary>The forge's anvils.</summary>
public sealed partial class PopupCraft : PopupBase
{
    public static readonly Template<PopupCraft> Template = new(() =>
        PopupWindow.Framed<PopupCraft>("", 900, 600).Popup
    );

    public void Init() { }
}
