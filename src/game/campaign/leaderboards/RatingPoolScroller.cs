/*
 * Shows a board of any length through a fixed ring of RatedPlayerPresenters. SetContent resets the
 * list, sizes the content for all rows, works out the player's old standing and fills the first
 * views; only then may Update scroll. Update compares the content's offset with _topRow and moves
 * at most one view a frame, through Next or Previous and then Place. OnDestroy saves the board
 * and, for a mission, may record the player's place.
 */
namespace Hexhold.Campaigns;

/// <summary>Shows a long leaderboard with a small ring of rows, of which one a frame moves to the other end.</summary>
public sealed class RatingPoolScroller : Component
{
    private const float RowPitch = RatedPlayerPresenter.Height + 6;
    private const float RowsAbovePlayer = 1.5f;
    private const float ScrollSlack = 0.1f;

    private readonly Signal _onRatingShowed = new();

    private RatedPlayerPresenter[] _ratedPlayers = [];
    private ScrollView _scrollRect = null!;
    private LeaderboardModel? _players;
    private MissionModelObject? _missionModelObject;
    private int _missionIndex;
    private int _oldPlayerPosition;
    private int _oldScoreBest;
    private bool _isScrolable;

    /// <summary>The row in the ring's topmost view. Row i is always shown by view i modulo the ring's size.</summary>
    private int _topRow;

    public Observable<Nothing> OnRatingShowed => _onRatingShowed;

    public AvatarDownloadPool AvatarDownloads { get; } = new();

    private List<RatedPlayerModel> Rows => _players?.Value ?? [];

    private RectObject Content => _scrollRect.Content;

    public static RatingPoolScroller AddTo(RectObject parent, string name, float width, float height)
    {
        var root = parent.AddRect(name).Sized(width, height).Solid();
        root.Add<RectMask>();
        var content = root.AddRect("Content").Anchor(Align.Top).Sized(width, height);
        // A list 452 high with a pitch of 82 gets 5 + 2 = 7 views; the two extra cover rows cut
        // off at the top and bottom edges.
        var ringSize = (int)(height / RowPitch) + 2;
        return root.Add(
            new RatingPoolScroller
            {
                _scrollRect = root.Add(new ScrollView { Content = content }),
                _ratedPlayers =
                [
                    .. Enumerable
                        .Range(0, ringSize)
                        .Select(i => RatedPlayerPresenter.AddTo(content, $"Row{i}", width).Anchor(Align.Top).Hidden()),
                ],
            }
        );
    }

    /// <param name="players">The board.</param>
    /// <param name="missionModelObject">With a mission, the player's gain since the best result is marked.</param>
    /// <param name="missionIndex">That mission's place in the present campaign.</param>
    public void SetContent(LeaderboardModel players, MissionModelObject? missionModelObject, int missionIndex)
    {
        // Also hides views that a shorter new board would leave showing old rows.
        Reset();
        (_players, _missionModelObject, _missionIndex) = (players, missionModelObject, missionIndex);
        Content.SizeDelta = Content.SizeDelta.WithY(RowPitch * (Rows.Count + 0.5f));
        if (missionModelObject?.battleResult is { bestScores: >= 0 } best)
        {
            _oldScoreBest = best.bestScores;
            // A stored place of 1 or more is used as it is. Otherwise the old place is that of the
            // first row scoring no more than the old best, or -1 if there is none.
            _oldPlayerPosition =
                best.bestPosition >= 1
                    ? best.bestPosition
                    : Rows.Find(row => row.Scores <= best.bestScores)?.Position ?? -1;
        }

        // Must follow the lines above, since Place hands the old place and score to each view.
        for (var row = 0; row < Math.Min(Rows.Count, _ratedPlayers.Length); row++)
            Place(row);
        _onRatingShowed.OnNext();
        _isScrolable = true;
        // An inactive list is scrolled to the player later, by OnEnable.
        if (Object.IsActive)
            SetStateToPlayer();
    }

    public void Reset()
    {
        (_isScrolable, _topRow) = (false, 0);
        AvatarDownloads.Clear();
        foreach (var view in _ratedPlayers)
            view.Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        if (_isScrolable)
            SetStateToPlayer();
    }

    protected override void Update()
    {
        if (!_isScrolable)
            return;
        // How far the content has moved past the top row. With _topRow 2 and an offset of 250 it
        // is 250 - 164 = 86, more than one pitch, so row 2 is out of sight and its view can move
        // to the end.
        var passed = Content.AnchoredPosition.Y - _topRow * RowPitch;
        if (passed > RowPitch)
            Next();
        else if (passed < -ScrollSlack)
            Previous();
    }

    protected override void OnDestroy()
    {
        _players?.Save();
        if (_missionModelObject is null || Rows.Find(row => row.IsMe) is not { } me)
            return;
        // Lower is better, so a place that does not beat the old one is not recorded. An old place
        // below 1 blocks nothing.
        if (_oldPlayerPosition >= 1 && me.Position >= _oldPlayerPosition)
            return;
        var userData = CoreManager.Instance.UserData;
        userData.CurrentCampaign[_missionIndex].BestPosition.Value = me.Position;
        userData.CampaignProgress.SetDirty();
    }

    private void SetStateToPlayer()
    {
        // Without a row of the player FindIndex gives -1, and the list stays at the top. For row
        // 10 it is 8.5 rows, or 697, unless the end of the list comes first.
        var rowsAbove = MathF.Max(Rows.FindIndex(row => row.IsMe) - RowsAbovePlayer, 0);
        var hidden = MathF.Max(Content.SizeDelta.Y - Rect.SizeDelta.Y, 0);
        Content.AnchoredPosition = Content.AnchoredPosition.WithY(MathF.Min(RowPitch * rowsAbove, hidden));
    }

    private void Next()
    {
        // The row is computed before _topRow grows: with 7 views and _topRow 2, row 9 goes to view
        // 9 % 7 = 2, which held row 2.
        if (_topRow + _ratedPlayers.Length < Rows.Count)
            Place(_topRow++ + _ratedPlayers.Length);
    }

    private void Previous()
    {
        // Here _topRow shrinks first, so the row just above takes over the view that held the
        // lowest one.
        if (_topRow > 0)
            Place(--_topRow);
    }

    private void Place(int row)
    {
        var view = _ratedPlayers[row % _ratedPlayers.Length];
        view.Object.SetActive(true);
        view.At(0, -row * RowPitch);
        view.SetContent(Rows[row], _oldPlayerPosition, _oldScoreBest);
    }
}
