/*
 * Changes a list and pushes each change to three signals. The base collection funnels adding,
 * inserting, removing, replacing and clearing into the four overrides, which alter the list first
 * and announce afterwards, so an observer that reads the list sees the new state. Observers run
 * inside the call that made the change.
 */
using System.Collections.ObjectModel;
using R3;

namespace Hexhold.Engine;

/// <summary>A list that announces what enters and leaves it.</summary>
public sealed class ObservableList<T> : Collection<T>, IDisposable
{
    private readonly Signal<T> _added = new();
    private readonly Signal<T> _removed = new();
    private readonly Signal<int> _countChanged = new();

    public Observable<T> Added => _added;

    public Observable<T> Removed => _removed;

    public Observable<int> CountChanged => _countChanged;

    /// <summary>Enumerates without allocating.</summary>
    public new List<T>.Enumerator GetEnumerator() => ((List<T>)Items).GetEnumerator();

    public void Dispose()
    {
        _added.Dispose();
        _removed.Dispose();
        _countChanged.Dispose();
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        _added.OnNext(item);
        _countChanged.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        // The item must be read before the removal, as the index then belongs to its successor or
        // to nothing.
        var item = this[index];
        base.RemoveItem(index);
        _removed.OnNext(item);
        _countChanged.OnNext(Count);
    }

    /// <summary>
    /// A replacement leaves the count as it was, so only the two item signals fire, the leaving
    /// item first.
    /// </summary>
    protected override void SetItem(int index, T item)
    {
        var former = this[index];
        base.SetItem(index, item);
        _removed.OnNext(former);
        _added.OnNext(item);
    }

    /// <summary>Clearing announces only the new count.</summary>
    protected override void ClearItems()
    {
        if (Count == 0)
            return;
        base.ClearItems();
        _countChanged.OnNext(0);
    }
}
