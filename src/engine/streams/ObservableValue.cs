namespace Hexhold.Engine;

/// <summary>A watched value that its owner sets. After disposal it still holds values but tells nobody.</summary>
public class ObservableValue<T>(T value = default!) : ReadOnlyValue<T>(value), IDisposable
{
    /// <summary>Setting a different value tells the observers before the setter returns.</summary>
    public new T Value
    {
        get => base.Value;
        set
        {
            if (!EqualityComparer<T>.Default.Equals(base.Value, value))
                ForceNotify(value);
        }
    }

    /// <summary>Sets the value and tells the observers even if it is the same.</summary>
    public void ForceNotify(T value)
    {
        base.Value = value;
        Changes?.OnNext(value);
    }

    public void Dispose()
    {
        IsDisposed = true;
        Changes?.Dispose();
    }
}
