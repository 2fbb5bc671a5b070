/*
 * Builds the description page as a hidden column of picture, title, text and Back button;
 * UIPanelInfo.Show reveals it.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIPanelInfo
{
    public static UIPanelInfo AddTo(RectObject parent)
    {
        var page = parent.AddColumn("InfoPage", 16, MapKit.PageWidth).Hidden();
        var stage = page.AddPanel("Stage", "ui/navy", MapKit.PageWidth, 340);
        stage.AddRays("Rays", 320).Tinted(Theme.Gold.WithAlpha(0.6f));
        var panel = page.Add(
            new UIPanelInfo
            {
                _picture = stage.AddIcon("Picture", null, 0).Sized(420, 280),
                _labelTitle = page.AddValue("Title", "", TextStyle.Heading, MapKit.PageWidth),
                _labelDesc = page.AddPanel("Text", "ui/inset", MapKit.PageWidth, 150)
                    .AddParagraph("Description", "", TextStyle.Body, 550, 126),
            }
        );
        // Created after the component because it calls that instance's Hide, and added last so
        // that it closes the column.
        page.AddButton("Back", "Map.Back", panel.Hide, UIColor.Blue, 260, 80);
        return panel;
    }
}
