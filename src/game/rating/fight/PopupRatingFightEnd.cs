/*
 * Shows the outcome while the result is sent, then the change in both scores, and leads back to
 * the world scene. Two things run side by side: the intro, which ends in the title and the crown,
 * and the request, whose answer lands in _fightResult. The sequence in Init joins them, lets
 * HandleErrorIfNeeded deal with a failure, and either shows the scores or starts over with a new
 * request. InitWhenNetworkError is the other way in, sends nothing and ends in a reconnect. Call
 * one of the two after creation, as OnCreate fetches the sender.
 */
using ErrorCode = Hexhold.Rating.RatingFightResultData.ErrorCode;

namespace Hexhold.Rating;

/// <summary>Ends a rating fight: crowns the winner, hands the result in and shows what it did to both scores.</summary>
public sealed partial class PopupRatingFightEnd : PopupBase
{
    private const float SkipSpeed = 10;
    private const float StepSeconds = 0.2f;

    private SceneObject _playerCrownObject = null!;
    private SceneObject _enemyCrownObject = null!;
    private UIViewerPlayer _playerViewer = null!;
    private UIViewerPlayer _enemyViewer = null!;
    private Label _playerScoreDelta = null!;
    private Label _enemyScoreDelta = null!;
    private VersusIntro _popupOpenAnim = null!;
    private SceneObject _spinnerObject = null!;
    private SceneObject _VSObject = null!;
    private SceneObject _buttonContinue = null!;
    private SceneObject _victoryTitle = null!;
    private SceneObject _defeatTitle = null!;

    private RatingFightResultSender _sender = null!;
    private RatingFightRegisterData _registerData = null!;
    /// <summary>
    /// Null while a request is under way; the sequence waits for it to be filled.
    /// </summary>
    private RatingFightResultData? _fightResult;
    private RatingFightRunner _fightRunner = null!;
    /// <summary>
    /// Must be set before the intro ends, because the title, the crown and the sound are chosen by
    /// it.
    /// </summary>
    private bool _isWin;
    private bool _isPopupOpenAnimCompleted;
    private bool _isCrownAnimCompleted;

    /// <summary>
    /// The crown starts only when the intro is over, so the second flag is the last to turn true.
    /// Neither is reset, so a retry waits for the answer alone.
    /// </summary>
    private bool AreInitialAnimsCompleted => _isPopupOpenAnimCompleted && _isCrownAnimCompleted;

    public void Init(
        bool isWin,
        ProfileModel enemyProfile,
        RatingFightRegisterData registerData,
        RatingFightRunner fightRunner
    )
    {
        _fightRunner = fightRunner;
        ShowSides(isWin, enemyProfile, registerData);

        // On the core, because a message switches this popup off while it is shown.
        var sequence = new RoutineSequence()
            .action(RequestResult)
            .waitUntil(() => AreInitialAnimsCompleted && _fightResult is not null)
            .waitForCallback(HandleErrorIfNeeded)
            .stopIf(TryShowFightResult)
            .restart()
            .RunOn(CoreManager.Instance.RoutineHelper);
        OnCloseEnd.Subscribe(_ =>
        {
            // The sequence runs on the core and would outlive the popup, so it has to be stopped
            // by hand.
            sequence.Stop();
            SceneLoader.LoadWorldScene(false, PopupRatingFights.ShowAfterFight);
        });
    }

    /// <summary>Nothing can be sent, so it shows the defeat that the backend will book at the next login.</summary>
    public void InitWhenNetworkError(ProfileModel enemyProfile, RatingFightRegisterData registerData)
    {
        // _fightRunner stays null on this path, so nothing that reports analytics, such as Tell or
        // TryShowFightResult, may be called from it.
        ShowSides(isWin: false, enemyProfile, registerData);
        // The changes come from the scores registered for a defeat: a player at 1200 with 1180
        // registered sees -20.
        new RoutineSequence()
            .waitUntil(() => AreInitialAnimsCompleted)
            .action(() =>
                ShowScoreDeltas(
                    (int)registerData.playerScoreWhenPlayerDefeated - registerData.playerScore,
                    (int)registerData.enemyScoreWhenPlayerDefeated - registerData.enemyScore
                )
            )
            .RunOn(this);
        OnCloseEnd.Subscribe(_ => CoreManager.Instance.ServerManager.Reconnect());
    }

    public void OnPopupOpenAnimCompleted()
    {
        // Disabling the intro also makes further taps on the skip area do nothing, since
        // ClickOnSkipOpenAnim checks this flag.
        _popupOpenAnim.Enabled = false;
        _isPopupOpenAnimCompleted = true;
        (_isWin ? _victoryTitle : _defeatTitle).PopIn();
        (_isWin ? _playerCrownObject : _enemyCrownObject).PopIn().OnComplete(OnCrownAnimCompleted);
        Object.AddSound(_isWin ? "victory" : "defeat").Play();
    }

    public void OnCrownAnimCompleted() => _isCrownAnimCompleted = true;

    public void ClickOnSkipOpenAnim()
    {
        // A tap does not cut the intro off but plays it at ten times the speed, so its completion
        // callback still comes.
        if (_popupOpenAnim.Enabled)
            _popupOpenAnim.AnimSpeed = SkipSpeed;
    }

    public void ClickOnContinue() => Close();

    protected override void OnCreate()
    {
        _attributes.IsCloseByTap = false;
        _sender = CoreManager.Instance.RatingFightsManager.fightResultSender;
        SoundManager.StopAllSounds();
    }

    /// <summary>
    /// A change of 25 reads "+25" in the good colour and one of -12 reads "-12" in the bad one.
    /// Zero leaves the label hidden.
    /// </summary>
    private static void ShowDelta(Label label, int delta)
    {
        if (delta == 0)
            return;
        (label.Text, label.Color) = delta > 0 ? ($"+{delta}", Theme.Good) : ($"{delta}", Theme.Bad);
        label.Object.PopIn();
    }

    private void ShowSides(bool isWin, ProfileModel enemyProfile, RatingFightRegisterData registerData)
    {
        (_isWin, _registerData) = (isWin, registerData);

        // The card keeps the score from before the result, to which the change is shown.
        _playerViewer.SetCurrentPlayer();
        // A successful send sets the player's score locally, and a card that still followed the
        // model would jump to the new score.
        _playerViewer.UnfollowModel();
        _enemyViewer.SetModel(enemyProfile);
    }

    private void RequestResult()
    {
        // On a retry the failed answer is still here, and the sequence would take it for the new
        // one if it were not cleared first.
        _fightResult = null;
        _sender.SendRatingFightResult(_isWin, _registerData, result => _fightResult = result);
    }

    /// <summary>
    /// Calls onHandled when the sequence may go on, which for a notice is after the player has
    /// closed it. What happens next depends on the error code left in _fightResult: NoError shows
    /// the scores, anything else sends the result again.
    /// </summary>
    private void HandleErrorIfNeeded(Action onHandled)
    {
        switch (_fightResult!.errorCode)
        {
            case ErrorCode.NoError:
                onHandled();
                break;
            // The error code is left as it is, so TryShowFightResult returns false and the
            // sequence restarts with a new request.
            case ErrorCode.NetworkOrServerError or ErrorCode.ServerResponseTimeout:
                Tell(BattleStateIds.End_InternetLost, "Popup.RatingFightEnd.NetworkError", "Button.Retry", onHandled);
                break;
            // Asking again would not help here, so the fight ends without a notice and with both
            // scores unchanged.
            case ErrorCode.DuplicateRequest or ErrorCode.NotRegisteredFight:
                Log.Error($"Error ignored: {_fightResult.errorCode}");
                KeepScores();
                break;
            case ErrorCode.SeasonIsClosed:
                Tell(BattleStateIds.End_SeasonClosed, "Popup.RatingFightEnd.SeasonIsClosed", "Popup.Ok", KeepScores);
                break;
            case ErrorCode.WrongFightID:
                Tell(BattleStateIds.End_WrongFightID, "Popup.RatingFightEnd.WrongFightID", "Popup.Ok", KeepScores);
                break;
            default:
                throw new NotImplementedException($"{_fightResult.errorCode}");
        }

        // Turns a final refusal into a success with the scores from before the fight. Both changes
        // are then zero, and the sequence ends instead of asking again.
        void KeepScores()
        {
            _fightResult.errorCode = ErrorCode.NoError;
            _fightResult.resultPlayerScore = _registerData.playerScore;
            _fightResult.resultEnemyScore = _registerData.enemyScore;
            onHandled();
        }
    }

    private void Tell(BattleStateIds stateId, string textKey, string buttonKey, Action onClosed)
    {
        // Reported with zero changes, as no score has moved. If the scores are kept afterwards,
        // TryShowFightResult reports an ordinary End as well.
        _fightRunner.SendAnalyticsEvent_RatingFightEnd(stateId, 0, 0);
        RatingKit.ShowNotice(textKey, buttonKey, onClosed);
    }

    /// <summary>
    /// Returning true stops the sequence; false lets it run on into its restart.
    /// </summary>
    private bool TryShowFightResult()
    {
        if (!_fightResult!.isSuccess)
            return false;
        // Measured against the registered score, not the current one, which the sender has already
        // updated: 1200 registered and 1225 returned give 25.
        var playerDelta = (int)_fightResult.resultPlayerScore - _registerData.playerScore;
        var enemyDelta = (int)_fightResult.resultEnemyScore - _registerData.enemyScore;
        _fightRunner.SendAnalyticsEvent_RatingFightEnd(BattleStateIds.End, playerDelta, enemyDelta);
        ShowScoreDeltas(playerDelta, enemyDelta);
        return true;
    }

    private void ShowScoreDeltas(int playerDelta, int enemyDelta)
    {
        _spinnerObject.SetActive(false);
        _VSObject.PopIn();
        // The changes follow the swords after 0.2 seconds, and the button follows them after
        // another 0.2. If both changes are zero there is nothing to read, so the button comes
        // without the second pause.
        new RoutineSequence()
            .waitForSecondsRealtime(StepSeconds)
            .action(() =>
            {
                ShowDelta(_playerScoreDelta, playerDelta);
                ShowDelta(_enemyScoreDelta, enemyDelta);
            })
            .waitForSecondsRealtime(playerDelta == 0 && enemyDelta == 0 ? 0 : StepSeconds)
            .action(() => _buttonContinue.SetActive(true))
            .RunOn(this);
    }
}
