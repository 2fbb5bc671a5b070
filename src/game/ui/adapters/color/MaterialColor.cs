namespace Hexhold.UI;

/// <summary>A colour that is only stored, for other components to read.</summary>
public sealed class MaterialColor : ColorAdapter
{
    public override Color color { get; set; }
}
