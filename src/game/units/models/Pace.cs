namespace Hexhold.Units;

/// <summary>How fast a unit does something, as a factor of its base rate that buffs add to and take from.</summary>
/// <remarks>The sum is kept unclamped, so slows that overshoot zero are still undone exactly.</remarks>
public struct Pace
{
    // Shares that should cancel out leave rounding dust, which must not count as a crawl.
    private const float Standstill = 1e-4f;

    private float _bonus;

    public readonly bool IsStopped => 1 + _bonus < Standstill;

    public void Add(float share) => _bonus += share;

    public readonly float Speed(float baseSpeed) => IsStopped ? 0 : baseSpeed * (1 + _bonus);

    public readonly float Interval(float baseInterval) => IsStopped ? float.MaxValue : baseInterval / (1 + _bonus);
}
