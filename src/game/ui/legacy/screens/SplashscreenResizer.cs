namespace Hexhold.UI;

/// <summary>Enlarges the splash picture once, so that it fills a screen that is narrower than it is.</summary>
public sealed class SplashscreenResizer : Component
{
    private Vector3 initialScale;
    private float imageAspect;

    protected override void OnCreate()
    {
        initialScale = Object.LocalScale;
        var size = Object.Require<Image>().Sprite?.Size ?? Vector2.One;
        imageAspect = size.X / size.Y;
    }

    protected override void Update()
    {
        Object.LocalScale = initialScale * MathF.Max(1f, imageAspect * Screen.Height / Screen.Width);
        Enabled = false;
    }
}
