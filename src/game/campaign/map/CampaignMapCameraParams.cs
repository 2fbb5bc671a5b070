namespace Hexhold.Campaigns;

/// <summary>The limits and the feel of a <see cref="CameramanBase"/> rig.</summary>
public sealed class CampaignMapCameraParams
{
    /// <summary>The node that is pitched about its x axis.</summary>
    public required SceneObject rotationTransform;

    /// <summary>Its bounds are the map's extent.</summary>
    public required Renderer boundingQuad;

    public float minAltitude = 40;
    public float defaultAltitude = 60;
    public float maxAltitude = 120;

    /// <summary>Pitch in degrees by altitude.</summary>
    public Curve pitchAngleCurve = Curve.Constant(0);

    public float dragFollowSpeed = 10;
    public float anchorFollowSpeed = 3;
    public float inertiaOnDragEnd = 10;
    public float multiTouchZoomSpeed = 10;
    public float mouseWheelZoomSpeed = -2;

    /// <summary>How far a drag may pull past the edge, in world units.</summary>
    public float dragElasticSize = 2;

    /// <summary>How far a pinch may pull past the altitude limits, in percent.</summary>
    public float zoomElasticSize = 5;

    /// <summary>For a mouse over one picture. Nothing lies beyond it, so the view may not stretch past its edge.</summary>
    public static CampaignMapCameraParams OverPainting(
        SceneObject pitch,
        Renderer painting,
        float minAltitude,
        float maxAltitude
    ) =>
        new()
        {
            rotationTransform = pitch,
            boundingQuad = painting,
            minAltitude = minAltitude,
            maxAltitude = maxAltitude,
            anchorFollowSpeed = 6,
            dragFollowSpeed = 25,
            inertiaOnDragEnd = 4,
            mouseWheelZoomSpeed = -5,
            dragElasticSize = 0,
            zoomElasticSize = 0,
        };
}
