namespace Hexhold.Engine;

/// <summary>Something that scene cameras draw.</summary>
public abstract class Renderer : Visual
{
    private static readonly List<Renderer> _running = [];

    private int _runningIndex;

    public SortingLayer SortingLayer { get; set; }

    /// <summary>Higher draws later. Ties draw the farther first, then the older.</summary>
    public int SortingOrder { get; set; }

    /// <summary>
    /// Marks baked pictures that seldom change and lie behind all else, such as the ground. While they and the camera
    /// stand still, the host may show them from a copy.
    /// </summary>
    public bool IsBackdrop { get; set; }

    /// <summary>Is called in place of <see cref="Draw"/>, and may call that for the cameras it chooses.</summary>
    public Action<DrawList, Camera>? Interceptor { get; set; }

    /// <summary>The box in the world around what is drawn.</summary>
    public virtual Bounds Bounds => new(Position, Vector3.Zero);

    internal static List<Renderer> Running => _running;

    /// <summary>Adds this renderer's quads for a camera.</summary>
    public abstract void Draw(DrawList list, Camera camera);

    internal void Render(DrawList list, Camera camera)
    {
        if (Interceptor is { } intercept)
            intercept(list, camera);
        else
            Draw(list, camera);
    }

    /// <summary>Sets the list's transform to the object's pose, or to its place and scale facing the camera.</summary>
    protected void Place(DrawList list, Camera camera, bool facesCamera)
    {
        if (!facesCamera)
        {
            list.Transform = Object.ToWorld;
            return;
        }
        var pose = Matrix4x4.CreateScale(Object.WorldScale) * Matrix4x4.CreateFromQuaternion(camera.Object.Rotation);
        pose.Translation = Position;
        list.Transform = pose;
    }

    private protected sealed override void OnRunningChanged(bool isRunning)
    {
        if (isRunning)
        {
            _runningIndex = _running.Count;
            _running.Add(this);
            return;
        }
        var last = _running[_runningIndex] = _running[^1];
        last._runningIndex = _runningIndex;
        _running.RemoveAt(_running.Count - 1);
    }
}
