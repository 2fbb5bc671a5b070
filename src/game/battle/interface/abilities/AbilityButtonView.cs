/*
 * Moves the button within its slot, tells whether it has been dragged past the border, and plays
 * the click effect and the shake. OnCreate records the resting place and the border, which the
 * later calls rely on. SetPosition follows the pointer during a drag, and ReturnToOriginPosition
 * glides back and ends in a shake. Whatever moves the button also updates its scale, which depends
 * on its height.
 */
namespace Hexhold.BattleInterface;

/// <summary>The part of an ability button that follows the pointer.</summary>
public sealed class AbilityButtonView : Component
{
    private const float BorderShare = 0.1f;
    private const float ReturnTime = 0.5f;
    private const float ShakeTime = 0.5f;
    private const float ShakeDegrees = 25f;

    internal float POINTER_OFFSET_WORLD_Y;
    internal Image iconImage = null!;
    internal Image deactivatedIcon = null!;
    internal SceneObject fxPivot = null!;

    private RectScaleIntepolatorByYPosition scaleInterpolator = null!;
    private Vector2 originPosition;
    private float borderY;
    private Tween? moveTweener;
    private Tween? shakeTweener;
    private ParticleSystem? _clickFx;

    private RectObject parentRectTransform => (RectObject)Object.Parent!;

    protected override void OnCreate()
    {
        originPosition = Rect.AnchoredPosition;
        // A tenth of the slot's height: in a slot 172 high the border lies at 17.2. The
        // interpolator gets the same value, so the scale starts to change where the drag begins to
        // count.
        borderY = BorderShare * parentRectTransform.Size.Y;
        scaleInterpolator = Object.Require<RectScaleIntepolatorByYPosition>();
        scaleInterpolator.minYPosition = borderY;
    }

    public void SetAbilityEnabled(bool isEnabled)
    {
        iconImage.Enabled = isEnabled;
        deactivatedIcon.Object.SetActive(!isEnabled);
    }

    public void SetIcon(Sprite? icon) => iconImage.Sprite = icon;

    public void SetFx(Template? particleTemplate)
    {
        // The former effect goes first, so repeated calls don't pile up effects under the pivot. A
        // null template leaves the button without one.
        _clickFx?.Object.Destroy();
        _clickFx = particleTemplate?.InstantiateObject(fxPivot).GetInChildren<ParticleSystem>();
        _clickFx?.Stop();
    }

    /// <summary>The whole slot counts, not only the button in it.</summary>
    public bool IsClicked(Vector2 screenPosition) => parentRectTransform.ContainsScreenPoint(screenPosition);

    public bool IsPositionOverBorder() => Rect.AnchoredPosition.Y >= borderY;

    public void OnViewClicked()
    {
        _clickFx?.Play();
        MakeShake();
    }

    public void SetPosition(Vector3 worldPosition)
    {
        // A return still under way would otherwise go on pulling the button away from the pointer.
        moveTweener?.Kill();
        // The world point is turned into the slot's own space, the one in which the border is
        // measured.
        Rect.AnchoredPosition = parentRectTransform
            .InverseTransformPoint(worldPosition + Vector3.UnitY * POINTER_OFFSET_WORLD_Y)
            .XY;
        scaleInterpolator.Interpolate();
    }

    public void ReturnToOriginPosition()
    {
        moveTweener?.Kill();
        moveTweener = Rect.TweenAnchoredPosition(originPosition, ReturnTime)
            .SetUnscaled()
            .OnUpdate(scaleInterpolator.Interpolate)
            .OnComplete(MakeShake);
    }

    public void MakeShake()
    {
        // One shake at a time turns the button, and its completion sets the angle back to exactly
        // 0.
        shakeTweener?.Kill(true);
        shakeTweener = Object
            .ShakeAngle(ShakeTime, ShakeDegrees)
            .SetUnscaled()
            .OnComplete(() => Object.LocalAngle = 0f);
    }
}
