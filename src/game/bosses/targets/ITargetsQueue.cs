namespace Hexhold.Bosses;

/// <summary>Units or positions waiting to be attacked. A queue that marks its targets does so under the highlight key.</summary>
public interface ITargetsQueue<T>
{
    void EnqueueTarget(T target, string? highlightKey = null);
    T DequeueTarget(string? highlightKey = null);
    T PeekTarget();
    int GetTargetsCount();
}
