namespace Hexhold.UI;

/// <summary>Flashes several renderers and shakes an object, to draw the eye.</summary>
public sealed class FlashingUI : Component
{
    public List<FlashingRenderer> flashingSprites = [];
    public ShakingObject? shakingObject;
    public float tweenDuration = 0.2f;
    public float backDelay = 0.25f;

    public void Flash()
    {
        foreach (var sprite in flashingSprites)
            sprite.Flash(tweenDuration, backDelay);
        shakingObject?.Shake();
    }
}
