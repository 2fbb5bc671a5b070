/*
 * Stands between one button and the ad service. Init connects both sides, a click asks the service
 * to show the placement, and the service's notices come back through the listener methods. These
 * compare the placement before they act, except for errors, which name none and are passed on as
 * Failed. Init has to run before anything else, since it fills the fields that the other methods
 * use.
 */
namespace Hexhold.Backend;

/// <summary>Makes the button that it sits on show a rewarded video, and hears how that went.</summary>
public sealed class RewardedAdsButton : Component, IAdListener
{
    private IAdService _service = null!;
    private string _placementId = "rewardedVideo";
    private ImprovedButton _button = null!;
    private Action<RewardedAdsButton> _onAdStarted = null!;
    private Action<RewardedAdsButton, ShowResult> _onAdFinished = null!;

    public AdLocation Location { get; private set; }

    public void Init(
        IAdService service,
        AdLocation location,
        Action<RewardedAdsButton> started,
        Action<RewardedAdsButton, ShowResult> finished
    )
    {
        (_service, Location, _onAdStarted, _onAdFinished) = (service, location, started, finished);
        // Throws for a location without a placement, so the caller checks first, as the adapter's
        // BindButton does.
        _placementId = AdPlacement.Placements[location];
        _button = Object.Require<ImprovedButton>();
        _button.interactable = service.IsReady(_placementId);
        _button.Clicked += ShowRewardedVideo;
        service.AddListener(this);
    }

    public void ShowRewardedVideo() => _service.Show(_placementId);

    /// <summary>Goes at once, with its click handler, so that the button can be bound anew in the same frame.</summary>
    public void Remove()
    {
        Disconnect();
        if (this.IsAlive())
            DestroyNow();
    }

    public void OnAdReady(string placementId)
    {
        // Locations can share a placement, so one notice may enable several buttons.
        if (placementId == _placementId)
            _button.interactable = true;
    }

    public void OnAdStarted(string placementId)
    {
        if (placementId == _placementId)
            _onAdStarted(this);
    }

    public void OnAdFinished(string placementId, ShowResult result)
    {
        if (placementId == _placementId)
            _onAdFinished(this, result);
    }

    public void OnAdError(string message)
    {
        Log.Error("Ad error: " + message);
        _onAdFinished(this, ShowResult.Failed);
    }

    protected override void OnDestroy() => Disconnect();

    /// <summary>
    /// Can run twice, from Remove and again from OnDestroy; taking off a click handler that is no
    /// longer there does nothing.
    /// </summary>
    private void Disconnect()
    {
        _button.Clicked -= ShowRewardedVideo;
        _service.RemoveListener(this);
    }
}
