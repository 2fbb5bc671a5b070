namespace Hexhold.Tutoring;

/// <summary>
/// Fires a while after it was enabled: once, or from then on in every frame. It waits with a paused game, unless the
/// tutorial itself has stopped that to explain something.
/// </summary>
public abstract class TutorTimer : Component
{
    public bool repeatOnEachUpdate;

    private float? elapsed;
    private bool isInvoked;

    private protected abstract float Delay { get; }

    private protected abstract void Fire();

    protected override void OnEnable() => (elapsed, isInvoked) = (null, false);

    protected override void Update()
    {
        if (elapsed is null)
        {
            elapsed = 0;
            return;
        }
        elapsed += Tutor.isGamePaused ? Time.UnscaledDelta : Time.Delta;
        if ((isInvoked && !repeatOnEachUpdate) || elapsed < Delay)
            return;
        isInvoked = true;
        Fire();
    }
}
