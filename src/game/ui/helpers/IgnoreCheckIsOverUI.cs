namespace Hexhold.UI;

/// <summary>The pointer over this element does not count as being over the interface.</summary>
public sealed class IgnoreCheckIsOverUI : Component
{
    public bool Ignore = true;
}
