/*
 * Hands out scene objects by template and takes them back, which saves making new ones. GetObject
 * finds or opens a stack for the template, pops an idle object or instantiates one, and stamps the
 * stack's index on a new object's component; PutObject reads that index to find the way back. The
 * template map and the list of stacks share those indexes, so ClearPool has to empty both. Idle
 * objects are switched off and have no parent.
 */
using System.Diagnostics.CodeAnalysis;
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>Keeps finished effects and projectiles for reuse, by the template they were made from.</summary>
public static class AAObjectPool
{
    private const string CantGet = "Can't GetObject from pool: ";

    private static readonly Dictionary<Template, int> _templateToPoolIndex = new(ObjectPoolsNumber);

    /// <summary>Entry 0 is no pool: it is the index of objects that were placed by hand.</summary>
    private static readonly List<PoolArray?> _objectPools = new(ObjectPoolsNumber) { null };

    /// <summary>While set, returned objects are destroyed and every request makes a new one.</summary>
    public static bool disablePooling { get; set; }

    /// <summary>Takes a switched-off object: the one returned last, or else a new one.</summary>
    public static bool GetObject(
        Template? template,
        Type componentType,
        ILoggable? caller,
        [NotNullWhen(true)] out SceneObject? sceneObject,
        out IReusable? reusable,
        out int poolIndex
    )
    {
        (sceneObject, reusable, poolIndex) = (null, null, 0);
        if (!typeof(IReusable).IsAssignableFrom(componentType))
            return Fail(caller, "Specified type is not IReusable: " + componentType.Name);
        if (template == null)
            return Fail(caller, "Prefab not specified.");

        // The first template gets index 1, as entry 0 is taken, and an index is assigned even
        // while pooling is disabled.
        if (!_templateToPoolIndex.TryGetValue(template, out poolIndex))
        {
            _templateToPoolIndex[template] = poolIndex = _objectPools.Count;
            _objectPools.Add(new PoolArray());
        }
        if (!disablePooling && _objectPools[poolIndex]!.GetObject(out sceneObject, out reusable))
            return true;

        sceneObject = template.InstantiateObject();
        sceneObject.SetActive(false);
        // The component may be missing: reusable is then null and the result still true, so the
        // caller has to check it.
        reusable = Array.Find(sceneObject.GetAll<IReusable>(), componentType.IsInstanceOfType);
        reusable?.ResetComponent();
        reusable?.ObjectPoolIndex = poolIndex;
        return true;
    }

    /// <summary>Keeps an object that the pool made; any other stays the caller's business.</summary>
    public static void PutObject(SceneObject? sceneObject, IReusable? reusable, ILoggable? caller = null)
    {
        // This comes before the index check, so an object that no pool made is destroyed as well.
        if (disablePooling)
        {
            AATime.SafeDestroy(sceneObject);
            return;
        }
        // An object without a usable index is left as it is, neither kept nor switched off.
        if (
            sceneObject == null
            || reusable is not { ObjectPoolIndex: > 0 and var index }
            || index >= _objectPools.Count
        )
            return;
        _objectPools[index]!.PutObject(sceneObject, reusable);
        sceneObject.SetActive(false);
        sceneObject.SetParent(null, keepWorldPose: false);
    }

    public static void ClearPool()
    {
        foreach (var pool in _objectPools)
            pool?.Clear();
        // Entry 0 stays, so that the next stack opens at 1 again.
        _objectPools.RemoveRange(1, _objectPools.Count - 1);
        _templateToPoolIndex.Clear();
    }

    private static bool Fail(ILoggable? caller, string reason)
    {
        if (caller != null)
            LOG.LogError(caller, CantGet + reason);
        return false;
    }

    /// <summary>A stack of one template's idle objects.</summary>
    private sealed class PoolArray : ILoggable
    {
        private PoolItem[] _items = new PoolItem[ObjectPoolInitialSize];
        private int _size;

        public bool GetObject([NotNullWhen(true)] out SceneObject? sceneObject, out IReusable? reusable)
        {
            // Objects destroyed while idle are dropped on the way: with 3 items and the top one
            // dead, the second is returned and _size ends at 1.
            while (_size > 0)
            {
                (reusable, sceneObject) = _items[--_size];
                _items[_size] = default;
                if (sceneObject.IsAlive())
                    return true;
            }
            (sceneObject, reusable) = (null, null);
            return false;
        }

        public void PutObject(SceneObject sceneObject, IReusable reusable)
        {
            if (_size == _items.Length)
                ExpandArray();
            _items[_size++] = new(reusable, sceneObject);
        }

        public void Clear()
        {
            // The walk covers spare slots too, which are blank because GetObject wipes each one it
            // takes from, so it meets no object that was handed out.
            foreach (var item in _items)
                AATime.SafeDestroy(item.SceneObject);
            Array.Clear(_items);
            _size = 0;
        }

        private void ExpandArray()
        {
            // Read before the resize, after which the last slot is a blank one.
            var last = _items[^1];
            Array.Resize(ref _items, _items.Length * 2);
            LOG.LogWarning(
                this,
                $"Size expanded to {_items.Length}, last game object was: {last.SceneObject}, IReusable: {last.IReusable}"
            );
        }

        private readonly record struct PoolItem(IReusable IReusable, SceneObject SceneObject);
    }
}
