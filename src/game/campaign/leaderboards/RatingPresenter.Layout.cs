/*
 * Builds the panel and fills the fields its handlers and loading code work with. Tabs lie at the
 * top, the board below them, and a footer holds the connection sign and the invite button. Both
 * lists take the same place on the board, with the friends' list hidden at first. The
 * RatingPresenter is created before its parts, because the tabs and the button call its methods,
 * and is added to the root last, when its fields are set.
 */
namespace Hexhold.Campaigns;

public sealed partial class RatingPresenter
{
    private const float TabWidth = 220;
    private const float TabHeight = 60;
    private const float FooterHeight = 76;
    private const float ListMargin = 14;

    /// <summary>It needs a width of 900 or more.</summary>
    public static RatingPresenter AddTo(RectObject parent, float width, float height)
    {
        var root = parent.AddRect("Rating").Sized(width, height);
        var panel = new RatingPresenter();

        var tabs = root.AddRect("Tabs").Sized(width, TabHeight).Anchor(Align.Top);
        panel._globalTab = AddTab(tabs, "Global", "Leaderboard.Global", 0, panel.OnButtonTabGlobalRatingClicked);
        panel._friendsTab = AddTab(tabs, "Friends", "Leaderboard.Friends", 1, panel.OnButtonTabFriendsRatingClicked);
        panel._corner = tabs.AddIcon("Corner", "icons/crown", 52).Anchor(Align.Right).At(-10, 2).Object;
        panel._missionInfoText = tabs.AddValue("Mission", "", TextStyle.Body, width - 2 * TabWidth - 110, Align.Right)
            .Anchor(Align.Right)
            .At(-72, 0);

        // The board gets what tabs and footer leave: of a height of 616, 616 - 60 - 76 = 480.
        var size = new Vector2(width, height - TabHeight - FooterHeight);
        var board = root.AddPanel("Board", "ui/inset", size.X, size.Y).Anchor(Align.Top).At(0, -TabHeight);
        // Takes the margin off all four sides, so a board of 1016 by 480 holds lists of 988 by
        // 452.
        size -= new Vector2(2 * ListMargin);
        panel.GlobalRatingScroller = RatingPoolScroller.AddTo(board, "GlobalList", size.X, size.Y);
        panel.FriendsRatingScroller = RatingPoolScroller.AddTo(board, "FriendsList", size.X, size.Y).Hidden();
        panel._loading = board.AddIcon("Loading", "ui/spinner", 96).Object;
        panel._loading.Add<Spinner>();

        var sign = root.AddRect("NoConnection").Sized(width - 340, 60).Anchor(Align.BottomLeft).Hidden();
        sign.Add(
            new RatingNoConnection { _noConnection = sign.AddIcon("Icon", "icons/warning", 48).Anchor(Align.Left) }
        );
        sign.AddText(
                "Text",
                "Leaderboard.NoConnection",
                TextStyle.Body with
                {
                    Size = 24,
                    Color = Theme.BadInk,
                },
                width - 400,
                Align.Left
            )
            .Anchor(Align.Right);
        panel._noConnection = sign;
        root.AddButton("Invite", "Leaderboard.Invite", panel.OnButtonInviteFriendsClicked, UIColor.Blue, 320, 64)
            .Anchor(Align.BottomRight);
        return root.Add(panel);
    }

    /// <summary>
    /// The index sets the place from the left: tab 0 starts at 16, tab 1 at 16 + 226 = 242. Both
    /// begin with the picture of an unselected tab.
    /// </summary>
    private static Tab AddTab(RectObject row, string name, string key, int index, Action onClick)
    {
        var image = row.AddImage(name, "ui/tab_off")
            .Sized(TabWidth, TabHeight)
            .Anchor(Align.Left)
            .At(16 + index * (TabWidth + 6), 0);
        var text = image.Rect.AddText("Label", key, TextStyle.Body, TabWidth - 24);
        return new Tab(image.Rect.Solid().Clickable(onClick), image, text);
    }
}
