namespace Hexhold.Animation;

/// <summary>A list of callbacks that is notified without allocating and may be edited by those it notifies.</summary>
public abstract class CallbackList<TCallback>(int capacity)
    where TCallback : Delegate
{
    // Notifications nest, so each one owns the top stretch of this stack.
    private static readonly List<TCallback> Pending = new(64);

    protected readonly List<TCallback> _invocationList = new(capacity);

    public int Count => _invocationList.Count;
    public bool IsEmpty => Count == 0;
    public bool IsNotEmpty => Count > 0;

    public void Add(TCallback? callback)
    {
        if (callback != null)
            _invocationList.Add(callback);
    }

    public void Remove(TCallback? callback)
    {
        if (callback != null)
            _invocationList.Remove(callback);
    }

    public void Clear() => _invocationList.Clear();

    /// <summary>Calls everyone who is on the list now, once, whatever happens to the list meanwhile.</summary>
    protected void Notify<TArgument>(Action<TCallback, TArgument> call, TArgument argument)
    {
        var first = Pending.Count;
        var count = Count;
        Pending.AddRange(_invocationList);
        try
        {
            for (var i = 0; i < count; i++)
                call(Pending[first + i], argument);
        }
        finally
        {
            Pending.RemoveRange(first, count);
        }
    }
}
