namespace Hexhold.Campaigns;

/// <summary>Fills a leaderboard from the backend, else from the cache, with the player where their score now belongs.</summary>
public sealed class LeaderboardBuilder(
    string leaderboardName,
    bool isFriend,
    LeaderboardModel targetModel,
    ProfileModel playerProfile,
    int currentScores
)
{
    public const int LeaderboardSize = 100;

    /// <summary>Each subscription downloads the rows, and gets one result.</summary>
    /// <param name="forcedLoading">Without an answer, reads the cached file even if rows are at hand.</param>
    public Observable<Result> LeaderboardObservable(bool forcedLoading) =>
        Observable.Create<Result>(observer =>
        {
            Download(isAnswered =>
            {
                if (!isAnswered && (targetModel.Value is null || forcedLoading))
                    targetModel.Load();
                targetModel.Value ??= OnlyMe();
                targetModel.CorrectMe(currentScores);
                observer.OnNext(new Result(targetModel, IsCashed: !isAnswered));
                observer.OnCompleted();
            });
            return Disposable.Empty;
        });

    private void Download(Action<bool> done) =>
        PlayFabWrapper.GetLeaderboardAroundPlayer(
            leaderboardName,
            LeaderboardSize,
            isFriend,
            getAllStatistics: false,
            entries =>
            {
                if (entries is not null)
                    targetModel.Value = entries.Count > 0 ? Convert(entries) : OnlyMe();
                done(entries is not null);
            }
        );

    private List<RatedPlayerModel> OnlyMe() =>
        [new(true, 0, playerProfile.Username.Value, currentScores) { Avatar = playerProfile.Avatar.Value }];

    private List<RatedPlayerModel> Convert(IReadOnlyList<LeaderboardEntry> entries) => [.. entries.Select(RowOf)];

    private RatedPlayerModel RowOf(LeaderboardEntry entry)
    {
        if (entry.PlayFabId != PlayFabWrapper.PlayFabId)
            return new(false, entry.Position, entry.DisplayName, entry.StatValue) { AvatarUrl = entry.AvatarUrl };

        // The backend counts avatars and frames from 0.
        var avatar = playerProfile.AvatarId.Value - ItemIds.FirstAvatar;
        var frame = playerProfile.FrameId.Value - ItemIds.FirstFrame;
        return new(true, entry.Position, playerProfile.Username.Value, entry.StatValue)
        {
            AvatarUrl = $" &{avatar}&{frame}",
        };
    }

    /// <param name="Model">The filled leaderboard.</param>
    /// <param name="IsCashed">The backend gave no answer, so the rows may be old.</param>
    public sealed record Result(LeaderboardModel Model, bool IsCashed);
}
