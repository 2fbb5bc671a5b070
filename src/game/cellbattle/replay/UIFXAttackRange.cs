/*
 * Animates one shot: StartFX turns the root by the sign of the distance, slides the inner panel to
 * the target, and swells then shrinks the icon on that panel. Turning, moving and scaling sit on
 * separate objects, so none disturbs another.
 */
namespace Hexhold.CellBattle;

/// <summary>The arrows of a troop or a tower on their way.</summary>
public sealed class UIFXAttackRange : Component
{
    public static readonly Template<UIFXAttackRange> Template = new(() =>
    {
        var root = new RectObject("Shot");
        var panel = root.AddRect("Flight");
        return root.Add(
            new UIFXAttackRange { _panel = panel, _image = panel.AddIcon("Arrows", "cellbattle/arrows", 170f).Object }
        );
    });

    private const float FlightSeconds = 0.2f;
    private static readonly Vector3 Small = new(0.5f, 0.5f, 1f);

    private SceneObject _panel = null!;
    private SceneObject _image = null!;

    /// <param name="distance">Above 0 when the target stands to the left.</param>
    public void StartFX(float distance, Vector3 targetPoint)
    {
        const float half = FlightSeconds / 2;
        Object.LocalAngle = distance > 0 ? 90f : -90f;
        _panel.TweenPosition(targetPoint, FlightSeconds).SetEase(Ease.Linear);
        _image.LocalScale = Small;
        _image.TweenScale(1f, half).SetEase(Ease.OutSine);
        // The delay equals the growing phase: 0.5 to 1 until 0.1 s, then back to 0.5 at 0.2 s,
        // just as the flight ends.
        _image.TweenScale(Small, half).SetEase(Ease.InSine).SetDelay(half);
        Object.Destroy(1f);
    }
}
