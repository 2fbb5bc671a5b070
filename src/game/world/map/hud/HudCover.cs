namespace Hexhold.WorldMap;

/// <summary>Where the HUD's controls lie on the screen, so that what floats over the map can keep out from under them.</summary>
public sealed class HudCover : Component
{
    /// <summary>Captions hang under the buttons, outside their rectangles.</summary>
    private const float CaptionHeight = 24;

    private static readonly List<Rect> Areas = [];

    private readonly List<RectObject> _controls = [];

    /// <summary>Whether any control comes within a distance of a point of the screen.</summary>
    public static bool IsNear(Vector2 screenPoint, float distance)
    {
        foreach (var area in Areas)
        {
            if (area.Grown(distance).Contains(screenPoint))
                return true;
        }
        return false;
    }

    public void Include(params RectObject[] controls) => _controls.AddRange(controls);

    protected override void LateUpdate()
    {
        Areas.Clear();
        foreach (var control in _controls)
        {
            var area = control.ScreenRect;
            Areas.Add(area with { Y = area.Y - CaptionHeight, Height = area.Height + CaptionHeight });
        }
    }

    protected override void OnDisable() => Areas.Clear();
}
