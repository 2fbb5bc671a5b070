namespace Hexhold.Items;

/// <summary>Refills a hero's army from the forts.</summary>
public sealed partial class PopupHeroArmy : PopupBase
{
    public static readonly Template<PopupHeroArmy> Template = new(() =>
        PopupWindow.Framed<PopupHeroArmy>("", 900, 600).Popup
    );

    public void Init(Squad squad) { }
}
