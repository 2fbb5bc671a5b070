namespace Hexhold.UI;

/// <summary>One number of whatever component carries it on this object.</summary>
public abstract class FloatAdapter : Component
{
    public abstract float variable { get; set; }
}
