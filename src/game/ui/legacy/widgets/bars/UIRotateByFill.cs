namespace Hexhold.UI;

/// <summary>Turns its object clockwise with the fill of a radial image.</summary>
public sealed class UIRotateByFill : Component
{
    internal Image? _image;

    /// <summary>Spins once a second instead.</summary>
    public bool test;
    public float angle;

    protected override void LateUpdate()
    {
        if (test)
        {
            angle += 360f * Time.Delta;
            Object.Angle = -angle;
        }
        else if (_image.IsAlive())
            Object.Angle = -_image.FillAmount * 360f;
    }
}
