namespace Hexhold.Items;

/// <summary>All the equipment that no hero wears.</summary>
public sealed class PopupArsenal : PopupBase
{
    public static readonly Template<PopupArsenal> Template = new(Build);

    private UIPanelArsenal _panel = null!;

    public void Init(int indexGroup, int indexSubgroup) => _panel.Init(indexGroup, indexSubgroup);

    private static PopupArsenal Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupArsenal>("Popup.Arsenal.Title", 920, 940);
        popup._panel = UIPanelArsenal.AddTo(body, 800, 790);
        return popup;
    }
}
