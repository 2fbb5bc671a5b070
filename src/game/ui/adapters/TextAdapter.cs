namespace Hexhold.UI;

/// <summary>The text of whatever shows one on this object.</summary>
public abstract class TextAdapter : Component
{
    public abstract string text { get; set; }
}
