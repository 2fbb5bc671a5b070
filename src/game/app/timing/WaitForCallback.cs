namespace Hexhold.App;

/// <summary>A wait that lasts until the completion action it hands out is called.</summary>
public sealed class WaitForCallback : Wait
{
    private bool done;

    public WaitForCallback(Action<Action> callCallback) => callCallback(() => done = true);

    public override bool IsOver => done;
}

/// <summary>A wait that lasts until the completion action it hands out is called with a result.</summary>
public sealed class WaitForCallback<T> : Wait
{
    private bool done;

    public WaitForCallback(Action<Action<T>> callCallback) => callCallback(result => (Result, done) = (result, true));

    public T? Result { get; private set; }
    public override bool IsOver => done;
}
