/*
 * Shows the season, the player's division and the rewards, and leads to matchmaking. OnCreate
 * fetches the managers, Init subscribes and draws, and from then on three observable values drive
 * the drawing: _leagueForRewardPanel feeds the reward panel, _isEyeActive picks the division for
 * the table, and _leagueForTable has it drawn. Season changes and downloads arrive as events;
 * Update keeps the timer running and retries a postponed season reward. When a fight starts, the
 * player's record is kept in a static field, so that the screen opened after the fight can animate
 * from it.
 */
namespace Hexhold.Rating;

/// <summary>The main screen of rating fights: the season, the player's division, the rewards ahead and the way to a fight.</summary>
public sealed partial class PopupRatingFights : PopupBase
{
    private const string ScreenName = nameof(PopupRatingFights);
    private const float _cellsGrayoutSeconds = 1;
    /// <summary>
    /// At 1 the cells of a received reward lose all their colour, as the fader goes to 1 - 1 = 0.
    /// </summary>
    private const float _cellsGrayoutStrength = 1;

    /// <summary>So many rows at either end of a division are in sight without scrolling.</summary>
    private const int RowsAtAnEnd = 5;

    /// <summary>While it is on, the table shows the division of the reward panel.</summary>
    private readonly ObservableValue<bool> _isEyeActive = new();
    private readonly ObservableValue<RatingLeague?> _leagueForRewardPanel = new();
    private readonly ObservableValue<RatingLeague?> _leagueForTable = new();
    private RatingFightsManager _manager = null!;
    private RatingFightsServerSettingsController _serverSettings = null!;
    private RatingFightsLeaderboard _leaderboard = null!;
    private RatingFightsProgressHandler _playerProgress = null!;
    /// <summary>
    /// The header shown now, one of the three from the layout, or null when no division is shown.
    /// </summary>
    private RatingFightsTableHeaderView? _tableHeader;
    private Countdown _timer;

    private RatingLeague? PlayerLeague => _manager.playerLeagueFromServer.Value;
    private RatingFightsLeaderboard.TableRecord PlayerRecord => _leaderboard.playerInfo.TableRecord;

    /// <summary>Rewards need a world to go to, so this waits for the one that is being loaded.</summary>
    public static void ShowAfterFight() =>
        new RoutineSequence()
            .waitUntil(() => WorldStatic.instance.OrNull() is { isInitialized: true })
            .action(() =>
            {
                SceneLoader.HideSplachScreen();
                PopupManager.ShowPopup<PopupRatingFights>().Init(isAfterFight: true);
            })
            .RunOn(CoreManager.Instance.RoutineHelper);

    public void Init(bool isAfterFight)
    {
        // Both subscriptions end when closing starts, so a late download cannot redraw or open a
        // reward on a closing screen.
        _serverSettings.seasonChanged.TakeUntil(OnCloseStart).Subscribe(_ => OnSeasonChanged());
        _leaderboard.downloaded.TakeUntil(OnCloseStart).Subscribe(OnDownloaded);
        _playerAvatar.popupProfileClosed += OnProfileClosed;
        OnCloseStart.Subscribe(_ => _leagueForRewardPanel.Value = null);

        InjectPlayerData();
        // After a fight the records at hand are shown, as a download would put a spinner in place
        // of the row that is to be animated.
        if (_leaderboard.isExpired && !isAfterFight && !_leaderboard.isDownloading)
            _leaderboard.TryStartDownload();
        DrawTimerGroup();
        DrawFightButton();

        _leagueForRewardPanel.Value = _manager.GetNextLeagueForPlayer();
        _leagueForRewardPanel.Subscribe(DrawRewardPanel).AddTo(this);
        // The eye goes before the table, since DrawEye chooses the division that DrawTable draws.
        _isEyeActive.Subscribe(DrawEye).AddTo(this);
        _leagueForTable.Subscribe(DrawTable).AddTo(this);

        // Needs the player's row from the table drawn above, and has to precede the animations
        // that start from it.
        if (isAfterFight)
            SetLastRecord();
        RunChildPopups(isAfterFight);
    }

    public void ClickOnFight()
    {
        // DrawFightButton disables the button in this state, so reaching this is logged as an
        // error.
        if (!_serverSettings.isSeasonOpen)
        {
            Log.Error($"{ScreenName}: Button must not be interactable when season is not open");
            return;
        }

        SettleTable();
        PopupManager.ShowPopup<PopupRatingMatchMaking>().Init(OnFightStarted);
    }

    public void ClickOnPrevLeague() => TurnTo(_manager.GetPrevLeague(_leagueForRewardPanel.Value));

    public void ClickOnNextLeague() => TurnTo(_manager.GetNextLeague(_leagueForRewardPanel.Value));

    public void ClickOnEye()
    {
        // A double click would switch it back.
        if (Pointer.IsDoubleClick)
            return;
        _eyePlayer.Play();
        _isEyeActive.Value = !_isEyeActive.Value;
    }

    public void ClickOnPlayerLeague()
    {
        // During a download the table shows a spinner, and OnDownloaded turns the eye off itself.
        if (!_leaderboard.isDownloading)
            TurnEyeOff();
    }

    public void ClickOnPlayerProfile() => _tableScroller.Animator.FinishAnimation();

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = _attributes.DisableCameras = false;
        _manager = CoreManager.Instance.RatingFightsManager;
        (_serverSettings, _leaderboard, _playerProgress) = (
            _manager.serverSettings,
            _manager.leaderboard,
            _manager.playerProgress
        );
        InventoryEvents.InventoryItemSelect.Subscribe(DescribeReward);
    }

    protected override void Update()
    {
        DrawRemainingTime();
        // ShowSeasonRewardPopup clears the flag itself as soon as this popup is in front or the
        // reward is no longer due.
        if (_pendingShowSeasonRewardPopup)
            ShowSeasonRewardPopup(null);
    }

    /// <summary>
    /// 1 is the top of the table and 0 the bottom. With 30 rows, place 5 gives 1, place 12 gives 1
    /// - 12/30 = 0.6, and place 25 gives 0.
    /// </summary>
    private static float ScrollPositionOf(int position, int rows) =>
        position <= RowsAtAnEnd ? 1
        : position < rows - RowsAtAnEnd ? 1 - (float)position / rows
        : 0;

    /// <summary>The score from which a division's header counts: the top's shows them all.</summary>
    private static int OriginOfHeader(RatingLeague? league) =>
        league is { isTop: false } ? league.ratingPointsForLeague : 0;

    private void OnSeasonChanged()
    {
        DrawTimerGroup();
        DrawFightButton();
        ShowSeasonRewardPopup(null);
    }

    private void OnDownloaded(bool isSuccess)
    {
        if (isSuccess)
        {
            InjectPlayerData();
            _leagueForRewardPanel.Value = _manager.GetNextLeagueForPlayer();

            // A fight would overwrite the season for which a reward may have just turned out to be due.
            ShowSeasonRewardPopup(null);
        }
        // Also after a failure, so that the spinner gives way to the records at hand or to the
        // error sign.
        TurnEyeOff();
        DrawFightButton();
    }

    private void DescribeReward(UIInventoryCell? cell)
    {
        // Lets through cells of this screen with an item in them; null and other inventories'
        // cells are ignored.
        if (cell is { item: { } item } && _rewardCells.Contains(cell))
        {
            SettleTable();
            ItemPopups.Describe(item);
        }
    }

    private void OnProfileClosed()
    {
        InjectPlayerData();
        // With the eye off the table shows the player's own division, where a new name or picture
        // must appear.
        if (!_isEyeActive.Value)
            DrawTable(_leagueForTable.Value);
    }

    private void OnFightStarted()
    {
        // A copy, since the live record is written to in place, and a static one, since this popup
        // is closed before the fight.
        _lastRecord = PlayerRecord.Clone();
        CloseImmediately();
        PopupManager.ClosePopups<HUDHexInfo>();
        PopupManager.ClosePopups<HUDHexItems>();
    }

    /// <summary>A popup on top would leave the row and the bar where their animations happen to be.</summary>
    private void SettleTable()
    {
        _tableScroller.Animator.FinishAnimation();
        DrawHeader(_leagueForTable.Value);
    }

    private void TurnTo(RatingLeague? league)
    {
        // Null means there is no division in that direction, and the present one stays.
        _leagueForRewardPanel.Value = league ?? _leagueForRewardPanel.Value;
        if (_isEyeActive.Value)
            _leagueForTable.Value = _leagueForRewardPanel.Value;
    }

    /// <summary>Draws the player's division anew, even if the eye was off.</summary>
    private void TurnEyeOff() => _isEyeActive.ForceNotify(false);

    /// <summary>The backend's record of the player has neither name nor face.</summary>
    private void InjectPlayerData()
    {
        if (!_manager.hasPlayerValuesFromServer)
            return;
        var profile = CoreManager.Instance.ServerManager.ProfileController.Model;
        PlayerRecord.DisplayName = profile.Username.Value;
        PlayerRecord.ProfileAvatarId = ProfileController.ToServerAvatarId(profile.AvatarId.Value);
        PlayerRecord.ProfileFrameId = ProfileController.ToServerFrameId(profile.FrameId.Value);
    }

    private void DrawTimerGroup()
    {
        // Without a known remaining time the state counts as unknown, whatever seasonState says.
        var isKnown = _serverSettings.TryGetStateRemainingTime(out _, out _);
        // After season 7 has finished, the text announces season 8; before a season starts it
        // names that season itself.
        int season = _serverSettings.seasonNumber;
        _seasonTimeLeftText.Text = (isKnown ? _serverSettings.seasonState : SeasonState.Unknown) switch
        {
            SeasonState.Open => Texts.Format("Popup.RatingFights.SeasonEndsIn", season),
            SeasonState.NotStarted => Texts.Format("Popup.RatingFights.SeasonStartsIn", season),
            SeasonState.Finished => Texts.Format("Popup.RatingFights.SeasonStartsIn", season + 1),
            _ => Texts.Get("Popup.RatingFights.SeasonNotAvailable"),
        };
        _seasonTimerBar.Object.SetActive(_serverSettings.isSeasonOpen);
        (_seasonTimerText.Text, _timer) = ("", default);
        DrawRemainingTime();
    }

    private void DrawRemainingTime()
    {
        // Runs each frame but writes when the whole second changes: 61.9 and 61.2 both count as
        // 61.
        if (!_serverSettings.TryGetStateRemainingTime(out var left, out var progress) || !_timer.Changed((int)left))
            return;
        _seasonTimerText.Text = Helper.ConvertDateTo_Days_HHMMSS(left, false, LetterCase.LowercaseAll);
        _seasonTimerBar.Value = progress;
    }

    private void DrawFightButton() =>
        _buttonFight.Interactable = _serverSettings.isSeasonOpen && _manager.hasPlayerValuesFromServer;

    private void DrawEye(bool isActive)
    {
        _eyePressed.SetActive(isActive);
        _eyeNotPressed.SetActive(!isActive);
        // Forced, so the table is drawn anew even if the division is the same as before, as after
        // a download.
        _leagueForTable.ForceNotify(isActive ? _leagueForRewardPanel.Value : PlayerLeague);
    }

    private void DrawHeader(RatingLeague? league)
    {
        // The order matters: PlayerLeague is compared before isTop, so a top division that is not
        // the player's gets the plain header.
        _tableHeader =
            league is null ? null
            : league != PlayerLeague ? _headerNonPlayerLeague
            : league.isTop ? _headerTopLeague
            : _headerCommonLeague;
        foreach (var header in new[] { _headerTopLeague, _headerCommonLeague, _headerNonPlayerLeague })
            header.Object.SetActive(header == _tableHeader);

        // In a division that starts at 1200 a score of 1250 counts as 50; in the top division it
        // stays 1250.
        _tableHeader?.SetData(
            league,
            _manager.GetNextLeague(league),
            (int)_manager.playerScoreFromServer.Value - OriginOfHeader(league)
        );
    }

    private void DrawTable(RatingLeague? league)
    {
        DrawHeader(league);
        var records = league is null
            ? []
            : _leaderboard.GetDivisionRecords(league.leagueNumber, league.divisionNumber, includeAllFriends: true);
        // Tested first, so the spinner also replaces older records while new ones are on their
        // way.
        if (_leaderboard.isDownloading)
            _tableScroller.ShowLoadingSpinner();
        else if (records.Count == 0)
            _tableScroller.ShowErrorSign();
        else
        {
            // Another division opens at its top; the player's own is scrolled to the player's row.
            var scroll = league == PlayerLeague ? ScrollPositionOf(PlayerRecord.positionInDivision, records.Count) : 1;
            _tableScroller.ShowRecords(records, league, scroll);
            _tableUpdateFlashing.Flash();
        }
    }

    private void DrawRewardPanel(RatingLeague? league)
    {
        _rewardLeagueIcon.SetData(league);
        _rewardLeagueName.SetData(league);
        _buttonPrevLeague.Interactable = _manager.GetPrevLeague(league) is not null;
        _buttonNextLeague.Interactable = _manager.GetNextLeague(league) is not null;
        DrawRewardCells(league);
    }

    private void DrawRewardCells(RatingLeague? league)
    {
        _rewardGroup.SetActive(league is { leagueRewards.Count: > 0 });
        if (league is not { leagueRewards.Count: > 0 })
            return;

        _rewardCells.ShowRewards(league.leagueRewards, $"{ScreenName}: Bad reward in league {league}");
        var isGiven = IsReached(league, _playerProgress.seasonNumber);
        _rewardIsGivenText.SetActive(isGiven);
        // The cells are reused, so the grey left by another division has to be removed before the
        // new fade.
        _cellsSaturationFader.FadeTo(1);
        if (isGiven)
            _cellsSaturationFader.FadeTo(1 - _cellsGrayoutStrength, _cellsGrayoutSeconds);
    }

    private bool IsReached(RatingLeague league, int season) =>
        _playerProgress.IsLeagueReached(season, league.leagueNumber, league.divisionNumber);
}
