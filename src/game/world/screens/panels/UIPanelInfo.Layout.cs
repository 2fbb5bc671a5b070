namespace Hexhold.WorldScreens;

public sealed partial class UIPanelInfo
{
    public static UIPanelInfo AddTo(RectObject parent)
    {
        var page = parent.AddColumn("InfoPage", 16, MapKit.PageWidth).Hidden();
        var text = page.AddPanel("Text", "ui/inset", MapKit.PageWidth, 280)
            .AddParagraph("Description", "", TextStyle.Body, 540, 240);
        var panel = page.Add(new UIPanelInfo { _labelDesc = text });
        page.AddButton("Back", "Map.Back", panel.Hide, UIColor.Blue, 260, 80);
        return panel;
    }
}
