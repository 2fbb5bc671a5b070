namespace Hexhold.UI;

/// <summary>Knows how transparent the alpha groups above it make its object.</summary>
public class CanvasGroupAlphaGetter : Component
{
    /// <summary>The groups are looked up each time: nothing tells when one is added, or the object moved.</summary>
    public float GetAlpha()
    {
        var alpha = 1f;
        for (var node = Object; node != null; node = node.Parent)
        {
            if (node.Get<AlphaGroup>() is { Enabled: true } group)
                alpha *= group.Alpha;
        }
        return alpha;
    }
}
