/*
 * Shows a division's emblem and name, and for the player's own division the score as well. The
 * three factories build on one another: AddPlain makes the base, AddTop adds a score text, and
 * AddCommon adds the next division and a progress bar. Parts that a variant lacks stay null, and
 * the shared methods skip them, so callers can treat all three alike. SetData and SetScoreBar show
 * a score at once, while AnimateScore lets a BarAnimator count it, which feeds the text through
 * onValueChanged.
 */
namespace Hexhold.Rating;

/// <summary>The head of the rating table: the division, and in the player's own the way to the next.</summary>
public sealed class RatingFightsTableHeaderView : Component
{
    public const float Height = 130;

    private const int Span = RatingFightsManager.SCORE_PER_DIVISION;
    private const float _delayAnimation = 0.5f;
    private const float _speedAnimation = 0.012f;

    private UILeagueIcon _currentLeagueIcon = null!;
    private Label _currentLeagueText = null!;
    private UILeagueIcon? _nextLeagueIcon;
    private Label? _nextLeagueText;
    private BarAnimator? _barAnimator;
    private UIProgressBar_Old? _scoreBar;
    private Label? _scoreText;
    /// <summary>
    /// Stays empty in a plain header. SetScoreText does not look it up there, because a null label
    /// skips the whole right side of the assignment.
    /// </summary>
    private string _scoreTextKey = "";
    private Routine? _animation;

    /// <summary>For a division that the player is not in.</summary>
    public static RatingFightsTableHeaderView AddPlain(RectObject parent, string name, float width)
    {
        var plate = parent.AddPanel(name, "ui/navy", width, Height).Anchor(Align.Top);
        return plate.Add(
            new RatingFightsTableHeaderView
            {
                _currentLeagueIcon = plate.AddLeagueIcon("Emblem", 120).Anchor(Align.Left).At(16, 2),
                _currentLeagueText = plate
                    .AddValue("League", "", TextStyle.Gold, 390, Align.Left)
                    .Anchor(Align.Left)
                    .At(150, 2),
            }
        );
    }

    /// <summary>For the player at the top, where the score has no bound.</summary>
    public static RatingFightsTableHeaderView AddTop(RectObject parent, float width)
    {
        var header = AddPlain(parent, "TopHeader", width);
        header._scoreTextKey = "RatingScoreTotal";
        header._scoreText = header
            .Rect.AddValue("Score", "", TextStyle.Title, 380, Align.Right)
            .Anchor(Align.Right)
            .At(-36, 2);
        header.CountWith(header.Object);
        return header;
    }

    public static RatingFightsTableHeaderView AddCommon(RectObject parent, float width)
    {
        var header = AddPlain(parent, "Header", width);
        var plate = header.Rect;
        // Raises the name from the height AddPlain gave it, to make room for the bar below.
        header._currentLeagueText.At(150, 26);
        header._nextLeagueIcon = plate.AddLeagueIcon("NextEmblem", 104).Anchor(Align.Right).At(-22, 2);
        header._nextLeagueText = plate
            .AddValue("NextLeague", "", TextStyle.LightSmall with { Color = Theme.Mist }, 290, Align.Right)
            .Anchor(Align.Right)
            .At(-142, 22);

        var slider = plate.AddPlainBar("Bar", UIColor.Green, width - 290, 42).At(5, -24);
        header._scoreBar = slider.Object.Add(new UIProgressBar_Old { _progressBar = slider });
        // Here the animator sits on the bar's own object. The top header has no bar and uses the
        // header's object instead.
        header.CountWith(slider.Object);
        header._scoreTextKey = "RatingScore";
        header._scoreText = slider.Rect.AddValue("Score", "", TextStyle.Light with { Size = 26 }, 400);
        return header;
    }

    public void SetData(RatingLeague? currentLeague, RatingLeague? nextLeague, int score)
    {
        ShowLeague(_currentLeagueIcon, _currentLeagueText, currentLeague);
        ShowLeague(_nextLeagueIcon, _nextLeagueText, nextLeague);
        SetScoreBar(score);
    }

    public void SetScoreBar(int score)
    {
        // A count still running would go on overwriting the score set here.
        _animation?.Stop();
        _scoreBar?.SetData(score, Span);
        SetScoreText(score);
    }

    /// <summary>
    /// The score both picks the plural form and fills the first slot of the text; Span fills the
    /// second, as the bound.
    /// </summary>
    public void SetScoreText(int score) =>
        _scoreText?.Text = string.Format(Helper.LocalizePluralForm(_scoreTextKey, score), score, Span);

    /// <summary>
    /// Without an animator, as in a plain header, this does nothing but leave _animation null.
    /// </summary>
    public void AnimateScore(int from, int to) =>
        _animation = _barAnimator?.StartAnimBar(from, to, Span, _delayAnimation, _speedAnimation);

    private static void ShowLeague(UILeagueIcon? icon, Label? text, RatingLeague? league)
    {
        // A null league, as when there is no next one, is passed on to the icon, while the label
        // is switched off and keeps its old text unseen.
        icon?.SetData(league);
        text?.Enabled = league is not null;
        if (league is not null)
            text?.Text = $"{league.leagueName} {league.divisionNumber}";
    }

    private void CountWith(SceneObject holder)
    {
        _barAnimator = holder.Add<BarAnimator>();
        _barAnimator.onValueChanged += SetFloatScoreText;
    }

    /// <summary>
    /// The animator reports fractions and the cast drops them, so 41.9 still reads 41 and a number
    /// appears once it is fully reached.
    /// </summary>
    private void SetFloatScoreText(float score) => SetScoreText((int)score);
}
