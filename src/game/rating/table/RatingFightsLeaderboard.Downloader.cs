/*
 * Runs one download at a time as a sequence: reset, start the timeout, send the requests, wait for
 * the answers, finish. The answers come as callbacks that count themselves and merge their records
 * into one table, and the wait ends when the counts agree or an error is set. Their order of
 * arrival doesn't decide which source wins, because each merge carries a priority. Success,
 * failure, timeout and cancellation all end in Stop, which reports to the caller.
 */
namespace Hexhold.Rating;

public sealed partial class RatingFightsLeaderboard
{
    /// <summary>Fills a new table from all the backend's sources at once. If one fails, the whole download does.</summary>
    public sealed class Downloader
    {
        private const int TopSize = 20;
        private const int FriendsSize = 100;

        private readonly RoutineSequence _sequence;
        private Action<bool>? _onLoaded;
        private int _requestCount;
        private int _responseCount;
        private bool _isError;

        /// <summary>
        /// The counts are compared only after RequestAll has sent everything; otherwise an early
        /// answer could make one out of one look complete.
        /// </summary>
        public Downloader() =>
            _sequence = new RoutineSequence()
                .action(Reset)
                .setTimeoutAction(DOWNLOAD_TIMEOUT_SECONDS, TimeOut)
                .action(RequestAll)
                .waitUntil(() => _responseCount == _requestCount || _isError)
                .clearTimeoutAction()
                .action(Finish);

        /// <summary>
        /// Each run begins with a new table, so one that was handed over after an earlier run isn't
        /// changed by the next.
        /// </summary>
        public LocalTable table { get; private set; } = new();
        public PlayFabWrapper.RatingFightsPlayerData? playerData { get; private set; }
        public bool isBusy => _sequence.isRunning;

        /// <summary>
        /// A player without an avatar or frame statistic gets the default of 0. IsPlayer stays
        /// false even for the player's own entry, which InsertPlayer later finds by its id.
        /// </summary>
        public static TableRecord Convert(LeaderboardEntry entry, bool isFriend) =>
            new()
            {
                PlayFabId = entry.PlayFabId,
                DisplayName = entry.DisplayName,
                Score = entry.StatValue,
                IsFriend = isFriend,
                ProfileAvatarId = entry.Statistics.GetValueOrDefault(AVATAR_STATISTIC_NAME, AVATAR_DEFAULT_VALUE),
                ProfileFrameId = entry.Statistics.GetValueOrDefault(FRAME_STATISTIC_NAME, FRAME_DEFAULT_VALUE),
            };

        /// <summary>If it starts, the callback is called exactly once.</summary>
        public bool TryStartDownload(Action<bool> onLoaded)
        {
            if (!PlayFabWrapper.IsLoggedIn || isBusy)
            {
                LogError(
                    PlayFabWrapper.IsLoggedIn
                        ? "Can't start download because it's already in progress"
                        : "Can't start download because not logged in"
                );
                return false;
            }

            _onLoaded = onLoaded;
            _sequence.RunOn(CoreManager.Instance.RoutineHelper);
            return true;
        }

        public void CancelDownload()
        {
            // An idle downloader must not stop again, since _onLoaded is still set and would be
            // called a second time.
            if (isBusy)
                Stop(isSuccess: false);
        }

        private void Reset() =>
            (table, playerData, _requestCount, _responseCount, _isError) = (new(), null, 0, 0, false);

        private void TimeOut()
        {
            LogError($"Download stopped due to timeout: {DOWNLOAD_TIMEOUT_SECONDS} seconds");
            CancelDownload();
        }

        private void RequestAll()
        {
            PlayFabWrapper.GetTitleData(JSON_TABLE_KEY, Expect<string?>(MergeServerTable));
            PlayFabWrapper.GetLeaderboard(SCORE_STATISTIC_NAME, TopSize, false, true, ExpectEntries(isFriend: false));
            // Friends are asked for only under a Facebook login, so a run expects three answers
            // or, with this one, four.
            if (PlayFabWrapper.EstablishedLoginType.Value == LoginType.Facebook)
                PlayFabWrapper.GetLeaderboardAroundPlayer(
                    SCORE_STATISTIC_NAME,
                    FriendsSize,
                    true,
                    true,
                    ExpectEntries(isFriend: true)
                );
            PlayFabWrapper.GetRatingFightsPlayerData(
                Expect<PlayFabWrapper.RatingFightsPlayerData?>(data =>
                {
                    playerData = data;
                    // Without player data the run fails even if the tables arrive, so a successful
                    // run has it.
                    _isError |= data is null;
                })
            );
        }

        /// <summary>Counts a request, and gives the callback for its answer, which is deaf once this run is over.</summary>
        private Action<T> Expect<T>(Action<T> handle)
        {
            // Taken now and compared when the answer comes, so an answer to a cancelled run can't
            // touch the counts or the table of the next.
            var run = _sequence.runNumber;
            _requestCount++;
            return answer =>
            {
                if (!_sequence.IsCurrentRunNumber(run))
                    return;
                _responseCount++;
                handle(answer);
            };
        }

        private Action<IReadOnlyList<LeaderboardEntry>?> ExpectEntries(bool isFriend) =>
            Expect<IReadOnlyList<LeaderboardEntry>?>(entries =>
            {
                if (entries is null)
                    Fail($"Can't load {SCORE_STATISTIC_NAME} {(isFriend ? "friend " : "")}leaderboard from server");
                else
                    table.MergeRecords(
                        [.. entries.Select(entry => Convert(entry, isFriend))],
                        isFriend ? TableRecord.MergePriority.Friend : TableRecord.MergePriority.TopScore
                    );
            });

        private void MergeServerTable(string? json)
        {
            if (ServerTable.CreateFromJSON(json) is { } rows)
                table.MergeServerTable(rows, TableRecord.MergePriority.Common);
            else
                Fail($"Can't load {JSON_TABLE_KEY} title data from server");
        }

        private void Fail(string message)
        {
            _isError = true;
            LogError(message);
        }

        private void Finish()
        {
            // Answers without a single record count as a failure too, which keeps an empty table
            // from replacing the cached one.
            var isSuccess = !_isError && table.Records.Count > 0;
            if (isSuccess)
                table.CreateTime = Clock.UtcNow;
            Stop(isSuccess);
        }

        private void Stop(bool isSuccess)
        {
            // The sequence stops before the callback, so that the receiver finds the downloader
            // idle and may start it again.
            _sequence.Stop();
            _onLoaded?.Invoke(isSuccess);
        }
    }
}
