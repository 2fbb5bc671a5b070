/*
 * Finds the marked object and its collider in the late update; the click test then sends a ray
 * from the origin camera through the screen point to the collider's plane, and asks the collider
 * whether it covers that spot. Until the first late update after enabling, the hole is inactive
 * and lets nothing through.
 */
namespace Hexhold.Tutoring;

/// <summary>Lets clicks through to the collider of a marked object. It draws nothing.</summary>
public sealed class TutorMaskHoleCollider2D : TutorMaskHole
{
    private const int CircleSegments = 64;

    internal CameraSelector _colliderOriginCamera = new();

    private Collider2D? _collider2D;

    /// <summary>
    /// The camera passed in is not used, because the ray has to start from the one set for the
    /// collider.
    /// </summary>
    public override bool IsScreenPointInsideHole(Vector2 screenPosition, Camera? camera) =>
        LetsClicksThrough
        && _collider2D.IsAlive()
        && _colliderOriginCamera.GetCamera() is { } origin
        && origin.ScreenPointToRay(screenPosition).HitPlane(_collider2D.Bounds.Center, -Vector3.UnitZ, out var point)
        && _collider2D.OverlapPoint(point.XY);

    private protected override Vector2[] GetOutline()
    {
        switch (_collider2D.OrNull())
        {
            case BoxCollider2D { Bounds: var box }:
                return CornersOf(Engine.Rect.Between(box.Min.XY, box.Max.XY));
            case CircleCollider2D { Bounds: { Size.X: > 0 } box }:
                // Sixty-four points around the centre, so point 16 lies at 90 degrees.
                return
                [
                    .. Enumerable
                        .Range(0, CircleSegments)
                        .Select(i => box.Center.XY + box.Extents.XY * Maths.Direction(360f * i / CircleSegments)),
                ];
            case PolygonCollider2D polygon:
                Log.Warning(
                    $"{nameof(TutorMaskHoleCollider2D)}: DrawHoleGeometry not implemented for PolygonCollider2D: {polygon.Name}"
                );
                return [];
            default:
                return [];
        }
    }

    protected override void LateUpdate()
    {
        var shown = FindShown();
        isHoleActive = shown is not null;
        // A living collider is kept, and the search runs again only once it is gone.
        _collider2D = _collider2D.OrNull() ?? shown?.Get<Collider2D>();
    }
}
