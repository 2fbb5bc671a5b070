namespace Hexhold.App;

/// <summary>Shows what a child camera sees on a sprite renderer, instead of on the screen.</summary>
public sealed class RenderTextureToSprite : Component
{
    /// <summary>Only its size is taken, so that copies of a template do not draw into one texture.</summary>
    internal RenderTexture camToSprite = new(Screen.Width / 4, Screen.Height / 4);
    internal SpriteRenderer spriteViewer = null!;

    protected override void OnCreate()
    {
        camToSprite = new RenderTexture(camToSprite.Width, camToSprite.Height);
        GetInChildren<Camera>()?.TargetTexture = camToSprite;
        spriteViewer.Sprite = Sprite.FromTexture(camToSprite);
    }

    protected override void OnDestroy() => camToSprite.Release();
}
