using System.Runtime.InteropServices;

namespace Hexhold.Engine;

/// <summary>Turns cameras, renderers and canvases into a draw list.</summary>
public static class Graphics
{
    private const int CaptureShrink = 4;

    private static readonly List<Camera> _cameras = [];
    private static readonly List<Entry> _entries = [];
    private static readonly RenderTexture _scratch = new(Screen.Width / CaptureShrink, Screen.Height / CaptureShrink);

    /// <summary>Set by a host that draws; it empties the queue before each frame. Without one, nothing is captured.</summary>
    public static Queue<ScreenCapture>? Captures { get; set; }

    /// <summary>Fills the list with the present frame: the cameras by depth, then the canvases without one.</summary>
    public static void Draw(DrawList list)
    {
        for (var i = 0; i < Camera.All.Count; i++)
            DrawIntoTarget(Camera.All[i]);
        DrawCameras(list, Camera.All);
        DrawView(list, null);
    }

    /// <summary>Has what a camera sees now drawn into its target texture, if it has one, in time for the next frame.</summary>
    public static void DrawIntoTarget(Camera camera)
    {
        if (Captures is null || camera.TargetTexture is not { IsReleased: false } target)
            return;
        camera.TargetList.Clear(camera.Background ?? Color.Clear);
        DrawView(camera.TargetList, camera);
        Captures.Enqueue(new ScreenCapture(camera.TargetList, target));
    }

    /// <summary>
    /// Draws what an orthographic camera sees over what a texture holds, before it returns and with or without a window.
    /// The processor does the work, so keep the texture small. Text is left out.
    /// </summary>
    public static void DrawNow(Camera camera, PixelTexture target)
    {
        var list = new DrawList();
        camera.TargetAspect = (float)target.Width / target.Height;
        DrawView(list, camera);
        camera.TargetAspect = null;
        Rasterizer.Draw(list, target);
    }

    /// <summary>Like <see cref="DrawNow"/>, stretches one texture over another in a material's tint.</summary>
    public static void BlitNow(PixelTexture source, PixelTexture target, Material? material = null) =>
        StampNow(Sprite.FromTexture(source), Screen.Rect, target, material);

    /// <summary>Like <see cref="DrawNow"/>, stretches a sprite over a part of the screen, all of which the texture shows.</summary>
    public static void StampNow(Sprite sprite, Rect area, PixelTexture target, Material? material = null)
    {
        var list = new DrawList { Transform = Matrix4x4.Identity };
        list.BeginView(Screen.Projection, 1);
        list.SetPaint(Color.White, material);
        list.AddStretched(sprite, area);
        Rasterizer.Draw(list, target);
    }

    /// <summary>A quarter-size picture of what these cameras see now, enabled or not. Release it when done.</summary>
    public static RenderTexture Capture(IEnumerable<Camera> cameras, int blurPasses)
    {
        var target = new RenderTexture(Screen.Width / CaptureShrink, Screen.Height / CaptureShrink);
        if (Captures is not null)
        {
            var list = new DrawList();
            Canvas.ArrangeAll();
            DrawCameras(list, [.. cameras.Where(camera => camera.IsAlive())]);
            Captures.Enqueue(new ScreenCapture(list, target));
            for (var pass = 0; pass < blurPasses; pass++)
            {
                Captures.Enqueue(Blur(target, _scratch, 0.5f));
                Captures.Enqueue(Blur(_scratch, target, 1.5f));
            }
        }
        return target;
    }

    /// <summary>Averages four copies, shifted diagonally; filtering between texels does the rest.</summary>
    private static ScreenCapture Blur(RenderTexture source, RenderTexture target, float texels)
    {
        var list = new DrawList { Transform = Matrix4x4.Identity };
        list.Clear(Color.Black);
        list.BeginView(Screen.Projection, 1);
        list.SetPaint(Color.White.WithAlpha(0.25f), Material.Additive);
        var shift = texels * Vector2.One / new Vector2(source.Width, source.Height);
        foreach (var direction in (ReadOnlySpan<Vector2>)[new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)])
            list.AddRect(source, Screen.Rect, new Rect(shift * direction, Vector2.One));
        return new ScreenCapture(list, target);
    }

    private static void DrawCameras(DrawList list, IReadOnlyList<Camera> cameras)
    {
        _cameras.Clear();
        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].TargetTexture is null)
                _cameras.Add(cameras[i]);
        }
        _cameras.Sort(static (a, b) => (a.Depth, a.Id).CompareTo((b.Depth, b.Id)));

        var covering = _cameras.FindLastIndex(static camera => camera.Background is not null);
        list.Clear(covering < 0 ? Color.Black : _cameras[covering].Background!.Value);
        for (var i = Math.Max(covering, 0); i < _cameras.Count; i++)
            DrawView(list, _cameras[i]);
    }

    private static void DrawView(DrawList list, Camera? camera)
    {
        camera?.BeginView(list);
        Gather(camera);
        foreach (var entry in _entries)
        {
            if (entry.Item is not Renderer { IsBackdrop: true })
                list.EndBackdrop();
            try
            {
                if (entry.Item is Canvas canvas)
                    DrawCanvas(list, canvas, camera);
                else
                    ((Renderer)entry.Item).Render(list, camera!);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
        _entries.Clear();
    }

    private static void DrawCanvas(DrawList list, Canvas canvas, Camera? camera)
    {
        if (canvas.IsInScreenSpace)
            list.BeginView(Screen.Projection, 1);
        canvas.Draw(list);
        camera?.BeginView(list);
    }

    private static void Gather(Camera? camera)
    {
        if (camera is { CullingMask: not 0 })
        {
            foreach (var renderer in Renderer.Running)
            {
                if (camera.Draws(renderer.Object))
                    _entries.Add(
                        new Entry(
                            renderer,
                            renderer.SortingLayer,
                            renderer.SortingOrder,
                            camera.Orthographic ? 0 : camera.DistanceTo(renderer.Position)
                        )
                    );
            }
        }
        foreach (var canvas in Canvas.Running)
        {
            if (canvas.IsWorldSpace ? camera?.Draws(canvas.Object) == true : canvas.Camera == camera)
                _entries.Add(
                    new Entry(
                        canvas,
                        canvas.SortingLayer,
                        canvas.SortingOrder,
                        canvas.IsWorldSpace && !camera!.Orthographic ? camera.DistanceTo(canvas.Position) : 0
                    )
                );
        }
        CollectionsMarshal.AsSpan(_entries).Sort();
    }

    private readonly struct Entry(Component item, SortingLayer layer, int order, float distance) : IComparable<Entry>
    {
        private readonly long _rank = ((long)layer << 32) + order;
        private readonly float _distance = distance;
        private readonly int _id = item.Id;

        public Component Item { get; } = item;

        public int CompareTo(Entry other) =>
            _rank != other._rank ? _rank.CompareTo(other._rank)
            : _distance != other._distance ? other._distance.CompareTo(_distance)
            : _id.CompareTo(other._id);
    }
}
