namespace Hexhold.Items;

/// <summary>A bag that holds each reward once for each hundredth of its weight, and refills when it is drawn empty.</summary>
public sealed class RandomReward<T> : IEnumerable<T>
    where T : notnull
{
    private const float MaxWeight = 0.99f;
    private const float UnitsPerWeight = 100;

    private readonly List<T> _bag = [];
    private readonly OrderedDictionary<T, int> _content = [];

    public static int ToNumber(float weight) => (int)(Math.Min(weight, MaxWeight) * UnitsPerWeight);

    public void Add(T reward, float weight)
    {
        var number = ToNumber(weight);
        _content[reward] = _content.GetValueOrDefault(reward) + number;
        Add(reward, number);
    }

    /// <summary>Adds copies that a refill does not bring back.</summary>
    public void Add(T reward, int number) => _bag.AddRange(Enumerable.Repeat(reward, Math.Max(0, number)));

    public T Peek() => _bag[Rng.Range(0, _bag.Count)];

    public T Pop()
    {
        var position = Rng.Range(0, _bag.Count);
        var drawn = _bag[position];
        _bag.RemoveAt(position);
        if (_bag.Count == 0)
            foreach (var (reward, number) in _content)
                Add(reward, number);
        return drawn;
    }

    public IEnumerator<T> GetEnumerator() => _bag.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
