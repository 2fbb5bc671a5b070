namespace Hexhold.BattleInterface;

/// <summary>A crown that hops in front of its wings when it is earned, and behind them when it is lost.</summary>
public sealed class CrownView : Component
{
    private const float ANIMATION_FIRST_PHASE_SEC = 0.4f;
    private const float ANIMATION_SECOND_PHASE_SEC = 0.4f;
    private const float ANIMATION_OFFSET_Y = 1.5f;
    private const float ANIMATION_SCALE_OFFSET = 1.4f;
    private const float ACTIVATED_COLOR_INTENSITY = 1.15f;

    internal Image crown = null!;
    internal ShineDecorator scaledShine = null!;
    internal CrownPointsView pointsView = null!;
    internal RectObject crownCanvas = null!;
    internal RectObject wingsCanvas = null!;
    internal RectObject labelBackCanvas = null!;
    internal float ACTIVATE_Y;
    internal float DEACTIVATE_Y;
    internal Vector2 position;

    public void SetPoints(int points) => pointsView.SetPoints(points);

    public void PlayActivateAnimation()
    {
        Hop(labelBackCanvas, ACTIVATE_Y);
        pointsView.Activate();
        scaledShine.Focus(ACTIVATED_COLOR_INTENSITY);
    }

    public void PlayDeactivateAnimation()
    {
        Hop(wingsCanvas, DEACTIVATE_Y);
        pointsView.Deactivate();
        scaledShine.UnFocus();
    }

    private void Hop(RectObject newParent, float landingY)
    {
        Tween
            .Sequence()
            .Append(scaledShine.Object.TweenScale(new Vector3(ANIMATION_SCALE_OFFSET), 0.2f).SetEase(Ease.Linear))
            .Append(scaledShine.Object.TweenScale(Vector3.One, 0.8f).SetEase(Ease.Linear))
            .BindTo(this);
        Tween
            .Sequence()
            .Append(
                crown.Rect.TweenAnchoredPosition(
                    position with
                    {
                        Y = ACTIVATE_Y * ANIMATION_OFFSET_Y,
                    },
                    ANIMATION_FIRST_PHASE_SEC
                )
            )
            .AppendCallback(() => crownCanvas.SetParent(newParent))
            .Append(crown.Rect.TweenAnchoredPosition(position with { Y = landingY }, ANIMATION_SECOND_PHASE_SEC))
            .BindTo(this);
    }
}
