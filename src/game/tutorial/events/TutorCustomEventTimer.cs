namespace Hexhold.Tutoring;

/// <summary>Runs an action after a delay.</summary>
public sealed class TutorCustomEventTimer : TutorTimer
{
    public float initialDelay;
    public Action? events;

    private protected override float Delay => initialDelay;

    private protected override void Fire() => events?.Invoke();
}
