/*
 * Follows one hex's construction: Init stores the hex and the level's full building time, and
 * LateUpdate turns the remaining time into a bar, a text and current prices. The two skip methods
 * pass the same hex on to SpeedUpInGame, so Init has to come before any press.
 */
namespace Hexhold.WorldScreens;

/// <summary>A construction's timer with its two speed-ups: a video and crystals.</summary>
public sealed partial class SpeedUpPanel : Component
{
    private UIProgressBar _progressTimer = null!;
    private UIButton _buttonAds = null!;
    private VideoRest _videoRest = null!;
    private Label _labelSpeedUpCrystals = null!;
    private Hex? _hex;
    private float _timeBuilding;
    private bool _countsDays;
    private Countdown _timeLeft;

    public void Init(Hex hex, bool countsDays)
    {
        _hex = hex;
        _countsDays = countsDays;
        _videoRest.Location = AdController.GetAdLocationForBuildSpeedUp(hex.buildType);
        // Requires a hex with a building; LateUpdate, by contrast, tolerates its absence.
        _timeBuilding = hex.buildMap!.buildData.buildLevel.constructionTime;
    }

    public void SkipTimerByAds() => SpeedUpInGame.SkipTimeBuildingByAds(_hex!);

    public void SkipTimerByCrystals() => SpeedUpInGame.SkipTimeBuildingByCrystals(_hex!);

    protected override void LateUpdate()
    {
        if (_hex.OrNull()?.buildMap is not { } building)
            return;
        // The timer holds what is left, hence the subtraction: 30 left of 120 fills 0.75.
        _progressTimer.value = 1 - Numerals.Share(building.timer, _timeBuilding);
        // The bar moves every frame, but texts, prices and ad readiness are renewed only when the
        // countdown reports a change.
        if (!_timeLeft.Changed(building.timer))
            return;

        _progressTimer.text = _countsDays ? _timeLeft.Days : _timeLeft.Hours;
        _buttonAds.color = SpeedUpInGame.GetReadyAds(_hex!) ? UIColor.Blue : UIColor.Gray;
        _buttonAds.text = $"{Texts.Get("Popup.UnlockInfo.SpeedUpBy")} {SpeedUpInGame.GetCostAdsBuilding(_hex!)}%";
        _labelSpeedUpCrystals.Text = Numerals.Of(SpeedUpInGame.GetCostCrystalsBuilding(_hex!));
    }
}
