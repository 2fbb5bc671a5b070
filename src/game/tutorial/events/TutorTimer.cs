namespace Hexhold.Tutoring;

/// <summary>Fires on real time a while after it was enabled: once, or from then on in every frame.</summary>
public abstract class TutorTimer : Component
{
    public bool repeatOnEachUpdate;

    private float? time;
    private bool isInvoked;

    private protected abstract float Delay { get; }

    private protected abstract void Fire();

    protected override void OnEnable() => (time, isInvoked) = (null, false);

    protected override void Update()
    {
        time ??= Time.Unscaled;
        if ((isInvoked && !repeatOnEachUpdate) || Time.Unscaled <= time + Delay)
            return;
        isInvoked = true;
        Fire();
    }
}
