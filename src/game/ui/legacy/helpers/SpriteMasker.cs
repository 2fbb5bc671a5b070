/*
 * Works out two end positions for the mask when created, and SetMaskProgress tweens the mask to a
 * point between them. Each axis has its own share, 0 at the start and 1 at the end. The ends are
 * not measured again if the sprite moves or changes size later.
 */
namespace Hexhold.UI;

/// <summary>Slides a mask over a sprite to reveal it, from its bottom left corner.</summary>
public sealed class SpriteMasker : Component
{
    private const float TWEEN_DURATION = 0.5f;

    public SpriteMask spriteMask = null!;
    public SpriteRenderer maskedSprite = null!;

    private Tween<Vector3> maskTweener = null!;
    private Vector2 maskStart;
    private Vector2 maskEnd;

    protected override void OnCreate()
    {
        maskedSprite.Mask = spriteMask;
        // With the sprite at 10, a mask 4 wide and a half width of 3, this gives 8, so the mask
        // runs from 5 to 11.
        var centre = maskedSprite.Position.XY - spriteMask.Area.Size / 2f;
        var half = maskedSprite.Bounds.Extents.XY;
        (maskStart, maskEnd) = (centre - half, centre + half);
        maskTweener = KeptTween.Of(this, () => spriteMask.Position, value => spriteMask.Object.Position = value);
    }

    public void SetMaskProgress(float x, float y)
    {
        var target = new Vector3(Maths.Lerp(maskStart.X, maskEnd.X, x), Maths.Lerp(maskStart.Y, maskEnd.Y, y), 0f);
        maskTweener.Run(spriteMask.Position, target, TWEEN_DURATION);
    }

    public void SetMaskProgressX(float x) => SetMaskProgress(x, 1f);

    public void SetMaskProgressY(float y) => SetMaskProgress(1f, y);
}
