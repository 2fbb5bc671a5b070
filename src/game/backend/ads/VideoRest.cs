namespace Hexhold.Backend;

/// <summary>Greys a video's button while its placement rests, and counts the rest down in place of its caption.</summary>
public sealed class VideoRest : Component
{
    private const float PollSeconds = 0.25f;

    private KitButton _button = null!;
    private Label _timer = null!;
    private Countdown _timeLeft;
    private float _untilPoll;
    private bool _isResting;

    /// <summary>The video that the button shows.</summary>
    public AdLocation Location
    {
        get;
        set => (field, _untilPoll) = (value, 0);
    }

    /// <summary>For a wide button whose caption is already placed.</summary>
    public static VideoRest AddTo(KitButton button, AdLocation location = AdLocation.None)
    {
        var timer = button.Label.Rect.AddValue("Rest", "", TextStyle.Light, 0).Stretch().Hidden();
        return button.Object.Add(
            new VideoRest
            {
                _button = button,
                _timer = timer,
                Location = location,
            }
        );
    }

    protected override void LateUpdate()
    {
        _untilPoll -= Time.UnscaledDelta;
        if (_untilPoll > 0 || !AdPlacement.Placements.TryGetValue(Location, out var placement))
            return;
        _untilPoll = PollSeconds;

        var seconds = MathF.Ceiling((float)GameStart.Services.Ads.GetRestLeft(placement).TotalSeconds);
        if (_timeLeft.Changed(seconds))
            _timer.Text = _timeLeft.Brief;
        if (_isResting == seconds > 0)
            return;
        _isResting = !_isResting;
        _button.interactable = _button.Label.Enabled = !_isResting;
        _timer.Object.SetActive(_isResting);
    }
}
