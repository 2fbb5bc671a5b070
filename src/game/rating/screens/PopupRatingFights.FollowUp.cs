/*
 * Plays the follow-up of the screen in a fixed order and decides which rewards are due.
 * RunChildPopups blocks input, shows a division reward, animates the score and the row, shows a
 * season reward, and then stores the progress. The steps compare the server's values with the
 * stored ones in _playerProgress, so UpdateProgress has to come after them. After a fight
 * SetLastRecord must have run before, as it puts row and bar where the animations start.
 */
namespace Hexhold.Rating;

// What the screen has to tell when it opens: a new division, the row's move, and the reward of a past season.
public sealed partial class PopupRatingFights
{
    private const float LeagueFadeSeconds = 0.5f;

    /// <summary>The player's row as it was when the last fight started.</summary>
    private static RatingFightsLeaderboard.TableRecord? _lastRecord;
    /// <summary>
    /// Set when a reward is due while another popup is in front; Update then tries again each
    /// frame.
    /// </summary>
    private bool _pendingShowSeasonRewardPopup;

    /// <summary>
    /// A season of 0 from the server counts as no fight yet.
    /// </summary>
    private bool HasFought => _manager.hasPlayerValuesFromServer && _manager.playerSeasonFromServer.Value > 0;

    /// <summary>
    /// The position is read at the call; the callback brings back the emblem that
    /// ShowLeagueRewardPopup faded out.
    /// </summary>
    public LeagueIconTarget GetLeagueIconTarget() =>
        new(
            _playerLeagueIcon.Rect.ScreenRect.Center,
            _playerLeagueIcon.Object.LocalScale,
            () => _playerLeagueFader.Reset(1)
        );

    /// <summary>The row's former place and score within the division that is shown now.</summary>
    internal static (int Position, int Score) StartOfMove(
        RatingFightsLeaderboard.TableRecord last,
        RatingFightsLeaderboard.TableRecord now
    ) =>
        (now.league, now.divisionInLeague).CompareTo((last.league, last.divisionInLeague)) switch
        {
            < 0 => (RatingFightsLeaderboard.NUM_POSITIONS_IN_DIVISION, 0),
            > 0 => (0, 0),
            _ => (last.positionInDivision, last.scoreInDivision),
        };

    private void RunChildPopups(bool isAfterFight)
    {
        var sequence = new RoutineSequence().action(() => _popupCanvasGroup.Interactable = false);
        if (isAfterFight || HasUnclaimedPromotion())
            sequence.waitForCallback(ShowLeagueRewardPopup);
        if (isAfterFight)
            sequence.action(AnimateScoreInTableHeader).action(AnimateTableRecordView);

        // On the core: a popup that covers this one would end the sequence, and leave the screen deaf.
        sequence
            .waitForCallback(ShowSeasonRewardPopup)
            .action(UpdateProgress)
            .action(() =>
            {
                _popupCanvasGroup.Interactable = true;
                if (Tutor.isTutorActive)
                    Tutor.SendCustomMessage("Tutorial.PopupRatingFights.Ready");
            })
            .RunOn(CoreManager.Instance.RoutineHelper);
        // The sequence does not live on this popup, so it has to be stopped by hand.
        OnCloseStart.Subscribe(_ => sequence.Stop());
    }

    /// <summary>The game was closed between a win and its reward.</summary>
    private bool HasUnclaimedPromotion() =>
        HasFought
        && PlayerLeague!.ratingPointsForLeague > _playerProgress.score
        && !IsReached(PlayerLeague, _manager.playerSeasonFromServer.Value);

    private void ShowLeagueRewardPopup(Action onCompleted)
    {
        var previous = DataManager.GetLeagueFromPoints(_playerProgress.score);
        // The stored score gives the former division. With no change the callback still has to be
        // called, or the sequence would wait for good with input off.
        if (!HasFought || previous == PlayerLeague)
        {
            onCompleted();
            return;
        }

        _playerLeagueFader.FadeOut(LeagueFadeSeconds);
        var popup = PopupManager.ShowPopup<PopupRatingReward>();
        popup.InitLeagueLayout(_manager.playerSeasonFromServer.Value, PlayerLeague!, previous, this);
        AfterClosing(popup, () => DrawRewardCells(_leagueForRewardPanel.Value), onCompleted);
    }

    private void ShowSeasonRewardPopup(Action? onCompleted)
    {
        var isDue = MayGiveSeasonReward(out var playerSeason);
        _pendingShowSeasonRewardPopup = isDue && !PopupManager.IsFrontPopup(this);
        if (!isDue || _pendingShowSeasonRewardPopup)
        {
            // A postponed reward must not hold up the sequence, so it completes here too.
            onCompleted?.Invoke();
            return;
        }

        var popup = PopupManager.ShowPopup<PopupRatingReward>();
        popup.InitSeasonLayout(playerSeason, PlayerLeague!, this);
        AfterClosing(popup, EnterNewSeason, onCompleted);
    }

    private void AfterClosing(PopupRatingReward popup, Action redraw, Action? onCompleted) =>
        popup.OnCloseEnd.Subscribe(_ =>
        {
            // A closing screen has nothing to redraw, and its sequence is stopped anyway.
            if (IsClosing)
                return;
            redraw();
            onCompleted?.Invoke();
        });

    private void EnterNewSeason()
    {
        // The new values come first, since table and reward panel are both drawn from them.
        _manager.UpdatePlayerValuesFromLeaderboard();
        TurnEyeOff();
        _leagueForRewardPanel.Value = _manager.GetNextLeagueForPlayer();
    }

    /// <summary>A season's reward is due once a later season has opened.</summary>
    private bool MayGiveSeasonReward(out int playerSeason)
    {
        playerSeason = _manager.playerSeasonFromServer.Value;
        // A player of season 4 is due in season 5 if that is open, and in season 6 in any state,
        // unless the reward was given already.
        var passed = (int)_serverSettings.seasonNumber - playerSeason;
        return HasFought
            && (passed > 1 || (passed == 1 && _serverSettings.isSeasonOpen))
            && !_playerProgress.IsSeasonRewardGiven(playerSeason);
    }

    /// <summary>The stored score is what the next change of division is measured from.</summary>
    private void UpdateProgress()
    {
        if (!HasFought)
            return;
        var league = PlayerLeague!;
        _playerProgress.SetLeagueReached(
            _manager.playerSeasonFromServer.Value,
            league.leagueNumber,
            league.divisionNumber
        );
        _playerProgress.SetScore(_manager.playerScoreFromServer.Value);
    }

    private void AnimateScoreInTableHeader()
    {
        int score = _manager.playerScoreFromServer.Value;
        if (!_manager.hasPlayerValuesFromServer || score == _playerProgress.score)
            return;
        // The old score is clamped into the present division. If that spans 300 to 399, a rise
        // from 280 to 320 runs from 0 to 20 on the header; the top division has no upper limit and
        // counts from 0.
        var least = PlayerLeague!.ratingPointsForLeague;
        var most = PlayerLeague.isTop ? int.MaxValue : least + RatingFightsManager.SCORE_PER_DIVISION - 1;
        var origin = OriginOfHeader(PlayerLeague);
        _tableHeader?.AnimateScore(Math.Clamp(_playerProgress.score, least, most) - origin, score - origin);
    }

    private void SetLastRecord()
    {
        if (_lastRecord is null || _tableScroller.GetPlayerView() is not { } row)
            return;
        // A change to a lower league or division number starts the row at the last place, one to a
        // higher number at the first. Places count from 1 and sibling indexes from 0, so place 7
        // is index 6.
        var (position, score) = StartOfMove(_lastRecord, PlayerRecord);
        row.Object.SiblingIndex = Math.Clamp(position - 1, 0, _tableScroller.Count - 1);
        // With an unchanged score AnimateScoreInTableHeader returns early and would leave the bar
        // at the old value.
        if (_playerProgress.score != _manager.playerScoreFromServer.Value)
            _tableHeader?.SetScoreBar(PlayerLeague!.ratingPointsForLeague + score - OriginOfHeader(PlayerLeague));
    }

    private void AnimateTableRecordView()
    {
        if (_tableScroller.GetPlayerView() is { } row)
            _tableScroller.Animator.StartAnimation(
                row.Object.SiblingIndex,
                _tableScroller.IndexOf(row),
                row.rectTransform
            );
    }

    /// <summary>Where a reward popup's emblem flies to, and what happens when it is there.</summary>
    public sealed record LeagueIconTarget(Vector2 screenPosition, Vector3 localScale, Action onTargetReached);
}
