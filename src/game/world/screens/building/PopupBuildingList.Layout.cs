/*
 * Lays out the building list: a row of tabs, a button that lifts the limit to one hex, and a well
 * where the cards scroll sideways. The card container is the scroll view's own content, so
 * refilling one changes the other.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupBuildingList
{
    public static readonly Template<PopupBuildingList> Template = new(Build);

    private ScrollView _scroll = null!;

    private static PopupBuildingList Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupBuildingList>("Map.List.Title", 1720, 810);
        popup._rootToggles = body.AddRow("Tabs", 8, 64).Anchor(Align.TopLeft).At(20, 0);
        popup._rootToggles.Add<ToggleGroup>();
        popup._buttonShowAll = body.AddButton("ShowAll", "Map.List.ShowAll", popup.ShowAllBuilds, UIColor.Blue, 300, 60)
            .Anchor(Align.TopRight)
            .At(-10, 4)
            .Object;

        var well = body.AddPanel("Well", "ui/inset", 1616, 540).Anchor(Align.Top).At(0, -62);
        popup._scroll = well.AddScrollList("Cards", 1592, 524, 14, horizontal: true);
        popup._rootBuilds = popup._scroll.Content;
        popup._labelNothing = well.AddText("Nothing", "Map.List.Nothing", TextStyle.Body, 1200).Object;
        body.AddAdvice("Map.List.Advice", 1500).Sized(1500, 50).Anchor(Align.Bottom);
        return popup;
    }

    /// <summary>
    /// Stops the scroll first, since leftover motion from the previous list would carry the new one
    /// away from its start.
    /// </summary>
    private void RewindList()
    {
        _scroll.StopMovement();
        _scroll.Content.AnchoredPosition = Vector2.Zero;
    }
}
