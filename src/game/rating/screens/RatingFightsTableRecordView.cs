/*
 * Builds one row of the rating table and fills it with a player's record. Build makes the parts
 * once, with empty texts, and the scroller gets its rows through Template. SetContent then puts a
 * record into the row and may do so many times, since rows are reused for other players. For that
 * reason it sets each changing part on every call, whichever kind of player the row showed before.
 */
namespace Hexhold.Rating;

/// <summary>One row of the rating table.</summary>
public sealed class RatingFightsTableRecordView : Component
{
    public const float Width = 940;
    public const float Height = 76;
    public static readonly Template<RatingFightsTableRecordView> Template = new(Build);

    /// <summary>
    /// The three looks differ in background tint, text colour and the disc behind the position
    /// number.
    /// </summary>
    private static readonly Look PlayerLook = new(Color.Hex("#ffd95e"), Color.Hex("#4a2408"), "ui/round_orange");
    private static readonly Look FriendLook = new(Color.Hex("#cfe6ff"), Color.Hex("#173a78"), "ui/round_blue");
    private static readonly Look NormalLook = new(Color.Hex("#fdf3d9"), Theme.Ink, "ui/round_navy");

    private Image _background = null!;
    /// <summary>
    /// The object of _positionIcon, which also holds the number, so switching it off hides disc and
    /// number together.
    /// </summary>
    private SceneObject _positionObject = null!;
    private Label _positionText = null!;
    private Image _positionIcon = null!;
    private UIPlayerAvatar _avatar = null!;
    private Image _iconIsFriend = null!;
    private Label _usernameText = null!;
    private UILeagueIcon _leagueIcon = null!;
    /// <summary>
    /// Shows the whole part of the score: 1250.9 reads 1250.
    /// </summary>
    private Label _scoreText = null!;

    /// <summary>
    /// Set by SetContent and read by the scroller to find the player's row, so it is meaningful
    /// once the row has been filled.
    /// </summary>
    public bool isPlayer { get; private set; }
    public RectObject rectTransform => Rect;

    public void SetContent(RatingFightsLeaderboard.TableRecord r, RatingLeague? currentLeague)
    {
        // A friend from another division has no place in this one.
        _positionObject.SetActive(
            currentLeague is not null && r.IsInDivision(currentLeague.leagueNumber, currentLeague.divisionNumber)
        );
        _positionText.Text = $"{r.positionInDivision}";
        _avatar.SetAvatarAndFrame(
            ProfileController.ToClientAvatarId(r.ProfileAvatarId),
            ProfileController.ToClientFrameId(r.ProfileFrameId)
        );
        _leagueIcon.SetData(r.league, r.divisionInLeague);
        (_usernameText.Text, _scoreText.Text) = (r.DisplayName, $"{(int)r.Score}");

        // Settled before the friend mark and the look, which both depend on it. Being the player
        // outranks being a friend: a record with both flags gets the player's look and no friend
        // icon.
        isPlayer = r.IsPlayer;
        _iconIsFriend.Enabled = r.IsFriend && !isPlayer;
        var look =
            isPlayer ? PlayerLook
            : r.IsFriend ? FriendLook
            : NormalLook;
        (_background.Color, _positionIcon.Sprite) = (look.Back, Sprites.Get(look.PositionIcon));
        // The position number is left out and keeps the colour of its own style in all three
        // looks.
        _usernameText.Color = _scoreText.Color = look.Text;
    }

    private static RatingFightsTableRecordView Build()
    {
        var row = new RectObject("Record").Sized(Width, Height);
        var background = row.AddImage("Back", "ui/rounded").Stretch();
        // This sprite is a first filling; SetContent replaces it with the one from the chosen
        // look.
        var position = row.AddIcon("Position", "ui/round_navy", 62).Anchor(Align.Left).At(12, 0);
        row.AddIcon("Cup", "icons/cup", 42).Anchor(Align.Right).At(-158, 0);
        var style = TextStyle.Body with { Size = 30 };
        return row.Add(
            new RatingFightsTableRecordView
            {
                _background = background,
                _positionIcon = position,
                _positionObject = position.Object,
                _positionText = position.Rect.AddValue("Number", "", TextStyle.Light with { Size = 26 }, 50).At(0, 1),
                _avatar = UIPlayerAvatar.AddTo(row, 70).Anchor(Align.Left).At(86, 0),
                _usernameText = row.AddValue("Name", "", style, 440, Align.Left).Anchor(Align.Left).At(172, 0),
                _iconIsFriend = row.AddIcon("Friend", "icons/account", 44).Anchor(Align.Right).At(-284, 0),
                _leagueIcon = row.AddLeagueIcon("Emblem", 68).Anchor(Align.Right).At(-214, 2),
                _scoreText = row.AddValue("Score", "", style, 136, Align.Left).Anchor(Align.Right).At(-12, 0),
            }
        );
    }

    /// <summary>
    /// Back tints the row's background, Text colours the name and the score, and PositionIcon is a
    /// sprite name that SetContent looks up each time.
    /// </summary>
    private sealed record Look(Color Back, Color Text, string PositionIcon);
}
