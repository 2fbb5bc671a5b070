namespace Hexhold.Engine;

/// <summary>A view of the scene along its object's +z, with x to the right and y up.</summary>
public sealed class Camera : Component
{
    /// <summary>The tag of the camera that <see cref="Main"/> finds.</summary>
    public const string MainTag = "MainCamera";

    /// <summary>The layer that no camera draws.</summary>
    public const int HiddenLayer = 22;

    private const float Near = 0.3f;
    private const float Far = 5000;

    private static readonly List<Camera> _running = [];
    private static Camera? _lastMain;

    private Matrix4x4 _view;
    private Vector2 _reach;

    /// <summary>The enabled cameras.</summary>
    public static IReadOnlyList<Camera> All => _running;

    /// <summary>The enabled camera with the main tag; failing that, the last such, while it exists.</summary>
    public static Camera? Main =>
        _lastMain = _running.Find(static camera => camera.Object.Tag == MainTag) ?? _lastMain.OrNull();

    /// <summary>An orthographic camera looks straight along z, whatever its rotation.</summary>
    public bool Orthographic { get; set; }

    /// <summary>Half the height of an orthographic view, in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The vertical angle of a perspective view, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Cameras draw from the lowest depth to the highest.</summary>
    public float Depth { get; set; }

    /// <summary>One bit for each layer that is drawn.</summary>
    public int CullingMask { get; set; } = -1;

    /// <summary>With a colour, this camera covers all that earlier ones drew.</summary>
    public Color? Background { get; set; }

    /// <summary>With a texture, the camera draws into that every frame and not onto the screen.</summary>
    public RenderTexture? TargetTexture { get; set; }

    /// <summary>The resolution at which to keep a picture of this view. It changes nothing about what is seen.</summary>
    public Vector2Int PixelSize { get; set; } = new(Screen.Width, Screen.Height);

    internal DrawList TargetList => field ??= new();

    /// <summary>Set while the camera draws into something of another shape than the screen.</summary>
    internal float? TargetAspect { get; set; }

    public float Aspect => TargetAspect ?? (float)Screen.Width / Screen.Height;

    /// <summary>Half the view's size: in world units, or for a perspective view at distance 1.</summary>
    private Vector2 Reach =>
        new Vector2(Aspect, 1) * (Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * Maths.Deg2Rad / 2));

    private Quaternion Orientation => Orthographic ? Quaternion.Identity : Object.Rotation;

    /// <summary>Builds a detached camera that draws only its canvases and whose world units are screen pixels.</summary>
    public static Camera BuildForUi(string name, float depth)
    {
        var holder = new SceneObject(name) { LocalPosition = (Screen.Size / 2).ToVector3(-10) };
        return holder.Add(
            new Camera
            {
                Orthographic = true,
                OrthographicSize = Screen.Height / 2f,
                Depth = depth,
                CullingMask = 0,
            }
        );
    }

    /// <summary>Shares of the screen's width and height, with the distance in front of the camera as z.</summary>
    public Vector3 WorldToViewportPoint(Vector3 world)
    {
        var local = Quaternion.Conjugate(Orientation) * (world - Position);
        var reach = Orthographic ? Reach : Reach * local.Z;
        return (local.XY / reach / 2 + new Vector2(0.5f)).ToVector3(local.Z);
    }

    /// <summary>The reverse of <see cref="WorldToViewportPoint"/>.</summary>
    public Vector3 ViewportToWorldPoint(Vector3 viewport)
    {
        var reach = Orthographic ? Reach : Reach * viewport.Z;
        return Position + Orientation * ((viewport.XY * 2 - Vector2.One) * reach).ToVector3(viewport.Z);
    }

    /// <summary>A screen point, with the distance in front of the camera as z.</summary>
    public Vector3 WorldToScreenPoint(Vector3 world) => WorldToViewportPoint(world) * Screen.Size.ToVector3(1);

    /// <summary>The reverse of <see cref="WorldToScreenPoint"/>.</summary>
    public Vector3 ScreenToWorldPoint(Vector3 screen) => ViewportToWorldPoint(screen / Screen.Size.ToVector3(1));

    /// <summary>The point of the plane z = 0 that lies under a screen point.</summary>
    public Vector3 ScreenToWorldPoint(Vector2 screen)
    {
        ScreenPointToRay(screen).HitPlane(Vector3.Zero, Vector3.UnitZ, out var point);
        return point.WithZ(0);
    }

    /// <summary>The ray into the world through a pixel.</summary>
    public Ray ScreenPointToRay(Vector2 screen) => ViewportPointToRay(screen / Screen.Size);

    /// <summary>The ray into the world through a point given as shares of the screen.</summary>
    public Ray ViewportPointToRay(Vector2 viewport)
    {
        var origin = ViewportToWorldPoint(viewport.ToVector3());
        return new Ray(origin, (ViewportToWorldPoint(viewport.ToVector3(1)) - origin).Normalized);
    }

    /// <summary>Whether any of a box may be in view. Valid while this camera draws.</summary>
    public bool Sees(Bounds bounds)
    {
        var centre = Vector3.Transform(bounds.Center, _view);
        if (Orthographic)
            return Vector2.LessThanOrEqualAll(Vector2.Abs(centre.XY) - bounds.Extents.XY, _reach);
        var radius = bounds.Extents.Length();
        var slack = radius * Vector2.SquareRoot(Vector2.One + _reach * _reach);
        return centre.Z > -radius && Vector2.LessThanOrEqualAll(Vector2.Abs(centre.XY) - slack, _reach * centre.Z);
    }

    /// <summary>Flattens depth too: drawing order alone decides what is in front.</summary>
    internal static Matrix4x4 FlatProjection(Vector2 centre, float halfHeight) =>
        Matrix4x4.CreateTranslation(-centre.ToVector3())
        * Matrix4x4.CreateScale(Screen.Height / (halfHeight * Screen.Width), 1 / halfHeight, 0);

    internal bool Draws(SceneObject node) => node.Layer != HiddenLayer && (CullingMask >> node.Layer & 1) != 0;

    internal float DistanceTo(Vector3 world) => Vector3.Transform(world, _view).Z;

    internal void BeginView(DrawList list)
    {
        _view =
            Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Orientation));
        _reach = Reach;
        const float typicalDistance = 60;
        var projection = Orthographic
            ? FlatProjection(Position.XY, OrthographicSize)
            : _view * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Maths.Deg2Rad, Aspect, Near, Far);
        if (Orthographic && TargetAspect is { } aspect)
            projection *= Matrix4x4.CreateScale(Screen.Width / (aspect * Screen.Height), 1, 1);
        list.BeginView(projection, Screen.Height / (2 * _reach.Y * (Orthographic ? 1 : typicalDistance)));
    }

    private protected override void OnRunningChanged(bool isRunning)
    {
        if (isRunning)
            _running.Add(this);
        else
            _running.Remove(this);
        // Asked now, so that a main camera which is switched off for a while can still be found.
        _lastMain = Main;
    }
}
