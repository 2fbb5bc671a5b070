namespace Hexhold.Tutoring;

/// <summary>A hole over a marked object, known to the engine while it is enabled.</summary>
public abstract class TutorMaskHole : Component, IMaskHole
{
    private const float OutlineWidth = 0.05f;

    public string MarkedObject = "";

    /// <summary>Only shows the object; a click there counts as one on the mask.</summary>
    public bool ForbidClickThroughHole;

    /// <summary>The marked object is there and shown.</summary>
    public bool isHoleActive { get; private protected set; }

    public Marker? marker { get; private set; }

    public SceneObject sceneObject => Object;

    private protected bool LetsClicksThrough =>
        isHoleActive && !ForbidClickThroughHole && Object.IsActive && marker?.SceneObject.IsAlive() == true;

    public void SetForbidClickThroughHole(bool forbid) => ForbidClickThroughHole = forbid;

    public abstract bool IsScreenPointInsideHole(Vector2 screenPosition, Camera? camera);

    public void DrawHoleGeometry(Color allowedRaycastColor, Color forbiddenRaycastColor)
    {
        if (!isHoleActive || GetOutline() is not [var first, ..] outline)
            return;

        var line = SceneObject
            .Create("Hole Outline")
            .Add(
                new LineRenderer
                {
                    Color = ForbidClickThroughHole ? forbiddenRaycastColor : allowedRaycastColor,
                    Width = OutlineWidth,
                    SortingLayer = SortingLayer.Overlay,
                }
            );
        line.SetPoints([.. outline.Append(first).Select(point => point.ToVector3(Position.Z))]);
        Runtime.NextFrame(line.Object.DestroyNow);
    }

    private protected static Vector2[] CornersOf(Rect area) =>
        [area.Min, new(area.XMax, area.YMin), area.Max, new(area.XMin, area.YMax)];

    private protected abstract Vector2[] GetOutline();

    /// <summary>Looks the marker up, and gives its object if that is shown.</summary>
    private protected SceneObject? FindShown() =>
        (marker = MarkerRegistry.GetMarker(MarkedObject))?.SceneObject is { IsActive: true } shown ? shown : null;

    protected override void OnEnable()
    {
        Tutor.RegisterMaskHole(this);
        isHoleActive = false;
    }

    protected override void OnDisable()
    {
        Tutor.ForgetMaskHole(this);
        isHoleActive = false;
    }
}
