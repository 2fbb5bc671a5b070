/*
 * Moves a view by touch. Each frame Update gathers the touches for Follow, which shifts this
 * component's own object for one moving finger and passes two fingers on to Zoom, which acts on
 * mainCamera. Three or more fingers do nothing.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>A bare pan and pinch for looking at a map, without limits or inertia.</summary>
public sealed class CameraPanAndZoom : Component
{
    private const float SmallestView = 0.1f;
    private const float WidestView = 179.9f;

    internal float _panSpeed = 0.01f;
    internal float _orthoZoomSpeed = 0.01f;
    internal float _perspectiveZoomSpeed = 0.01f;
    internal bool _useZAxisInsteadOfFOV = true;

    public required Camera mainCamera { get; init; }

    /// <summary>One moving finger pans, and two zoom.</summary>
    public void Follow(params ReadOnlySpan<Touch> touches)
    {
        if (touches is [{ Phase: TouchPhase.Moved } finger])
            Position += Object.Rotation * (finger.Delta * -_panSpeed).ToVector3();
        else if (touches is [var a, var b])
            Zoom(
                Vector2.Distance(a.Position - a.Delta, b.Position - b.Delta) - Vector2.Distance(a.Position, b.Position)
            );
    }

    protected override void Update()
    {
        // The buffer lives on the stack, so reading touches each frame leaves nothing for the
        // garbage collector.
        Span<Touch> touches = stackalloc Touch[Input.TouchCount];
        for (var i = 0; i < touches.Length; i++)
            touches[i] = Input.GetTouch(i);
        Follow(touches);
    }

    /// <summary>
    /// The amount is the fingers' earlier distance less the present one. Spreading them from 100 to
    /// 150 gives -50, which at a speed of 0.01 takes 0.5 off the orthographic size and so zooms in.
    /// Size and field of view are kept in range, but the move along z has no limit.
    /// </summary>
    private void Zoom(float amount)
    {
        if (mainCamera.Orthographic)
            mainCamera.OrthographicSize = MathF.Max(
                mainCamera.OrthographicSize + amount * _orthoZoomSpeed,
                SmallestView
            );
        else if (_useZAxisInsteadOfFOV)
            mainCamera.Position -= Vector3.UnitZ * (amount * _perspectiveZoomSpeed);
        else
            mainCamera.FieldOfView = Maths.Clamp(
                mainCamera.FieldOfView + amount * _perspectiveZoomSpeed,
                SmallestView,
                WidestView
            );
    }
}
