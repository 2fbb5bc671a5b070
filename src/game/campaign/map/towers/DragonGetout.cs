/*
 * Builds an animated dragon beside a tower and, when Getout is called, plays its leaving sound and
 * flies it off to a fixed point. The object is destroyed when the flight time is over, so it
 * serves for one departure.
 */
namespace Hexhold.Campaigns;

/// <summary>The dragon that hovers by a tower until its mission sets it free.</summary>
public sealed class DragonGetout : Component
{
    private const float FlightSeconds = 5;
    private const string Trigger = "getout";

    private static readonly Vector3 Horizon = new(-13, 40, 0.75f);

    public static DragonGetout AddTo(SceneObject parent)
    {
        var frames = Sprites.Frames("campaign/dragon");
        var root = parent.AddChild("Dragon");
        var figure = root.AddChild("Figure")
            .Add(
                new SpriteRenderer
                {
                    Sprite = frames[0],
                    FlipX = true,
                    SortingOrder = 2,
                }
            );
        // The tween's value can reach frames.Length itself; the modulo turns that into frame 0
        // instead of an index past the end.
        Tween Flap(float seconds) =>
            Tween
                .Value(0, frames.Length, seconds, at => figure.Sprite = frames[(int)at % frames.Length])
                .SetEase(Ease.Linear)
                .SetLoops(-1);

        // "getout" names both the trigger and the state it leads to, where the wings beat twice as
        // fast.
        figure
            .Object.Add(new Animator { DefaultState = "hover" })
            .AddState("hover", () => Flap(1.1f))
            .AddState(Trigger, () => Flap(0.55f))
            .OnTrigger(Trigger, Trigger);
        return root.Add<DragonGetout>();
    }

    public void Getout()
    {
        GetInChildren<Animator>()!.SetTrigger(Trigger);
        SoundManager.PlaySound(SoundTypes.UI, AudioClips.Get("dragon_leave"));
        Object.Destroy(FlightSeconds);
        Object.TweenPosition(Horizon, FlightSeconds).SetEase(Ease.InSine).SetUnscaled();
    }
}
