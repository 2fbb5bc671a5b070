namespace Hexhold.Engine;

/// <summary>What <see cref="TweenSetup"/> writes.</summary>
internal sealed class TweenOptions
{
    public Ease? Ease;
    public Curve? Curve;
    public float? Overshoot;
    public float? Period;
    public float Delay;
    public int Loops = 1;
    public LoopType LoopType;
    public TweenPhase Phase;
    public bool IsRelative;
    public bool IsSpeedBased;
    public bool IsSnapping;
    public bool IsUnscaled;
    public bool IsKept;
    public object? Id;
    public Entity? Owner;
    public Action? OnStart;
    public Action? OnUpdate;
    public Action? OnStepComplete;
    public Action? OnComplete;
    public Action? OnRewind;
    public Action? OnKill;

    public float Evaluate(float t, Ease fallback) =>
        Curve?.Evaluate(t) ?? Easing.Evaluate(Ease ?? fallback, t, Overshoot, Period);
}
