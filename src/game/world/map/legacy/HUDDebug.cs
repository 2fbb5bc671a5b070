namespace Hexhold.WorldMap;

/// <summary>Shows the world clock.</summary>
public sealed class HUDDebug : Component
{
    internal Label _labelGameTimer = null!;
    private Countdown _clock;

    protected override void LateUpdate()
    {
        if (_clock.Changed((float)World.timeGame))
            _labelGameTimer.Text = _clock.Hours;
    }
}
