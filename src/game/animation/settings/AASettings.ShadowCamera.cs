/*
 * Prepares the shadow camera, its render texture and the sprite that shows it.
 * AASettings.Initialize calls InitShadowCamera when UseShadowTexture is set, and fails if it
 * returns false; ReleaseShadowTexture runs when the settings are destroyed or the texture has to
 * be replaced.
 */
namespace Hexhold.Animation;

// Sprite shadows can be gathered in one small texture that a sprite lays over the scene. Battles do without.
public sealed partial class AASettings
{
    private const int MinShadowTextureSize = 16;
    private const string ShadowTextureProperty = "_ShadowTex";

    public bool UseShadowTexture = true;
    public Camera? ShadowCamera;
    public SpriteRenderer? ShadowViewSprite;
    public float ShadowCamAspect = 1;
    public float ShadowDownsize = 2;

    /// <summary>The size of the texture in pixels.</summary>
    public Vector2 ShadowTexture { get; private set; }

    public bool InitShadowCamera()
    {
        if (ShadowCamera == null)
            return RaiseError("Shadow Camera not specified.");
        // Switched off first, so that each early return below leaves the camera idle.
        ShadowCamera.Object.SetActive(false);
        if (ShadowViewSprite == null)
            return RaiseError("Shadow View Sprite not found.");
        if (ShadowViewSprite.Sprite is not { } sprite)
            return RaiseError("Sprite missing in Shadow View Sprite.");
        if (ShadowViewSprite.Material is not { } material)
            return RaiseError("Material not specified in Shadow View Sprite.");
        if (defaultShadowType is ShadowTypes.OFF or ShadowTypes.SPOT)
            return true;

        // OrthographicSize is half the view's height. With size 5, 100 pixels a unit and a
        // downsize of 2, the texture is 10 * 100 / 2 = 500 pixels high.
        var viewHeight = ShadowCamera.OrthographicSize * 2;
        var height = (int)(sprite.PixelsPerUnit * viewHeight / ShadowDownsize);
        var width = (int)(ShadowCamAspect * height);
        ShadowTexture = new(width, height);
        if (Math.Min(width, height) < MinShadowTextureSize)
            return RaiseError("Too small shadow texture size.");
        if (
            ShadowCamera.TargetTexture is not { IsReleased: false } target
            || (target.Width, target.Height) != (width, height)
        )
        {
            ReleaseShadowTexture();
            ShadowCamera.TargetTexture = target = new RenderTexture(width, height);
        }
        material.SetTexture(ShadowTextureProperty, target);
        // The new sprite keeps the old pixels per unit, so running this again works out the same
        // texture size and can reuse the target.
        ShadowViewSprite.Sprite = sprite = Sprite.FromTexture(target, sprite.PixelsPerUnit);

        var view = new Vector2(viewHeight * ShadowCamera.Aspect, viewHeight);
        // Stretches the sprite over the camera's view: 500 pixels at 100 a unit span 5 units, so a
        // view of 10 needs scale 2.
        ShadowViewSprite.Object.LocalScale = (view / sprite.WorldSize).ToVector3(1);
        ShadowViewSprite.Enabled = ShadowCamera.Enabled = true;
        ShadowCamera.Object.SetActive(true);
        Graphics.DrawIntoTarget(ShadowCamera);
        return true;
    }

    public void ReleaseShadowTexture() => ShadowCamera?.TargetTexture?.Release();
}
