/*
 * Makes one arrow from its template and ties it to a hand's events: the end of the show animation
 * places the tail, each move sets the head, and the start of the hide animation shrinks the arrow
 * towards the head. The arrow is made in OnCreate, so AttachToHand must come after that.
 */
namespace Hexhold.Tutoring;

/// <summary>A step's own arrow, which a hand's drags draw on the battlefield.</summary>
public sealed class TutorBattleArrowAgent : Component
{
    public Template<TutorBattleArrowView> ArrowTemplate = TutorBattleArrowView.Template;
    /// <summary>
    /// This and the next three settings are copied in AttachToHand, so later changes do not reach
    /// the arrow.
    /// </summary>
    public float startArrowOffset;
    public float endArrowOffset;
    public float maxArrowLength;
    public float hidingDelay;

    private TutorBattleArrowView _arrow = null!;

    public string GetDebugName() => $"[{nameof(TutorBattleArrowAgent)}]";

    /// <summary>The hand's positions are the battle's only after <see cref="TutorGameAgent.AdjustTutorCameraSize"/>.</summary>
    public void AttachToHand(TutorHandAgent handAgent)
    {
        (_arrow.startArrowOffset, _arrow.endArrowOffset) = (startArrowOffset, endArrowOffset);
        (_arrow.maxArrowLength, _arrow.hidingDelay) = (maxArrowLength, hidingDelay);

        var hand = handAgent.hand;
        hand.onShowAnimationCompleted += point => _arrow.SetStartPosition(point);
        hand.onMovePositionUpdated += point => _arrow.SetEndPosition(point);
        hand.onHideAnimationStarted += _ => _arrow.HideToEnd();
        // When the hand is disabled or hidden outright, the arrow vanishes at once instead of
        // shrinking.
        hand.onDisable += OnDisable;
        hand.onHide += OnDisable;
    }

    protected override void OnCreate() => _arrow = ArrowTemplate.Instantiate();

    protected override void OnDisable() => _arrow.HideImmediately();

    protected override void OnDestroy() => _arrow.Object.Destroy();
}
