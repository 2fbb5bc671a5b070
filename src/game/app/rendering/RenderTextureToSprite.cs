namespace Hexhold.App;

/// <summary>Shows what a child camera sees on a sprite renderer, anew each frame.</summary>
public sealed class RenderTextureToSprite : Component
{
    internal SpriteRenderer spriteViewer = null!;

    private Camera[] _cameras = [];
    private RenderTexture? _picture;

    protected override void OnCreate() => _cameras = [.. Object.GetAllInChildren<Camera>().Take(1)];

    protected override void LateUpdate()
    {
        _picture?.Release();
        _picture = Graphics.Capture(_cameras, blurPasses: 0);
        spriteViewer.Sprite = Sprite.FromTexture(_picture);
    }

    protected override void OnDestroy() => _picture?.Release();
}
