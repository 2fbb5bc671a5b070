/*
 * Creates one hand view from a template and destroys the view's object along with itself.
 * Positions go straight to the view, while each play first hands over the public settings through
 * Prepared, so a changed setting counts from the next play on. Set the positions before playing,
 * because a play begins at the from position.
 */
namespace Hexhold.Tutoring;

/// <summary>A step's own hand, which is shown no longer than the agent is enabled.</summary>
public sealed class TutorHandAgent : Component
{
    public Template<TutorHandView> HandTemplate = TutorHandView.Template;
    public float Scale = 1;
    public float MoveDuration = 1;
    public bool Repeat = true;
    public float RepeatDelay;
    public bool LeftHand;

    public TutorHandView hand { get; private set; } = null!;

    public string GetDebugName() => $"[{nameof(TutorHandAgent)}]";

    public void Play_ShowMoveHide() => Prepared().Play_ShowMoveHide();

    public void Play_Click() => Prepared().Play_Click();

    public void Play_DoubleClick() => Prepared().Play_DoubleClick();

    public void SetFromMarker(string from, CameraSelector markerCamera)
    {
        TutorHelper.TryGetMarkerPosForTutorCamera(from, markerCamera, "Arg: from", out var position);
        hand.SetFromPosition(position);
    }

    public void SetToMarker(string to, CameraSelector markerCamera)
    {
        TutorHelper.TryGetMarkerPosForTutorCamera(to, markerCamera, "Arg: to", out var position);
        hand.SetToPosition(position);
    }

    protected override void OnCreate() => hand = HandTemplate.Instantiate(Tutor.instance?.Object);

    protected override void OnDisable() => hand.OrNull()?.HideImmediately();

    protected override void OnDestroy() => hand.Object.Destroy();

    private TutorHandView Prepared()
    {
        // With this agent as owner, the view's Update destroys the view once the agent is no
        // longer alive.
        hand.Init(Scale, MoveDuration, Repeat, RepeatDelay, LeftHand, owner: this);
        return hand;
    }
}
