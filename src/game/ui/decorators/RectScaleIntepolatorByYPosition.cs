/*
 * Turns the anchored height into a scale whenever a caller runs Interpolate, and hands it to the
 * linked decorator.
 */
namespace Hexhold.UI;

/// <summary>Scales an element by how high it stands.</summary>
public sealed class RectScaleIntepolatorByYPosition : Component
{
    public float minYPosition;
    public float maxYPosition;
    public Vector3 minScale;
    public Vector3 maxScale = Vector3.One;
    public ScaleDecorator? scaleDecorator;

    public void Interpolate()
    {
        // With bounds 0 and 200, a height of 50 gives 0.25.
        var t = Maths.InverseLerp(minYPosition, maxYPosition, Rect.AnchoredPosition.Y);
        scaleDecorator.OrNull()?.Scale(Vector3.Lerp(minScale, maxScale, t));
    }
}
