/*
 * Hides the sprite at creation, then tweens its alpha to 1 on Focus and to 0 on Unfocus, on
 * unscaled time.
 */
namespace Hexhold.UI;

/// <summary>The ring under a building in focus.</summary>
public sealed class BuildingSelectionImage : Component
{
    private const float TWEEN_DURATION = 0.5f;

    private Tween<float>? _tween;

    private SpriteRenderer spriteRenderer => field ??= Object.Require<SpriteRenderer>();

    private float Alpha
    {
        get => spriteRenderer.Color.A;
        set => spriteRenderer.Color = spriteRenderer.Color.WithAlpha(value);
    }

    protected override void OnCreate() => Alpha = 0f;

    public void Focus() => FadeTo(1f);

    public void Unfocus() => FadeTo(0f);

    private void FadeTo(float alpha)
    {
        _tween ??= KeptTween.Of(this, () => Alpha, value => Alpha = value).SetUnscaled();
        // Runs from the current alpha, so losing focus halfway through fades back from there
        // without a jump.
        _tween.Run(Alpha, alpha, TWEEN_DURATION);
    }
}
