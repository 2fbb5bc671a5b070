namespace Hexhold.UI;

/// <summary>Stands in for a text adapter on another object.</summary>
public class TextAdapterDecorator : TextAdapter
{
    internal TextAdapter _decoratedTextAdapter = null!;

    public override string text
    {
        get => _decoratedTextAdapter.text;
        set => _decoratedTextAdapter.text = value;
    }
}
