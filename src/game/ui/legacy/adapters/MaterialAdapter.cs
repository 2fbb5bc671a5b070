namespace Hexhold.UI;

/// <summary>The material of whatever draws this object.</summary>
public abstract class MaterialAdapter : Component
{
    public abstract Material material { get; set; }
}
