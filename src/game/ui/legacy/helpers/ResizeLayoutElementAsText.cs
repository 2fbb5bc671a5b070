namespace Hexhold.UI;

/// <summary>Makes a layout element ask for the size of the label on this object.</summary>
public sealed class ResizeLayoutElementAsText : Component
{
    internal LayoutElement? _targetElement;

    private Vector2 _preferredSize;

    public void ResizeIfNeeded()
    {
        if (!_targetElement.IsAlive() || !IsSizeChanged())
            return;
        _targetElement.PreferredWidth = _preferredSize.X;
        _targetElement.PreferredHeight = _preferredSize.Y;
    }

    public bool IsSizeChanged()
    {
        var before = _preferredSize;
        _preferredSize = Get<Label>()?.PreferredSize ?? Vector2.Zero;
        return _preferredSize != before;
    }
}
