/*
 * Shrinks its object from the present scale to nothing, then deactivates it. StopFolding pauses
 * the tween where it stands. Nothing here restores the scale or activates the object again, so the
 * caller must do both.
 */
namespace Hexhold.UI;

/// <summary>The mark of a selected area, which folds away.</summary>
public sealed class SelectionImage : Component
{
    private const float FoldTime = 0.2f;

    private Tween<Vector3>? _tween;

    public Image image => Object.Require<Image>();
    public Collider2D? selectionCollider => Get<Collider2D>();
    public RectObject rectTransform => Rect;

    public void Fold()
    {
        _tween ??= KeptTween
            .Of(this, () => Object.LocalScale, value => Object.LocalScale = value)
            .SetEase(Ease.OutCubic)
            .OnComplete(() => Object.SetActive(false));
        _tween.Run(Object.LocalScale, Vector3.Zero, FoldTime);
    }

    public void StopFolding() => _tween?.Pause();
}
