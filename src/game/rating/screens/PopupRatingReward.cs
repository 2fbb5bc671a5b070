/*
 * Shows one of four faces for a league change or a season's end, then records the event and pays
 * the rewards when the button is clicked. OnCreate fetches the progress record and hides the
 * faces, so it has to run before either Init method. Both Init methods store what the click will
 * need and go through Present; the league one also zooms the emblem in. ClickOnTakeOrOK saves and
 * pays, then CloseWithAnimation flies the emblem to its place in the parent popup and closes this
 * one.
 */
namespace Hexhold.Rating;

/// <summary>Announces a change of division or the end of a season, and hands out what is due for it.</summary>
public sealed partial class PopupRatingReward : PopupBase
{
    private const string CLASS_NAME = nameof(PopupRatingReward);

    private readonly EaseParameters _easeAppearanceScale = new(0.7f, Ease.OutBack);
    private readonly EaseParameters _easeMovement = new(0.6f, Ease.InOutQuad);
    private readonly EaseParameters _easeMovementScale = new(0.6f, Ease.InQuad);
    private Layout _layoutSeasonReward = null!;
    private Layout _layoutLeagueUpReward = null!;
    private Layout _layoutLeagueUp = null!;
    private Layout _layoutLeagueDown = null!;
    private FadeDecorator _popupFader = null!;
    private RectObject _animationCanvas = null!;
    private FadeDecorator _animationCanvasFader = null!;

    private RatingFightsProgressHandler _progress = null!;
    private RatingLeague _league = null!;
    private Layout _layout = null!;
    /// <summary>
    /// Null when the face has no rewards to give; the click then sends no items and plays no coins.
    /// </summary>
    private List<Item>? _rewardItems;
    private PopupRatingFights _parentPopup = null!;
    private bool _isSeasonReward;
    private int _seasonNumber;
    /// <summary>
    /// Stays null for a season reward, whose emblem is shown without a zoom.
    /// </summary>
    private Tween? _tweenerLeagueIconZoomIn;
    /// <summary>
    /// Raised by the first click and not lowered again.
    /// </summary>
    private bool _isClosingPopup;

    public void InitSeasonLayout(int seasonNumber, RatingLeague league, PopupRatingFights parentPopup)
    {
        (_seasonNumber, _league, _parentPopup, _isSeasonReward) = (seasonNumber, league, parentPopup, true);
        Present(_layoutSeasonReward, DataManager.GetSeasonRewards(league));
    }

    public void InitLeagueLayout(
        int seasonNumber,
        RatingLeague league,
        RatingLeague? prevLeague,
        PopupRatingFights parentPopup
    )
    {
        ArgumentNullException.ThrowIfNull(league);
        if (league == prevLeague)
            throw new InvalidOperationException($"{CLASS_NAME}: The league has not changed");
        (_seasonNumber, _league, _parentPopup) = (seasonNumber, league, parentPopup);

        // A player with no earlier league counts as rising. Otherwise ratingPointsForLeague
        // decides: going from a league at 200 to one at 300 is up, and from 300 to 200 is down.
        var isUp = prevLeague is null || prevLeague.ratingPointsForLeague < league.ratingPointsForLeague;
        var hasRewards = league.leagueRewards.Count > 0;
        if (isUp && !hasRewards)
            GameDesignError.Log($"{CLASS_NAME}: No rewards defined for league {league}");

        // Rewards belong to the first time a division is reached in a season. A rise back into one
        // already recorded shows the plain face with null rewards, so the click does not pay for
        // it again.
        if (isUp && hasRewards && !_progress.IsLeagueReached(seasonNumber, league.leagueNumber, league.divisionNumber))
            Present(_layoutLeagueUpReward, league.leagueRewards);
        else
            Present(isUp ? _layoutLeagueUp : _layoutLeagueDown, null);
        ZoomInLeagueIcon();
    }

    /// <summary>The record and the goods are saved with the same frame, so that a crash pays neither twice nor never.</summary>
    public void ClickOnTakeOrOK()
    {
        // The button can still be pressed while the closing animation runs, and a second pass
        // would send the items again.
        if (_isClosingPopup)
            return;

        if (_isSeasonReward)
            _progress.SetSeasonRewardIsGiven(_seasonNumber);
        else
            _progress.SetLeagueReached(_seasonNumber, _league.leagueNumber, _league.divisionNumber);
        foreach (var item in _rewardItems ?? [])
            if (!Item.IsNullOrEmpty(item))
                ShopEvents.AddItem.Send(item);
        if (_rewardItems is not null)
            Object.AddSound("coins").Play();
        CloseWithAnimation();
    }

    public void EnableLayout(Layout? layout)
    {
        // Null matches none of the four, so passing it hides them all.
        foreach (var each in new[] { _layoutSeasonReward, _layoutLeagueUpReward, _layoutLeagueUp, _layoutLeagueDown })
            each.RootObject.SetActive(each == layout);
    }

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = _attributes.IsCloseByTap = _attributes.DisableCameras = false;
        _progress = CoreManager.Instance.UserData.RatingFights;
        EnableLayout(null);
    }

    private void Present(Layout layout, List<Item>? rewards)
    {
        (_layout, _rewardItems) = (layout, rewards);
        // Filled before it is switched on, so a face that refuses its rewards throws while still
        // hidden.
        layout.SetData(_league, rewards);
        EnableLayout(layout);
        if (layout != _layoutLeagueDown)
            Object.AddSound("level_up").Play();
    }

    /// <summary>Lifts the emblem out of the body, which fades before it flies.</summary>
    private RectObject LiftLeagueIcon()
    {
        var icon = _layout.GetLeagueIconRectTransform();

        // Both layers fill the popup and the layout lies in their middle, so the emblem stays where it is.
        icon.SetParent(_animationCanvas, false);
        return icon;
    }

    private void ZoomInLeagueIcon()
    {
        var icon = LiftLeagueIcon();
        var shine = icon.Holding(_league.leagueBase.fxLeagueIconShine.Build());
        shine.Object.SiblingIndex = 0;
        _animationCanvasFader.AddChildDecorator(shine);
        // Cleared first and then faded in, so that emblem and shine come up together over the same
        // 0.7 seconds as the zoom.
        _animationCanvasFader.FadeOut(0f);
        _animationCanvasFader.FadeIn(_easeAppearanceScale.duration);

        // Read before the scale is zeroed, or the tween would grow from zero to zero. The value is
        // the EmblemScale set when the face was built, 2.
        var scale = icon.LocalScale;
        icon.LocalScale = Vector3.Zero;
        _tweenerLeagueIconZoomIn = icon.TweenScale(scale, _easeAppearanceScale.duration)
            .SetEase(_easeAppearanceScale)
            .SetUnscaled();
    }

    private void CloseWithAnimation()
    {
        _isClosingPopup = true;
        var target = _parentPopup.GetLeagueIconTarget();
        // The body's fade is started but not waited for, so it runs during the flight. After that
        // each step waits for the one before: the emblem lands, onTargetReached tells the parent,
        // the flight layer fades, and then the popup closes.
        new RoutineSequence()
            .action(() => _popupFader.FadeOut())
            .waitForCallback(done => MoveLeagueIcon(target, done))
            .action(target.onTargetReached)
            .waitForCallback(FadeoutLeagueIcon)
            .action(CloseImmediately)
            .RunOn(this);
    }

    private void MoveLeagueIcon(PopupRatingFights.LeagueIconTarget target, Action done)
    {
        // Brings a zoom that is still running to its end, so that two tweens do not fight over the
        // scale and the flight starts from full size.
        _tweenerLeagueIconZoomIn?.Kill(true);
        var icon = LiftLeagueIcon();
        // The sequence waits for the movement tween alone. Both last 0.6 seconds; if the scale
        // were given longer, it would still be changing when the next step starts.
        icon.TweenScale(target.localScale, _easeMovementScale.duration).SetEase(_easeMovementScale).SetUnscaled();
        // The target is given in screen space and has to be converted to the flight layer, which
        // is the emblem's parent since the lift.
        icon.TweenAnchoredPosition(_animationCanvas.ScreenToLocal(target.screenPosition), _easeMovement.duration)
            .SetEase(_easeMovement)
            .SetUnscaled()
            .OnComplete(done);
    }

    private void FadeoutLeagueIcon(Action done) => _animationCanvasFader.FadeOut(done);
}
