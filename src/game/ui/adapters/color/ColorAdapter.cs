namespace Hexhold.UI;

/// <summary>The colour of whatever component carries it on this object.</summary>
public abstract class ColorAdapter : Component
{
    public abstract Color color { get; set; }

    public void SetAlpha(float alpha) => color = color.WithAlpha(alpha);
}
