using R3;

namespace Hexhold.Engine;

/// <summary>A value that can be watched: an observer gets the present value and then every change.</summary>
public abstract class ReadOnlyValue<T> : Observable<T>
{
    private protected ReadOnlyValue(T value) => Value = value;

    public T Value { get; private protected set; }

    /// <summary>Made with the first observer, as most values never get one.</summary>
    private protected Signal<T>? Changes { get; private set; }

    private protected bool IsDisposed { get; set; }

    public override string? ToString() => Value?.ToString();

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (IsDisposed)
            return Disposable.Empty;
        var subscription = (Changes ??= new Signal<T>()).Subscribe(
            observer,
            static (value, target) => target.OnNext(value)
        );
        observer.OnNext(Value);
        return subscription;
    }
}
