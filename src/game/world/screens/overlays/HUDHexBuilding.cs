/*
 * Shows how far a building site has come. ShowOver reuses the overlay already open over the hex or
 * opens one, and the base class then calls Refresh each frame until IsNeeded turns false.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a construction site: its progress and the time left.</summary>
public sealed partial class HUDHexBuilding : HexOverlay
{
    private UIProgressBar _slider = null!;
    private float _time;
    private Countdown _timeLeft;

    public static void ShowOver(Hex hex) => FindOrShow<HUDHexBuilding>(hex).Init(hex);

    public void Init(Hex hex)
    {
        _hex = hex;
        // The full length is read once; only the timer is read every frame.
        _time = hex.buildMap!.buildData.buildLevel.constructionTime;
    }

    private protected override float? MarkHeight => 0;

    private protected override bool IsNeeded(Hex hex) => hex.buildStatus == BuildStatus.Building;

    private protected override void Refresh(Hex hex)
    {
        var timer = hex.buildMap!.timer;
        // With 15 of 60 seconds left the bar stands at 0.75.
        _slider.value = 1 - Numerals.Share(timer, _time);
        if (_timeLeft.Changed(timer))
            _slider.text = _timeLeft.Hours;
    }
}
