/*
 * OnStart gives the camera a texture to draw into and makes a sprite of it, and OnDestroy undoes
 * this. The target renderer must be set before OnStart, which is the one place that reads it.
 */
namespace Hexhold.WorldMap;

/// <summary>Shows what a camera sees on a sprite, instead of on the screen.</summary>
public sealed class CameraToSprite : Component
{
    internal SpriteRenderer? _targetSpriteRenderer;
    internal Vector2Int _textureSize = new(480, 270);
    private RenderTexture? _rt;

    public Camera? camera => field ??= Get<Camera>();

    protected override void OnStart()
    {
        // Without a target the camera is switched off, or it would go on drawing to the screen.
        camera?.Enabled = _targetSpriteRenderer != null;
        if (camera == null || _targetSpriteRenderer == null)
            return;
        camera.TargetTexture = _rt = new RenderTexture(_textureSize.X, _textureSize.Y);
        _targetSpriteRenderer.Sprite = Sprite.FromTexture(_rt);
    }

    protected override void OnDestroy() => ReleaseObjects();

    private void ReleaseObjects()
    {
        if (_rt == null)
            return;
        // The camera lets go of the texture before it is released, so that it cannot draw into a
        // released one.
        camera?.TargetTexture = null;
        _rt.Release();
    }
}
