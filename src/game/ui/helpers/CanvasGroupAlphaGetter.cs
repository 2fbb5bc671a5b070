/*
 * Multiplies the alphas of the groups on its object and its ancestors, so that two groups at 0.5
 * give 0.25 and none gives 1.
 */
namespace Hexhold.UI;

/// <summary>Knows how transparent the alpha groups above it make its object.</summary>
public class CanvasGroupAlphaGetter : Component
{
    private readonly List<AlphaGroup> _canvasGroups = [];

    protected override void OnEnable() => CacheCanvasGroups();

    public float GetAlpha()
    {
        var alpha = 1f;
        foreach (var group in _canvasGroups)
            alpha *= group.Alpha;
        return alpha;
    }

    /// <summary>
    /// Needed again if the object gets a new parent while enabled.
    /// </summary>
    public void CacheCanvasGroups()
    {
        _canvasGroups.Clear();
        for (var node = Object; node != null; node = node.Parent)
        {
            if (node.Get<AlphaGroup>() is { } group)
                _canvasGroups.Add(group);
        }
    }
}
