namespace Hexhold.WorldMap;

/// <summary>The geometry of a <see cref="CameramanBase"/> rig over a map that lies in a plane of constant z.</summary>
public sealed class CameramanMath
{
    private readonly Camera _camera;
    private readonly CampaignMapCameraParams _params;
    private readonly Bounds _mapBounds;
    private readonly Plane _mapPlane;
    private readonly float _mapPlaneZ;

    public CameramanMath(Camera camera, CampaignMapCameraParams parameters)
    {
        _camera = camera;
        _params = parameters;
        _mapBounds = parameters.boundingQuad.Bounds;
        _mapPlaneZ = _mapBounds.Center.Z;
        _mapPlane = new Plane(-Vector3.UnitZ, _mapPlaneZ);
    }

    public Ray cameraCenterRay => _camera.ViewportPointToRay(new Vector2(0.5f, 0.5f));

    /// <summary>Where the ray's line meets the plane, even behind its origin.</summary>
    public static Vector3 GetIntersectionPoint(Plane plane, Ray ray) => ray.At(DistanceAlong(ray, plane));

    /// <summary>Clamps a value, but lets it stray past the limits by a damped amount.</summary>
    public static float ElasticClamp(float value, float min, float max, float elasticSize, bool isElasticSizeInPercents)
    {
        if (value >= min && value <= max)
            return value;

        var clamped = value < min ? min : max;
        var size = isElasticSizeInPercents ? clamped * elasticSize / 100 : elasticSize;
        if (size <= 0)
            return clamped;
        return value < min ? clamped - Damp(min - value, size) : clamped + Damp(value - max, size);
    }

    /// <summary>Rises from 0 at 0 towards 1.1 times the limit.</summary>
    public static float Damp(float value, float limit) =>
        (float)(Math.Log10(value + 3.90909) * -6.9 / (value + 3.7139292) + 1.1) * limit;

    public Ray ScreenPointToRay(Vector2 screenXY) => _camera.ScreenPointToRay(screenXY);

    public Vector3 GetScreenPointOnMap(Vector2 screenXY) => GetIntersectionPoint(_mapPlane, ScreenPointToRay(screenXY));

    /// <summary>The ray from a map point back to a camera that would see it at this viewport point.</summary>
    public Ray CreateRay(Vector3 fromMapPoint, Vector3 toViewportPoint) =>
        new(fromMapPoint, -_camera.ViewportPointToRay(toViewportPoint.XY).Direction);

    /// <summary>The ray from a map point back to a camera that would see it at this screen point.</summary>
    public Ray CreateRay(Vector3 fromMapPoint, Vector2 toScreenXY) =>
        new(fromMapPoint, -ScreenPointToRay(toScreenXY).Direction);

    /// <summary>The plane in which the camera moves at this altitude.</summary>
    public Plane CreateCameraPanPlane(float a) =>
        new(_mapPlane.Normal, _mapPlane.D + Vector3.Dot(_mapPlane.Normal, cameraCenterRay.Direction * a));

    public VectorXYA PositionToXYA(Vector3 worldPosition)
    {
        var ray = new Ray(worldPosition, cameraCenterRay.Direction);
        var distance = DistanceAlong(ray, _mapPlane);
        return distance > 0 ? new VectorXYA(ray.At(distance).XY, distance) : VectorXYA.zero;
    }

    public VectorXYA CalcCameraXYA_ByIncomingRay(Ray ray, float a) =>
        new(PositionToXYA(GetIntersectionPoint(CreateCameraPanPlane(a), ray)).xy, a);

    /// <summary>The camera position at this altitude from which the map point is seen at the screen point.</summary>
    public VectorXYA CalcCameraXYA_ByMapPointOnScreen(Vector3 mapPoint, Vector2 screenXY, float a) =>
        CalcCameraXYA_ByIncomingRay(CreateRay(mapPoint, screenXY), a);

    public float CalcPitchAngle(float a) => _params.pitchAngleCurve.Evaluate(a);

    public void ApplyCameraPitch(float a) =>
        _params.rotationTransform.LocalRotation = Maths.Euler(CalcPitchAngle(a), 0, 0);

    /// <summary>The camera positions at this altitude that show nothing but map.</summary>
    public (Vector2 Min, Vector2 Max) CalcCameraPanRect(float a)
    {
        var rotation = _params.rotationTransform.LocalRotation;
        ApplyCameraPitch(a);
        var min = CalcCameraXYA_ByIncomingRay(CreateRay(_mapBounds.Min.WithZ(_mapPlaneZ), Vector3.Zero), a);
        var max = CalcCameraXYA_ByIncomingRay(CreateRay(_mapBounds.Max.WithZ(_mapPlaneZ), new Vector3(1, 1, 0)), a);
        _params.rotationTransform.LocalRotation = rotation;
        return (min.xy, max.xy);
    }

    /// <summary>Brings a camera position within the altitude limits and the map.</summary>
    public VectorXYA AdjustCameraXYA(VectorXYA xya, bool isElastic)
    {
        var dragSlack = isElastic ? _params.dragElasticSize : 0;
        var zoomSlack = isElastic ? _params.zoomElasticSize : 0;
        var a = ElasticClamp(xya.a, _params.minAltitude, _params.maxAltitude, zoomSlack, true);
        var (min, max) = CalcCameraPanRect(a);
        return new VectorXYA(
            ElasticClamp(xya.x, min.X, max.X, dragSlack, false),
            ElasticClamp(xya.y, min.Y, max.Y, dragSlack, false),
            a
        );
    }

    private static float DistanceAlong(Ray ray, Plane plane)
    {
        var approach = Vector3.Dot(plane.Normal, ray.Direction);
        return Maths.Approximately(approach, 0) ? 0 : -Plane.DotCoordinate(plane, ray.Origin) / approach;
    }
}
