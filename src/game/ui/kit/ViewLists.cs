namespace Hexhold.UI;

/// <summary>Filling a parent with one view for each entry of a list.</summary>
public static class ViewLists
{
    /// <summary>Replaces the children of <paramref name="root"/> with fresh views, in the entries' order.</summary>
    public static List<TView> Refill<TView, TEntry>(
        this Template<TView> template,
        SceneObject root,
        IEnumerable<TEntry> entries,
        Action<TView, TEntry> fill
    )
        where TView : Component
    {
        Lib.RemoveObjects(root);
        var views = new List<TView>();
        foreach (var entry in entries)
        {
            var view = template.Instantiate(root);
            fill(view, entry);
            views.Add(view);
        }
        return views;
    }
}
