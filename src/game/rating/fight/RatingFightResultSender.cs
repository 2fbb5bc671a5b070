namespace Hexhold.Rating;

/// <summary>Sends the results of fights to the backend, one at a time, and takes the new score from the answer.</summary>
public sealed class RatingFightResultSender(RatingFightsManager manager)
{
    private const float REQUEST_TIMEOUT_SECONDS = 60;

    private RoutineSequence? _sequence;

    /// <summary>Calls back exactly once, and at once if the result cannot be sent. Nothing is retried here.</summary>
    public void SendRatingFightResult(
        SafeBool isVictory,
        RatingFightRegisterData registerData,
        Action<RatingFightResultData> onCompleted
    )
    {
        var result = new RatingFightResultData { isVictory = isVictory, registerData = registerData };
        if (FindRefusal(registerData) is { } refusal)
        {
            result.errorCode = refusal;
            Report(result, onCompleted);
            return;
        }

        var sequence = _sequence = new RoutineSequence();
        sequence
            .setTimeoutAction(REQUEST_TIMEOUT_SECONDS, TimeOut)
            .action(() => SendRequest(sequence, result))
            .waitUntil(() => result.errorCode != RatingFightResultData.ErrorCode.NotInitialized)
            .clearTimeoutAction()
            .action(Finish)
            .RunOn(CoreManager.Instance.RoutineHelper);

        void TimeOut()
        {
            result.errorCode = RatingFightResultData.ErrorCode.ServerResponseTimeout;
            Finish();
        }

        void Finish()
        {
            sequence.Stop();
            Report(result, onCompleted);
        }
    }

    private static void Report(RatingFightResultData result, Action<RatingFightResultData> onCompleted)
    {
        if (!result.isSuccess)
            Log.Error($"SendRatingFightResult failed: error: {result.errorCode}");
        onCompleted(result);
    }

    private RatingFightResultData.ErrorCode? FindRefusal(RatingFightRegisterData fight) =>
        _sequence is { isRunning: true } ? RatingFightResultData.ErrorCode.DuplicateRequest
        : !fight.isRegistered ? RatingFightResultData.ErrorCode.NotRegisteredFight
        : !manager.serverSettings.CanSendRatingFightResult() ? RatingFightResultData.ErrorCode.SeasonIsClosed
        : null;

    private void SendRequest(RoutineSequence sequence, RatingFightResultData result)
    {
        // The answer goes into a record of its own, so that a late one leaves the reported time-out as it is.
        var answer = new RatingFightResultData { isVictory = result.isVictory, registerData = result.registerData };
        PlayFabWrapper.SendRatingFightResult(
            answer,
            () => Take(answer.errorCode),
            () => Take(RatingFightResultData.ErrorCode.NetworkOrServerError)
        );

        void Take(RatingFightResultData.ErrorCode code)
        {
            if (!sequence.isRunning)
                return;
            (result.resultPlayerScore, result.resultEnemyScore) = (answer.resultPlayerScore, answer.resultEnemyScore);
            result.errorCode = code;
            if (result.isSuccess)
                manager.SetPlayerScoreLocally(result.resultPlayerScore, result.registerData.seasonNumber);
        }
    }
}
