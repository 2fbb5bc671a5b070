/*
 * Holds a tween's settings as fields, not properties, because TweenSetup passes them by reference;
 * stepping the tween reads them afresh.
 */
namespace Hexhold.Engine;

/// <summary>What <see cref="TweenSetup"/> writes.</summary>
internal sealed class TweenOptions
{
    public Ease? Ease;
    public float? Overshoot;
    public float? Period;
    public float Delay;
    public int Loops = 1;
    public LoopType LoopType;
    public TweenPhase Phase;
    public bool IsUnscaled;
    public bool IsKept;
    public object? Id;
    public Entity? Owner;
    public Action? OnUpdate;
    public Action? OnStepComplete;
    public Action? OnComplete;

    /// <summary>
    /// An unset ease leaves the choice to the caller: sequences pass Linear, value tweens OutQuad.
    /// </summary>
    public float Evaluate(float t, Ease fallback) => Easing.Evaluate(Ease ?? fallback, t, Overshoot, Period);
}
