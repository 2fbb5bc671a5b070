namespace Hexhold.UI;

/// <summary>The colour of a renderer in the scene.</summary>
public abstract class RendererColorAdapter<T> : TargetColorAdapter<T>
    where T : Renderer
{
    public override Color color
    {
        get => Target.Color;
        set => Target.Color = value;
    }
}
