/*
 * Keeps idle damage records in a stack: Get pops the one returned last and calls the factory only
 * when none is left, while `capacity` merely sizes the stack at first and does not cap it.
 */
namespace Hexhold.Units;

/// <summary>The idle damage records of one kind.</summary>
public sealed class DamagePool(int capacity, Func<Damage> factory, string name)
{
    private readonly Stack<Damage> _idle = new(capacity);
    private readonly Func<Damage> _factory = factory ?? throw new ArgumentException("New action can't be null!");

    public string name { get; } = name;

    public Damage Get() => _idle.TryPop(out var damage) ? damage : _factory();

    public void Put(Damage damage) => _idle.Push(damage);

    public void WarmUp(int count)
    {
        for (var i = 0; i < count; i++)
            Put(_factory());
    }
}
