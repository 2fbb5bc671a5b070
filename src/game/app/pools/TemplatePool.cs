/*
 * Keeps released objects on a stack and hands out the latest one first, building a new one only
 * when the stack is empty. Get and Release run the optional callbacks, while WarmUp stocks the
 * stack without them. CountAll grows only in Create, so the active count relies on released
 * elements having come from this pool.
 */
namespace Hexhold.App;

/// <summary>A pool of reusable plain objects.</summary>
public sealed class TemplatePool<T>(
    int capacity = 0,
    Func<T>? actionNew = null,
    Action<T>? actionOnGet = null,
    Action<T>? actionOnRelease = null,
    string? name = null
)
{
    private readonly Stack<T> stack = new(capacity);
    private readonly Func<T> onNew = actionNew ?? Activator.CreateInstance<T>;

    public string? Name { get; private set; } = name;
    public int CountAll { get; private set; }
    public int CountInactive => stack.Count;
    public int CountActive => CountAll - CountInactive;

    public void WarmUp(int count)
    {
        for (var i = 0; i < count; i++)
            stack.Push(Create());
        // Peek throws on an empty stack, hence the check. A name that is already set is kept.
        if (count > 0)
            Name ??= stack.Peek()?.GetType().Name;
    }

    public T Get()
    {
        var element = stack.Count > 0 ? stack.Pop() : Create();
        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        actionOnRelease?.Invoke(element);
        stack.Push(element);
    }

    public void Release(object? element)
    {
        if (element != null)
            Release((T)element);
    }

    private T Create()
    {
        CountAll++;
        return onNew();
    }
}
