/*
 * LateUpdate feeds the world's time to the countdown and copies its text to the label that Build
 * made.
 */
namespace Hexhold.WorldMap;

/// <summary>Shows the world clock.</summary>
public sealed class HUDDebug : Component
{
    public static readonly Template<HUDDebug> Template = new(Build);

    private Label _labelGameTimer = null!;
    private Countdown _clock;

    protected override void LateUpdate()
    {
        // Changed must be called first, as it takes in the new time; the text is set only when it
        // reports a change.
        if (_clock.Changed((float)World.timeGame))
            _labelGameTimer.Text = _clock.Hours;
    }

    private static HUDDebug Build()
    {
        var root = new RectObject("WorldClock").Sized(240, 56);
        return root.Add(new HUDDebug { _labelGameTimer = root.AddCounter("Time", "icons/clock", 240).label });
    }
}
