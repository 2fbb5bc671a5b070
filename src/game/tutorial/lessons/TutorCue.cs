namespace Hexhold.Tutoring;

/// <summary>One thing to say and show within a step: a speech, holes in the mask, and perhaps a hand.</summary>
public sealed class TutorCue : Component
{
    internal TutorTarget[] _targets = [];

    /// <summary>Must hold for the cue to be shown, besides its targets being within reach.</summary>
    internal Func<bool>? _condition;
    internal TutorHandAgent? _handAgent;

    /// <summary>The cue on the screen.</summary>
    public static TutorCue? Current { get; private set; }

    public required string SpeechKey { get; init; }

    /// <summary>The hand, while it shows what to do.</summary>
    public TutorHandView? Hand => _handAgent is { IsActiveAndEnabled: true } agent ? agent.hand : null;

    /// <summary>The step has had its say and waits for a click anywhere.</summary>
    public bool AsksForTap =>
        GetInParent<TutorStep>()
            is { CompleteParams.EventType: TutorEventTypes.TutorMaskClicked, StartParams.isFinished: true };

    internal bool Applies(PopupBase? frontWindow)
    {
        foreach (var target in _targets)
        {
            if (!target.IsWithinReach(frontWindow))
                return false;
        }
        return (frontWindow is null || _targets.Length > 0) && _condition?.Invoke() != false;
    }

    protected override void OnEnable() => Current = this;

    protected override void OnDisable()
    {
        if (Current == this)
            Current = null;
    }

    // Windows slide in and the map glides, so the hand is aimed anew in every frame.
    protected override void LateUpdate()
    {
        if (Hand is not { } hand || !TryLocate(_targets[0], out var from) || !TryLocate(_targets[^1], out var to))
            return;
        hand.SetFromToPositions(Tutor.ScreenToWorldPoint(from), Tutor.ScreenToWorldPoint(to));
        hand.KeepOnScreen();
    }

    private static bool TryLocate(TutorTarget target, out Vector2 middle)
    {
        var rect = TutorHelper.FindMarked(target.Marker) as RectObject;
        middle = rect?.ScreenRect.Center ?? default;
        return rect is not null;
    }
}
