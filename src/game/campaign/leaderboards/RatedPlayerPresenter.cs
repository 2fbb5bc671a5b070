/*
 * Draws one leaderboard row and is filled again for other players, so each fill must overwrite
 * what the last one left. AddTo builds the parts once. The short SetContent writes place, name,
 * score, picture and highlight; the longer one calls it first, then adds the gains, the blue place
 * marker and a live name to the player's own row. That name subscription outlasts the fill, and
 * the next fill ends it.
 */
namespace Hexhold.Campaigns;

/// <summary>One row of a score leaderboard. A list fills the same few over and over as it scrolls.</summary>
public sealed class RatedPlayerPresenter : Component
{
    public const float Height = 76;

    /// <summary>Avatars and frames are numbered from 0 by the backend, and from a whole thousand by the game.</summary>
    private const int IdsPerKind = 1000;

    private static readonly Color _colorBackgroundHighlighted = Color.Hex("#c8e2ff");
    private static readonly Color _colorBackgroundNormal = Color.White;
    private static readonly Color _colorTextHighlighted = Theme.Navy;
    private static readonly Color _colorTextNormal = Theme.Ink;
    private static readonly Color _scoresUpColor = Theme.GoodInk;

    private Image _background = null!;
    private Image _scoresIcon = null!;
    private Image _shieldIcon = null!;
    private Image _positionImage = null!;
    private UIPlayerAvatar _avatar = null!;
    private Label _positionText = null!;
    private Label _positionUpText = null!;
    private Label _usernameText = null!;
    private Label _scoresText = null!;
    private SceneObject _positionUp = null!;
    private Sprite _defaultPositionSprite = null!;
    private Sprite _isMeSprite = null!;
    private IDisposable? _followedName;

    public static RatedPlayerPresenter AddTo(RectObject list, string name, float width)
    {
        var background = list.AddImage(name, "ui/card").Sized(width, Height);
        var row = background.Rect;
        // Has no sprite until SetContent gives it one.
        var place = row.AddIcon("Place", null, 58).Anchor(Align.Left).At(16, 1);
        var gain = row.AddRect("Gain").Sized(100, Height).Anchor(Align.Right).At(-320, 0);
        gain.AddIcon("Arrow", "icons/arrow_up", 32).Anchor(Align.Left);
        return row.Add(
            new RatedPlayerPresenter
            {
                _background = background,
                _positionImage = place,
                _positionText = place.Rect.AddValue("Number", "", TextStyle.Light with { Size = 26 }, 76),
                _avatar = UIPlayerAvatar.AddTo(row, 66).Anchor(Align.Left).At(86, 1),
                _shieldIcon = row.AddIcon("Shield", "ui/shield_white", 26).Anchor(Align.Left).At(160, 0),
                _usernameText = row.AddValue("Name", "", TextStyle.Body, width - 620, Align.Left)
                    .Anchor(Align.Left)
                    .At(194, 0),
                _positionUp = gain,
                _positionUpText = gain.AddValue(
                        "Places",
                        "",
                        TextStyle.Body with
                        {
                            Color = _scoresUpColor,
                        },
                        64,
                        Align.Left
                    )
                    .Anchor(Align.Right),
                _scoresText = row.AddValue("Score", "", TextStyle.Heading, 240, Align.Right)
                    .Anchor(Align.Right)
                    .At(-74, 0),
                _scoresIcon = row.AddIcon("Star", "icons/star", 44).Anchor(Align.Right).At(-22, 2),
                _defaultPositionSprite = Sprites.Get("ui/round_brown"),
                _isMeSprite = Sprites.Get("ui/round_blue"),
            }
        );
    }

    public void SetContent(RatedPlayerModel ratedPlayer)
    {
        // The view may have shown the player until now, and must not write their next name into another's row.
        _followedName?.Dispose();
        _positionImage.Sprite = _defaultPositionSprite;
        // Places count from 0, so the first is shown as 1.
        _positionText.Text = $"{ratedPlayer.Position + 1}";
        _usernameText.Text = ratedPlayer.Username ?? "";
        _scoresText.Text = $"{ratedPlayer.Scores}";
        ShowAvatar(ratedPlayer);
        // Switched off at each fill, because the view may last have shown the player's gain; the
        // longer SetContent switches it on again where there is one.
        _positionUp.SetActive(false);
        SetHighlight(ratedPlayer.IsMe);
    }

    /// <summary>In the player's own row, also shows the places and points gained.</summary>
    public void SetContent(RatedPlayerModel ratedPlayer, int oldPosition, int oldScores)
    {
        SetContent(ratedPlayer);
        // Set in both directions, since a reused view may have hidden it for the player's row.
        _shieldIcon.Object.SetActive(!ratedPlayer.IsMe);
        if (!ratedPlayer.IsMe)
            return;

        // A lower place is better: from 7 to 4 gives 3, shown as "+3". An unknown old place of -1
        // gives a negative number, which keeps the arrow hidden.
        var places = oldPosition - ratedPlayer.Position;
        _positionUp.SetActive(places > 0);
        _positionUpText.Text = $"+{places}";
        // A rise from 1200 to 1500 adds a coloured "(+300)" after the 1500. With an old score of 0
        // nothing is added, so a first result is not marked as a gain.
        if (oldScores > 0 && ratedPlayer.Scores > oldScores)
            _scoresText.Text += Helper.TextToColor($"(+{ratedPlayer.Scores - oldScores})", _scoresUpColor);
        _positionImage.Sprite = _isMeSprite;
        // Keeps the row in step when the player changes their name. AddTo ends the subscription
        // with this component, and the kept handle lets the next fill end it sooner.
        _followedName = CoreManager
            .Instance.ServerManager.ProfileController.Model.Username.Subscribe(name => _usernameText.Text = name)
            .AddTo(this);
    }

    public void SetHighlight(bool isHighlighted)
    {
        _background.Color = isHighlighted ? _colorBackgroundHighlighted : _colorBackgroundNormal;
        _usernameText.Color = _scoresText.Color = isHighlighted ? _colorTextHighlighted : _colorTextNormal;
        _scoresIcon.Color = isHighlighted ? Color.White : Theme.Parchment;
    }

    /// <summary>
    /// The remainder lets both numberings through: with a first id of 2000, "3" and "2003" both
    /// give 2003. Text that is no number gives the first id.
    /// </summary>
    private static int IdOf(string text, int firstId) =>
        firstId + (int.TryParse(text, out var id) ? id % IdsPerKind : 0);

    private void ShowAvatar(RatedPlayerModel player)
    {
        // Needs exactly three parts and ignores the address. LeaderboardBuilder writes the
        // player's own row in this form too, with a blank for the address.
        if (player.AvatarUrl?.Split('&') is [_, var avatar, var frame])
            _avatar.SetAvatarAndFrame(IdOf(avatar, ItemIds.FirstAvatar), IdOf(frame, ItemIds.FirstFrame));
        else if (player.IsMe)
            _avatar.SetModel(CoreManager.Instance.ServerManager.ProfileController.Model);
        else
            _avatar.SetAvatarAndFrame(ItemIds.FirstAvatar, ItemIds.FirstFrame);
    }
}
