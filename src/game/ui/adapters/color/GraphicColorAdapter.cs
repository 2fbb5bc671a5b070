namespace Hexhold.UI;

/// <summary>The colour of a UI graphic.</summary>
public abstract class GraphicColorAdapter<T> : TargetColorAdapter<T>
    where T : Graphic
{
    public override Color color
    {
        get => Target.Color;
        set => Target.Color = value;
    }
}
