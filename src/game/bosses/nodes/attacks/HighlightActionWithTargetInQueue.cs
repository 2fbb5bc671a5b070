/*
 * Takes the target at the head of the queue and has the highlighter add or remove its mark under
 * the area key, all in one act. An empty queue makes it fail before the highlighter is touched.
 */
namespace Hexhold.Bosses;

/// <summary>Marks the head of the queue, or takes its mark off.</summary>
public abstract class HighlightActionWithTargetInQueue<T>(HighlightAction action, string areaKey)
    : InstantNode,
        IDependencyReceiver<ITargetsQueue<T>>,
        IDependencyReceiver<Highlighter<T>>
    where T : notnull
{
    internal bool _dequeueTarget;

    private ITargetsQueue<T> _queue = null!;
    private Highlighter<T> _highlighter = null!;

    public void Inject(ITargetsQueue<T> queue) => _queue = queue;

    public void Inject(Highlighter<T> highlighter) => _highlighter = highlighter;

    protected override bool Act()
    {
        if (_queue.GetTargetsCount() == 0)
            return false;
        // Peeking leaves the target at the head, so a later node can act on the same one.
        var target = _dequeueTarget ? _queue.DequeueTarget() : _queue.PeekTarget();
        if (action == HighlightAction.Add)
            _highlighter.AddHighLight(target, areaKey);
        else
            _highlighter.RemoveHighLight(target, areaKey);
        return true;
    }
}
