namespace Hexhold.UI;

/// <summary>Base of comparers that are plugged in as components.</summary>
public abstract class CompareAdapter<T> : Component, IComparer<T>
{
    public abstract int Compare(T? x, T? y);
}
