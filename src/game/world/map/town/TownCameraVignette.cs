/*
 * Slides the town camera onto one building and back, with each move tweened by the cameraman from
 * wherever the camera is now. FocusBuilding records the return point that UnfocusBuilding uses, so
 * a focus has to come first.
 */
namespace Hexhold.WorldMap;

/// <summary>Moves the town camera onto one building and back.</summary>
public sealed class TownCameraVignette : Component
{
    internal TownSceneCameraman _cameraman = null!;
    internal Curve _focusAltitudeForScreenAspect = Curve.Constant(40);
    internal EaseParameters _focusEase = new() { duration = 0.5f, ease = Ease.OutCubic };
    internal EaseParameters _unfocusEase = new() { duration = 0.4f, ease = Ease.InOutQuad };
    private VectorXYA _prevCameraPos;

    public void FocusBuilding(BuildTown buildTown)
    {
        // Read before the tween starts, because afterwards cameraXYA is already on its way to the
        // building.
        _prevCameraPos = _cameraman.cameraXYA;
        MoveTo(
            new VectorXYA(buildTown.Position.XY, _focusAltitudeForScreenAspect.Evaluate(ScreenPixels.aspect)),
            _focusEase
        );
    }

    public void UnfocusBuilding() => MoveTo(_prevCameraPos, _unfocusEase);

    private void MoveTo(VectorXYA end, EaseParameters ease) =>
        _cameraman.TweenCameraPosition(_cameraman.cameraXYA, end, ease.duration, ease.ease, null);
}
