namespace Hexhold.Items;

/// <summary>Describes a material.</summary>
public sealed partial class PopupInfoMaterial : PopupBase
{
    public static readonly Template<PopupInfoMaterial> Template = new(() =>
        PopupWindow.Framed<PopupInfoMaterial>("", 900, 600).Popup
    );

    public void Init(Item item) { }
}
