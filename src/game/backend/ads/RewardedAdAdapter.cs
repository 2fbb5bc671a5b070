/*
 * Links a location's button to a video and to the action that pays for it. BindButton puts a
 * RewardedAdsButton on the button and remembers it by location with its reward; that component
 * calls back to OnAdStarted, which picks the reward, and then to OnAdFinished, which pays it,
 * reports the outcome and drops the binding. A binding therefore serves for one outcome, and the
 * screen must bind again to offer another video.
 */
namespace Hexhold.Backend;

/// <summary>Keeps one bound button for each location, pays the reward and reports to analytics.</summary>
public sealed class RewardedAdAdapter : IAd
{
    private const bool IsTestMode = false;

    private readonly Dictionary<AdLocation, RewardedButton> _buttons = [];
    private readonly IAdService _service;

    /// <summary>The reward of the video that started last.</summary>
    private Action? CurrentRewardedAction;

    public RewardedAdAdapter(IAdService service)
    {
        _service = service;
        service.Initialize(AppSettings.Current.adGameId, IsTestMode);
    }

    public void BindButton(AdLocation location, ImprovedButton button, Action rewardAction)
    {
        if (!AdPlacement.Placements.ContainsKey(location))
        {
            Log.Error($"Trying to show undefined ad location '{location}'");
            return;
        }
        Log.Info($"[RewardedAdAdapter] Binding button for location: {location}, button: {button.Name}");
        // The old binding has to go first: the dictionary holds one per location, and an
        // overwritten component would stay connected to its button and the service.
        UnbindButton(location);
        var binding = button.Object.Add<RewardedAdsButton>();
        binding.Init(_service, location, OnAdStarted, OnAdFinished);
        _buttons[location] = new RewardedButton(binding, rewardAction);
    }

    public void UnbindButton(AdLocation location)
    {
        Log.Info($"[RewardedAdAdapter] Unbinding button: {location}");
        if (_buttons.Remove(location, out var bound))
            bound.Button.Remove();
    }

    private void OnAdStarted(RewardedAdsButton button)
    {
        if (!_buttons.TryGetValue(button.Location, out var bound))
            return;
        CurrentRewardedAction = bound.RewardAction;
        SendAnalyticsEvent(button.Location, AdShowActionIds.AdShowBegin);
    }

    private void OnAdFinished(RewardedAdsButton button, ShowResult result)
    {
        var reward = CurrentRewardedAction;
        // Cleared before the reward runs, so a further finish without a new start pays nothing.
        CurrentRewardedAction = null;
        if (result == ShowResult.Finished)
            reward?.Invoke();
        else if (result == ShowResult.Failed)
            Log.Warning("The ad did not finish due to an error.");
        SendAnalyticsEvent(
            button.Location,
            result switch
            {
                ShowResult.Finished => AdShowActionIds.AdShowEnd,
                ShowResult.Skipped => AdShowActionIds.AdShowSkipped,
                _ => AdShowActionIds.AdShowFailed,
            }
        );
        // Comes last, because SendAnalyticsEvent stays silent once no button is bound.
        UnbindButton(button.Location);
    }

    private void SendAnalyticsEvent(AdLocation location, AdShowActionIds action)
    {
        if (_buttons.Count > 0)
            AppEventCenter.Invoke<IAdEventHandler>(handler =>
                handler.AdShowEvent(location, AdContentIds.RewardedVideo, action)
            );
    }

    private sealed record RewardedButton(RewardedAdsButton Button, Action RewardAction);
}
