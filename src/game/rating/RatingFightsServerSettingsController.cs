namespace Hexhold.Rating;

/// <summary>Follows the season by the backend's clock, and asks for the next one when it is near.</summary>
public sealed class RatingFightsServerSettingsController
{
    private const float MIN_SECONDS_BETWEEN_RELOADS = 60;
    private const float RELOAD_BEFORE_NEXT_SEASON_SECONDS = 180;

    private readonly Signal _settingsChanged = new();
    private readonly Signal _seasonChanged = new();
    private PlayFabWrapper.RatingFightsServerSettings? _serverSettings;

    /// <summary>When the settings that are held were asked for. A later request must not move their clock.</summary>
    private DateTime _settingsTimestamp;
    private DateTime _reloadTimestamp;
    private DateTime _serverTimeNow;
    private bool _isDownloading;

    public RatingFightsServerSettingsController() => Streams.EveryUpdate.Subscribe(_ => UpdateSeasonState());

    /// <summary>0 while no settings are known.</summary>
    public SafeInt32 seasonNumber { get; private set; }
    public SeasonState seasonState { get; private set; }

    /// <summary>After every attempt to load, whatever came of it.</summary>
    public Observable<Nothing> settingsChanged => _settingsChanged;

    /// <summary>The state or the number has changed.</summary>
    public Observable<Nothing> seasonChanged => _seasonChanged;

    public bool isValid => _serverSettings is not null;
    public bool isSeasonOpen => seasonState == SeasonState.Open;
    public bool isSeasonNotStarted => seasonState == SeasonState.NotStarted;
    public bool isSeasonClosed => seasonState is SeasonState.Finished or SeasonState.NotStarted;

    public void OnPlayfabConnected() => TryReload(force: true);

    /// <summary>True if a request went out.</summary>
    public bool TryReload(bool force)
    {
        if (!PlayFabWrapper.IsLoggedIn || _isDownloading)
            return false;

        // A clock that was set back must not hold reloads off until it has caught up.
        if (!force && Math.Abs((Clock.UtcNow - _reloadTimestamp).TotalSeconds) <= MIN_SECONDS_BETWEEN_RELOADS)
            return false;

        _isDownloading = true;
        _reloadTimestamp = Clock.UtcNow;
        PlayFabWrapper.GetRatingFightsSettings(FinishReload, () => FinishReload(null));
        return true;
    }

    /// <summary>The time until an open season ends or the next one starts; the progress is that of an open season.</summary>
    public bool TryGetStateRemainingTime(out double secondsLeft, out float progress01)
    {
        (secondsLeft, progress01) = (0, 0);
        if (_serverSettings is not { } season)
            return false;

        var until = seasonState switch
        {
            SeasonState.Open => season.seasonEndTime,
            SeasonState.NotStarted => season.seasonStartTime,
            _ => season.seasonEndTime.AddMinutes(season.minutesFromEndToNextSeason),
        };
        secondsLeft = (until - _serverTimeNow).TotalSeconds;
        if (isSeasonOpen)
            progress01 = (float)(1 - secondsLeft / (season.seasonEndTime - season.seasonStartTime).TotalSeconds);
        return secondsLeft >= 0;
    }

    /// <summary>A fight that ends just after its season still counts; the last minute is left for the way there.</summary>
    public bool CanSendRatingFightResult() =>
        _serverSettings is { } season
        && _serverTimeNow >= season.seasonStartTime
        && _serverTimeNow < season.seasonEndTime.AddMinutes(season.minutesToAcceptFightResult - 1);

    public SeasonState GetSeasonState() =>
        _serverSettings is not { } season ? SeasonState.Unknown
        : _serverTimeNow < season.seasonStartTime ? SeasonState.NotStarted
        : _serverTimeNow < season.seasonEndTime ? SeasonState.Open
        : SeasonState.Finished;

    public DateTime GetServerTimeFromLocal() =>
        (_serverSettings ?? throw new InvalidOperationException("The season is not known yet")).nowTime
        + (Clock.UtcNow - _settingsTimestamp);

    public void UpdateSeasonState()
    {
        var (oldState, oldNumber) = (seasonState, (int)seasonNumber);
        _serverTimeNow = isValid ? GetServerTimeFromLocal() : default;
        seasonNumber = _serverSettings?.seasonNumber ?? 0;
        seasonState = GetSeasonState();
        if (seasonState != oldState || seasonNumber != oldNumber)
            _seasonChanged.OnNext();

        if (NeedsReload())
            TryReload(force: false);
    }

    private bool NeedsReload()
    {
        TryGetStateRemainingTime(out var secondsLeft, out _);
        return seasonState switch
        {
            SeasonState.Unknown => true,
            SeasonState.Finished => secondsLeft <= RELOAD_BEFORE_NEXT_SEASON_SECONDS,

            // No season is announced this early: the clock has been set back.
            SeasonState.NotStarted => secondsLeft > RELOAD_BEFORE_NEXT_SEASON_SECONDS,
            _ => false,
        };
    }

    private void FinishReload(PlayFabWrapper.RatingFightsServerSettings? settings)
    {
        (_isDownloading, _serverSettings, _settingsTimestamp) = (false, settings, _reloadTimestamp);
        UpdateSeasonState();
        _settingsChanged.OnNext();
    }
}
