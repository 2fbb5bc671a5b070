/*
 * Remembers the element's scale on creation and applies the factor for the screen's aspect on
 * start.
 */
namespace Hexhold.Tutoring;

/// <summary>Shrinks an element on screens narrower than 16:11.</summary>
public sealed class SetUIScaleForScreenAspect : Component
{
    public const float ASPECT_THRESHOLD = 1.4545455f;
    public const float SCALE_FOR_WIDE_SCREEN = 1f;
    public const float SCALE_FOR_4_3_SCREEN = 0.7f;

    private Vector3 _initialScale;

    /// <summary>
    /// Multiplies the remembered scale, so repeated calls don't add up: 4:3 (1.33) gives 0.7, 16:9
    /// (1.78) gives 1.
    /// </summary>
    public void SetScaleForAspect(float aspect) =>
        Object.LocalScale = _initialScale * (aspect < ASPECT_THRESHOLD ? SCALE_FOR_4_3_SCREEN : SCALE_FOR_WIDE_SCREEN);

    protected override void OnCreate() => _initialScale = Object.LocalScale;

    protected override void OnStart() => SetScaleForAspect(ScreenPixels.aspect);
}
