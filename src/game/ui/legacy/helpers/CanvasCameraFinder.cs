namespace Hexhold.UI;

/// <summary>Draws the canvas on its object through the scene's main camera.</summary>
public sealed class CanvasCameraFinder : Component
{
    protected override void OnCreate() => Object.Require<Canvas>().Camera = Camera.Main;
}
