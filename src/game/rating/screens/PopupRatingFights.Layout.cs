/*
 * Builds the widgets of the screen and keeps those that the other methods fill later. Build makes
 * the framed window, a column on the left with player, season, rewards and fight button, and the
 * division's table on the right. Each Add method fills one area and stores its widgets in the
 * fields, so Build has to call all of them before Init draws anything. Texts left empty here are
 * written by the Draw methods or by the widgets themselves.
 */
namespace Hexhold.Rating;

public sealed partial class PopupRatingFights
{
    public static readonly Template<PopupRatingFights> Template = new(Build);

    private const float SideWidth = 520;
    private const float TableWidth = 996;
    /// <summary>
    /// The side column adds up to it: plates of 150, 124 and 376, a button of 110 and three gaps of
    /// 12 make 796.
    /// </summary>
    private const float BodyHeight = 796;

    private AlphaGroup _popupCanvasGroup = null!;
    private UIPlayerAvatar _playerAvatar = null!;
    private UILeagueIcon _playerLeagueIcon = null!;
    private FadeDecorator _playerLeagueFader = null!;
    private Label _seasonTimeLeftText = null!;
    private Label _seasonTimerText = null!;
    private Slider _seasonTimerBar = null!;
    private Button _buttonFight = null!;
    /// <summary>
    /// Of the three headers DrawHeader shows at most one.
    /// </summary>
    private RatingFightsTableHeaderView _headerTopLeague = null!;
    private RatingFightsTableHeaderView _headerCommonLeague = null!;
    private RatingFightsTableHeaderView _headerNonPlayerLeague = null!;
    private RatingFightsTableScroller _tableScroller = null!;
    private FlashingUI _tableUpdateFlashing = null!;
    private UILeagueIcon _rewardLeagueIcon = null!;
    private UILeagueName _rewardLeagueName = null!;
    private Button _buttonPrevLeague = null!;
    private Button _buttonNextLeague = null!;
    private SceneObject _rewardGroup = null!;
    private List<UIInventoryCell> _rewardCells = [];
    private SceneObject _rewardIsGivenText = null!;
    private SaturationFader _cellsSaturationFader = null!;
    private SceneObject _eyeNotPressed = null!;
    private SceneObject _eyePressed = null!;
    private Sounds.SoundPlayer _eyePlayer = null!;

    private static PopupRatingFights Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupRatingFights>("Popup.RatingFights.Title", 1640, 940);
        root.AddShade(0.62f).Add<Button>().Clicked += popup.Close;
        // Placed on the root, so RunChildPopups can block the whole popup with one flag.
        popup._popupCanvasGroup = root.Add<AlphaGroup>();

        var side = body.AddColumn("Side", 12, SideWidth).Anchor(Align.TopLeft);
        popup.AddPlayer(side.AddPanel("Player", "ui/navy", SideWidth, 150));
        popup.AddSeason(side.AddPanel("Season", "ui/inset", SideWidth, 124));
        popup.AddRewardPanel(side.AddPanel("Rewards", "ui/inset", SideWidth, 376));
        var fight = side.AddButton(
            "Fight",
            "Popup.RatingFights.Fight",
            popup.ClickOnFight,
            UIColor.Red,
            SideWidth,
            110
        );
        fight.Face.AddIcon("Icon", "icons/swords", 76).Anchor(Align.Left).At(60, 4);
        popup._buttonFight = fight;

        popup.AddTable(body.AddRect("Division").Sized(TableWidth, BodyHeight).Anchor(Align.TopRight));
        return popup;
    }

    private void AddPlayer(RectObject plate)
    {
        _playerAvatar = UIPlayerAvatar.AddCurrentPlayer(plate, 124).Anchor(Align.Left).At(16, 2);
        _playerAvatar._button!.Clicked += ClickOnPlayerProfile;

        plate
            .AddText("Caption", "Popup.RatingFights.Score", TextStyle.LightSmall with { Color = Theme.Mist }, 210)
            .At(-6, 34);
        plate.AddIcon("Cup", "icons/cup", 52).At(-74, -16);
        var score = plate.AddValue("Score", "", TextStyle.Title, 146, Align.Left).At(34, -16);
        // The label stays empty in Build because this component writes the player's points into
        // it.
        score.Object.Add(
            new UILeaguePoints
            {
                _pointsText = score,
                _showTotalPoints = true,
                _setCurrentPlayer = true,
            }
        );

        _playerLeagueIcon = plate.AddLeagueIcon("Emblem", RatingKit.EmblemSize).Anchor(Align.Right).At(-12, 2);
        _playerLeagueIcon._setCurrentPlayer = true;
        // Made solid to receive clicks, which turn the table back to the player's own division.
        _playerLeagueIcon.Rect.Solid().Clickable(ClickOnPlayerLeague);
        // Hides the emblem while a reward popup's own emblem is on its way to this spot.
        _playerLeagueFader = _playerLeagueIcon.Rect.AddFader();
    }

    private void AddSeason(RectObject plate)
    {
        plate.WithHint("Popup.RatingFights.SeasonHint");
        _seasonTimeLeftText = plate.AddValue("State", "", TextStyle.Body, SideWidth - 40).At(0, 28);
        _seasonTimerBar = plate.AddPlainBar("Bar", UIColor.Blue, SideWidth - 56, 44).At(0, -22);
        // A child of the plate and not of the bar, so the text stays when DrawTimerGroup hides the
        // bar outside an open season.
        _seasonTimerText = plate.AddValue("Timer", "", TextStyle.Light, SideWidth - 80).At(0, -22);
    }

    private void AddRewardPanel(RectObject plate)
    {
        plate.AddText("Title", "Popup.RatingFights.Rewards", TextStyle.Body, 380).At(-10, 156);
        _rewardLeagueIcon = plate.AddLeagueIcon("Emblem", RatingKit.EmblemSize).At(0, 66);
        _rewardLeagueName = plate.AddLeagueName(30, SideWidth - 40).At(0, -26);
        // DrawRewardPanel disables either arrow where there is no further division.
        _buttonPrevLeague = plate
            .AddRoundButton("Previous", "icons/arrow_left", ClickOnPrevLeague, 80, UIColor.Blue)
            .At(-140, 60);
        _buttonNextLeague = plate
            .AddRoundButton("Next", "icons/arrow_right", ClickOnNextLeague, 80, UIColor.Blue)
            .At(140, 60);

        var eye = plate.AddRect("Eye").Sized(68, 68).Anchor(Align.TopRight).At(-10, -8).Solid();
        eye.Add<Button>().Clicked += ClickOnEye;
        // Both discs lie on the same spot and DrawEye shows one of them; the eye icon added after
        // them serves both states.
        _eyeNotPressed = eye.AddIcon("Off", "ui/round_navy", 68).Object;
        _eyePressed = eye.AddIcon("On", "ui/round_green", 68).Object;
        eye.AddIcon("Icon", "icons/eye", 44);
        _eyePlayer = eye.AddSound("toggle");

        // Cells and the mark for a given reward share this group, so DrawRewardCells hides both at
        // once when a division has no rewards.
        var group = plate.AddRect("Items").At(0, -114);
        var row = group.AddRow("Cells", 10, 108);
        (_rewardGroup, _rewardCells, _cellsSaturationFader) = (group, row.AddRewardCells(), row.Add<SaturationFader>());
        var given = group.AddPanel("Given", "ui/pill_dark", 250, 46).At(0, 14);
        given
            .AddText("Text", "Popup.RatingFights.RewardGiven", TextStyle.Light with { Color = Theme.Good }, 220)
            .At(0, 1);
        _rewardIsGivenText = given;
    }

    private void AddTable(RectObject area)
    {
        _headerTopLeague = RatingFightsTableHeaderView.AddTop(area, TableWidth);
        _headerCommonLeague = RatingFightsTableHeaderView.AddCommon(area, TableWidth);
        _headerNonPlayerLeague = RatingFightsTableHeaderView.AddPlain(area, "OtherHeader", TableWidth);

        // What the header and a gap of 12 leave of the area; the scroller then loses 12 more each
        // way as a margin inside the well.
        const float height = BodyHeight - RatingFightsTableHeaderView.Height - 12;
        var well = area.AddPanel("Well", "ui/inset", TableWidth, height).Anchor(Align.Bottom);
        _tableScroller = RatingFightsTableScroller.AddTo(well, TableWidth - 12, height - 12);

        // Transparent at rest, so it is unseen until DrawTable flashes it after showing records;
        // the flash goes to white at 0.3.
        var flash = well.AddImage("Flash", "ui/rounded").Stretch(4).Tinted(Color.White.WithAlpha(0)).Object;
        flash.Add<ImageColor>();
        _tableUpdateFlashing = well.Add(
            new FlashingUI
            {
                flashingSprites = [flash.Add(new FlashingRenderer { flashingColor = Color.White.WithAlpha(0.3f) })],
                tweenDuration = 0.12f,
                backDelay = 0,
            }
        );
    }
}
