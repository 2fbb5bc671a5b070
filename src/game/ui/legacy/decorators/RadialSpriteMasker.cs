namespace Hexhold.UI;

/// <summary>Reveals a sprite like the hand of a clock.</summary>
public sealed class RadialSpriteMasker : Component
{
    private const string PROGRESS_PROPERTY = "_Progress";
    private const float TWEEN_DURATION_SEC = 0.5f;

    public SpriteRenderer maskedSprite = null!;

    private Tween<float>? maskTweener;

    private Material Material => maskedSprite.OwnMaterial();

    private float Progress
    {
        get => Material.GetFloat(PROGRESS_PROPERTY);
        set => Material.SetFloat(PROGRESS_PROPERTY, value);
    }

    /// <summary>Shows the whole sprite; must come before <see cref="SetProgress"/>.</summary>
    public void Init()
    {
        maskTweener?.Kill();
        Progress = 1f;
        maskTweener = KeptTween.Of(this, () => Progress, value => Progress = value);
    }

    public void SetProgress(float t) => maskTweener?.Run(Progress, t, TWEEN_DURATION_SEC);
}
