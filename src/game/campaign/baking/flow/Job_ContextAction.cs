/*
 * Collects the contexts on one object, or on its whole subtree, and runs Init or Clear on them in
 * turn.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Prepares or clears the contexts on an object.</summary>
public sealed class Job_ContextAction : AbstractJob
{
    internal ContextActions _action;
    internal SceneObject _context = null!;
    /// <summary>
    /// When set, contexts below the object are taken too, even those on inactive objects.
    /// </summary>
    internal bool _affectChildren;

    public enum ContextActions
    {
        Init,
        Clear,
    }

    protected override void Init() => CheckMissing(_context, "Contexts");

    protected override void Do()
    {
        var contexts = _affectChildren
            ? _context.GetAllInChildren<AbstractContext>(includeInactive: true)
            : _context.GetAll<AbstractContext>();
        // A context whose Init throws ends the loop, so those after it stay unprepared.
        foreach (var context in contexts)
        {
            if (_action == ContextActions.Init)
                context.Init();
            else if (_action == ContextActions.Clear)
                context.Clear();
            else
                throw new NotImplementedException($"{_action}");
        }
    }
}
