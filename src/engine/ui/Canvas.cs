namespace Hexhold.Engine;

/// <summary>The root of a tree of interface elements, which it arranges, draws in tree order and hit-tests.</summary>
public sealed class Canvas : Component
{
    private static readonly List<Canvas> _running = [];

    /// <summary>Draws the canvas. Without one it is drawn after all cameras.</summary>
    public Camera? Camera { get; set; }

    /// <summary>A free object in the scene instead of a cover of the screen.</summary>
    public bool IsWorldSpace { get; set; }

    public SortingLayer SortingLayer { get; set; } = SortingLayer.UI;

    public int SortingOrder { get; set; }

    public CanvasScaleMode ScaleMode { get; set; }

    /// <summary>In match mode, how much the screen's height counts against its width.</summary>
    public float MatchWeight { get; set; }

    /// <summary>When false, the pointer passes through everything on this canvas.</summary>
    public bool ReceivesInput { get; set; } = true;

    internal static List<Canvas> Running => _running;

    /// <summary>Whether world coordinates on this canvas are screen points.</summary>
    internal bool IsInScreenSpace => !IsWorldSpace && Camera is not { Orthographic: true };

    internal Camera? EventCamera => IsWorldSpace ? Camera ?? Camera.Main : Camera;

    /// <summary>Builds a detached canvas that covers the screen.</summary>
    public static Canvas Build(string name, Camera? camera = null, int sortingOrder = 0)
    {
        var canvas = new RectObject(name).Add(new Canvas { Camera = camera, SortingOrder = sortingOrder });
        canvas.CoverScreen();
        return canvas;
    }

    /// <summary>The point of the canvas under a screen point, in the world.</summary>
    public Vector3 ScreenToWorld(Vector2 point)
    {
        if (IsInScreenSpace || EventCamera is not { } camera)
            return point.ToVector3();
        camera.ScreenPointToRay(point).HitPlane(Position, Object.Forward, out var world);
        return world;
    }

    public Vector2 WorldToScreen(Vector3 world) =>
        IsInScreenSpace || EventCamera is not { } camera ? world.XY : camera.WorldToScreenPoint(world).XY;

    internal static void ArrangeAll()
    {
        foreach (var canvas in _running)
        {
            canvas.CoverScreen();
            Layout.Rebuild(canvas.Rect);
        }
    }

    internal void Draw(DrawList list) => Draw(list, Object);

    /// <summary>Appends the elements under a screen point, the frontmost first.</summary>
    internal void Raycast(Vector2 point, List<SceneObject> hits) => Raycast(Object, point, ScreenToWorld(point), hits);

    private protected override void OnRunningChanged(bool isRunning)
    {
        if (isRunning)
            _running.Add(this);
        else
            _running.Remove(this);
    }

    protected override void OnEnable() => CoverScreen();

    private void CoverScreen()
    {
        if (IsWorldSpace)
            return;
        var scale = IsInScreenSpace ? 1 : 2 * Camera!.OrthographicSize / Screen.Height;
        Rect.Pivot = new Vector2(0.5f);
        Rect.Size = Screen.Size;
        Rect.LocalScale = new Vector3(scale) / (Object.Parent?.WorldScale ?? Vector3.One);
        Position = (IsInScreenSpace ? Screen.Size / 2 : Camera!.Position.XY).ToVector3();
    }

    private void Draw(DrawList list, SceneObject node)
    {
        var (alpha, isGrey, clip) = (list.GroupAlpha, list.GroupIsGrey, list.Clip);
        var masks = false;
        foreach (var component in node.ComponentList)
        {
            if (component is Canvas && component != this)
                return;
            masks |= component is RectMask { Enabled: true };
            if (component is AlphaGroup { Enabled: true } group)
                (list.GroupAlpha, list.GroupIsGrey) = (
                    list.GroupAlpha * Maths.Clamp01(group.Alpha),
                    list.GroupIsGrey || group.Grey
                );
        }

        if (list.GroupAlpha > 0)
        {
            foreach (var component in node.ComponentList)
            {
                if (component is Graphic { Enabled: true } graphic)
                {
                    list.Transform = node.ToWorld;
                    graphic.Draw(list);
                }
            }
            if (masks)
                list.Clip = clip.Intersection(((RectObject)node).ScreenRect);
            foreach (var child in node.ChildList)
            {
                if (child.IsActive)
                    Draw(list, child);
            }
        }
        (list.GroupAlpha, list.GroupIsGrey, list.Clip) = (alpha, isGrey, clip);
    }

    private void Raycast(SceneObject node, Vector2 point, Vector3 world, List<SceneObject> hits)
    {
        var isTarget = false;
        foreach (var component in node.ComponentList)
        {
            if (component is Canvas && component != this)
                return;
            if (!component.Enabled)
                continue;
            if (component is IRaycastFilter filter && !filter.Accepts(point, EventCamera))
                return;
            isTarget |= component is Graphic { RaycastTarget: true } or Selectable or ScrollView;
        }
        for (var i = node.ChildList.Count - 1; i >= 0; i--)
        {
            if (node.ChildList[i].IsActive)
                Raycast(node.ChildList[i], point, world, hits);
        }
        if (
            isTarget
            && node is RectObject rect
            && rect.WorldScale is { X: not 0, Y: not 0 }
            && rect.LocalRect.Contains(rect.InverseTransformPoint(world).XY)
        )
            hits.Add(node);
    }
}
