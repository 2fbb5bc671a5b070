namespace Hexhold.DevTools;

/// <summary>Tells an editor where to put a field and its label.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PlacePropertyAttribute(float xOffset, float yOffset) : Attribute
{
    public float xOffset = xOffset;
    public float yOffset = yOffset;

    /// <summary>Negative for the usual width.</summary>
    public float labelWidth = -1;
    public float fieldWidth;
    public bool xStartFromDefaultLabel = true;
    public string? label;
    public string? tooltip;
    public bool nextPropertyOnSameLine;
    public string? boolPropertyName;
}
