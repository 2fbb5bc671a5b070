/*
 * Shows a division's records in a scrolling list, or a spinner or an error sign in its place.
 * ShowRecords keeps the rows already shown, takes missing ones from the pool or builds them, and
 * refills them all, so that row i holds record i. Surplus rows go back to a hidden pool through
 * ReleaseViewsToPool, which also ends any running animation. The two sign methods empty the list
 * the same way before they show their sign.
 */
namespace Hexhold.Rating;

/// <summary>The list of a division's records. Rows are made as needed and parked when not.</summary>
public sealed class RatingFightsTableScroller : Component
{
    private const float Spacing = 6;

    private readonly Stack<RatingFightsTableRecordView> _pooledViews = new(32);
    private readonly List<RatingFightsTableRecordView> _activeViews = new(32);
    /// <summary>
    /// Holds the rows ever made, shown or parked, in the order of their making. That order can
    /// differ from _activeViews once rows have been through the pool.
    /// </summary>
    private readonly List<RatingFightsTableRecordView> _viewsList = [];
    private RatingLoading _loadingSpinner = null!;
    private SceneObject _errorSign = null!;
    private ScrollView _scrollRect = null!;
    private RectObject _poolRectTransform = null!;

    public ScrollElementAnimator Animator { get; private init; } = null!;

    public int Count => _activeViews.Count;

    public static RatingFightsTableScroller AddTo(RectObject parent, float width, float height)
    {
        var scroll = parent.AddScrollList("Table", width, height, Spacing);
        var root = scroll.Rect;
        var error = root.AddRect("Error").Hidden();
        error.AddIcon("Icon", "icons/warning", 110).At(0, 80);
        error.AddParagraph("Text", "Popup.RatingFights.TableError", TextStyle.Heading, 760, 140).At(0, -60);
        // The two gap elements lie in the content beside the rows, so they take part in the same
        // sibling order.
        var animator = new ScrollElementAnimator
        {
            _rect = root,
            _content = scroll.Content,
            _dragParent = scroll.Viewport,
            _scrollRect = scroll,
            _spacing = Spacing,
            _animationDuration = 1.4f,
            _maxScale = 1.03f,
            _increasingHole = scroll.Content.AddRect("OpeningGap").Hidden(),
            _decreasingHole = scroll.Content.AddRect("ClosingGap").Hidden(),
        };
        return root.Add(
            new RatingFightsTableScroller
            {
                _scrollRect = scroll,
                _errorSign = error,
                _loadingSpinner = RatingLoading.AddTo(root, 120, Theme.Ink).Hidden(),
                _poolRectTransform = root.AddRect("Pool").Hidden(),
                Animator = root.Add(animator),
            }
        );
    }

    public void ShowLoadingSpinner() => ShowSign(isLoading: true);

    public void ShowErrorSign() => ShowSign(isLoading: false);

    /// <summary>Shows records, best first, scrolled to a place between 1 at the top and 0.</summary>
    public void ShowRecords(
        List<RatingFightsLeaderboard.TableRecord>? list,
        RatingLeague? currentLeague,
        float scrollNormalizedPos
    )
    {
        // Going from 10 records to 4 parks the last six rows and refills the first four; going
        // from 4 to 10 parks none, and the loop adds six.
        ReleaseViewsToPool(kept: list?.Count ?? 0);
        // With nothing to show, the rows are gone by now, and the scroll and both signs stay as
        // they were.
        if (list is null or [])
            return;

        for (var i = 0; i < list.Count; i++)
        {
            // True once the rows at hand are used up. Adding one at a time keeps the index of a
            // row equal to that of its record.
            if (i == _activeViews.Count)
                _activeViews.Add(GetPooledViewOrCreate());
            _activeViews[i].SetContent(list[i], currentLeague);

            // An animation may have left the row elsewhere.
            _activeViews[i].Object.SiblingIndex = i;
        }

        _scrollRect.Enabled = true;
        _loadingSpinner.Object.SetActive(false);
        _errorSign.SetActive(false);
        // Sends the animator's own elements behind the rows, so that they do not shift the order
        // just set.
        Animator.SetSiblingIndexToFictiveElements(int.MaxValue);
        // The normalized position is relative to the content's height, so the new rows must be
        // laid out before it is set. Stopping the movement keeps an earlier swipe from carrying
        // the list away from that place.
        Layout.Rebuild(_scrollRect.Content);
        _scrollRect.StopMovement();
        _scrollRect.NormalizedPosition = new Vector2(0, scrollNormalizedPos);
    }

    /// <summary>By the order in which the rows were made.</summary>
    public RatingFightsTableRecordView? GetViewOfIndex(int index) => _viewsList.ElementAtOrDefault(index);

    /// <summary>
    /// Null when the player is not among the records shown.
    /// </summary>
    public RatingFightsTableRecordView? GetPlayerView() => _activeViews.Find(view => view.isPlayer);

    /// <summary>Where a shown row belongs, wherever it stands at the moment.</summary>
    public int IndexOf(RatingFightsTableRecordView view) => _activeViews.IndexOf(view);

    private void ShowSign(bool isLoading)
    {
        ReleaseViewsToPool(kept: 0);
        _scrollRect.Enabled = false;
        _loadingSpinner.Object.SetActive(isLoading);
        _errorSign.SetActive(!isLoading);
    }

    /// <summary>
    /// Reuses the row parked last, if there is one. A new row is noted in _viewsList, and either
    /// kind is moved under the content.
    /// </summary>
    private RatingFightsTableRecordView GetPooledViewOrCreate()
    {
        if (!_pooledViews.TryPop(out var view))
            _viewsList.Add(view = RatingFightsTableRecordView.Template.Build());
        return _scrollRect.Content.Holding(view);
    }

    private void ReleaseViewsToPool(int kept)
    {
        // Comes before any row is parked or refilled, since the animation may be moving one of
        // them.
        Animator.FinishAnimation();
        // Rows leave from the end, so those that stay keep their index.
        while (_activeViews.Count > kept)
        {
            _pooledViews.Push(_poolRectTransform.Holding(_activeViews[^1]));
            _activeViews.RemoveAt(_activeViews.Count - 1);
        }
    }
}
