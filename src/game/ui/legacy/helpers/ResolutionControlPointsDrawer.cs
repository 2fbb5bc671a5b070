namespace Hexhold.UI;

/// <summary>
/// Sets its canvas's match weight from the last control point that is at least as wide as the screen.
/// </summary>
public sealed class ResolutionControlPointsDrawer : Component
{
    public List<ResolutionControlPoint> resolutionControlPoints = [];

    protected override void OnCreate()
    {
        var canvasScaler = Object.Require<Canvas>();
        var aspect = (float)Screen.Width / Screen.Height;
        foreach (var (ratio, modifier) in resolutionControlPoints)
        {
            if (ratio.X / ratio.Y >= aspect)
                canvasScaler.MatchWeight = modifier;
        }
    }
}
