namespace Hexhold.Items;

/// <summary>Gives a punch to the object that a flight lands on.</summary>
public sealed class DropTarget : Component
{
    private const float SettleSeconds = 0.1f;

    public float duration = 0.85f;
    public float punch = 0.6f;
    private Tween? _sequence;

    public void AnimateDropTarget() => _sequence?.Restart(includeDelay: false);

    protected override void OnCreate()
    {
        _sequence = Tween
            .Sequence()
            .Append(Object.PunchScale(punch, duration))
            .Append(Object.TweenScale(Vector3.One, SettleSeconds));
        _sequence.Keep().Pause();
    }

    protected override void OnDestroy() => _sequence?.Kill();
}
