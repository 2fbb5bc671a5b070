/*
 * Each LateUpdate captures the camera into a texture and puts it on the target sprite, releasing
 * the previous capture first, so that no more than one is held and the last goes with the
 * component.
 */
namespace Hexhold.WorldMap;

/// <summary>Shows what a camera sees on a sprite.</summary>
public sealed class CameraToSprite : Component
{
    internal SpriteRenderer? _targetSpriteRenderer;
    private RenderTexture? _rt;

    public Camera? camera => field ??= Get<Camera>();

    protected override void OnStart() => camera?.Enabled = _targetSpriteRenderer != null;

    protected override void LateUpdate()
    {
        if (camera == null || _targetSpriteRenderer == null)
            return;
        ReleaseObjects();
        _rt = Graphics.Capture([camera], 0);
        _targetSpriteRenderer.Sprite = Sprite.FromTexture(_rt);
    }

    protected override void OnDestroy() => ReleaseObjects();

    private void ReleaseObjects() => _rt?.Release();
}
