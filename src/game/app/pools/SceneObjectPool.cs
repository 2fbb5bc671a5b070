/*
 * Reuses scene objects through a stack of idle copies. Pop activates the top copy, or builds one
 * when none is idle, and ReturnBack deactivates it and pushes it again. Copies in use are not
 * tracked, so whoever popped one must return it, at once, on the next fixed step or through the
 * timed Pop.
 */
namespace Hexhold.App;

/// <summary>Keeps deactivated copies of one template and hands them out again, last in, first out.</summary>
public class SceneObjectPool : Component
{
    private const string NO_OBJECT_IN_POOL_MESSAGE = "The pool doesn't contain objects of the given type <{0}>";

    /// <summary>
    /// Limits the idle copies when one is returned, not how many may be in use: with 40 idle, the
    /// next one returned is destroyed.
    /// </summary>
    internal int maxInstances = 40;
    internal int warmUpCount = 0;
    internal Template _template = null!;
    internal SceneObject? _initParent = null;

    private readonly Stack<SceneObject> _instances = [];
    private readonly Queue<Component> _returning = [];

    public int capacity => maxInstances;
    public Template template => _template;

    protected override void OnCreate() => WarmUp();

    /// <summary>Makes copies in advance; each is active for a moment, so that its creation runs now.</summary>
    public void WarmUp()
    {
        for (var i = 0; i < warmUpCount; i++)
        {
            // Copies go under the initial parent, or under the pool itself when none is set.
            var copy = _template.InstantiateObject(_initParent ?? Object);
            copy.SetActive(true);
            copy.SetActive(false);
            _instances.Push(copy);
        }
    }

    public T Pop<T>(Vector3 position, SceneObject? instanceParent = null)
        where T : Component
    {
        // A new copy is pushed too, so both cases go through the same check and pop below.
        if (!_instances.TryPeek(out var copy))
            _instances.Push(
                copy = new Template<SceneObject>(_template.BuildObject).InstantiateInactive(instanceParent)
            );
        // Checked before the pop, so a request for a missing component throws and leaves the copy
        // in the pool.
        var component = ValidateComponent<T>(copy);
        _instances.Pop();
        // Parent and position are set while the copy is inactive, so code that runs on activation
        // finds it in place.
        copy.SetParent(instanceParent);
        copy.Position = position;
        copy.SetActive(true);
        return component;
    }

    /// <summary>Takes a copy that returns to the pool by itself after a span of game time.</summary>
    public T Pop<T>(
        Vector3 position,
        TimeSpan timeToDestroy,
        SceneObject? instanceParent = null,
        Action<T>? onDestroy = null
    )
        where T : Component
    {
        var instance = Pop<T>(position, instanceParent);
        StartRoutine(ReturnAfter(Wait.Seconds((float)timeToDestroy.TotalSeconds), instance, onDestroy));
        return instance;
    }

    /// <summary>Takes a copy back; a full pool destroys it.</summary>
    public void ReturnBack<T>(T? obj)
        where T : Component
    {
        if (!obj.IsAlive())
        {
            Log.Error("Can't return to the pool a null object");
            return;
        }
        var copy = obj.Object;
        // Returning an idle copy again is ignored; a second entry would hand one object to two
        // callers.
        if (_instances.Contains(copy))
            return;
        if (_instances.Count >= maxInstances)
        {
            copy.Destroy();
            return;
        }
        copy.SetParent(Object);
        copy.Position = Position;
        copy.SetActive(false);
        _instances.Push(copy);
    }

    /// <summary>
    /// The copy stays as it is until the pool's fixed step empties the queue.
    /// </summary>
    public void ReturnBackInNextFixedStep<T>(T obj)
        where T : Component => _returning.Enqueue(obj);

    protected override void FixedUpdate()
    {
        while (_returning.TryDequeue(out var obj))
            ReturnBack(obj);
    }

    private static T ValidateComponent<T>(SceneObject copy)
        where T : Component =>
        copy.Get<T>() ?? throw new InvalidOperationException(string.Format(NO_OBJECT_IN_POOL_MESSAGE, typeof(T)));

    private IEnumerator ReturnAfter<T>(object wait, T instance, Action<T>? onDestroy)
        where T : Component
    {
        yield return wait;
        // The callback comes before the return, so it runs before the copy is moved and
        // deactivated.
        onDestroy?.Invoke(instance);
        ReturnBack(instance);
    }
}
