namespace Hexhold.UI;

/// <summary>The alpha of an alpha group, as a black colour.</summary>
public sealed class CanvasGroupAlphaAdapter : TargetColorAdapter<AlphaGroup>
{
    public override Color color
    {
        get => new(0f, 0f, 0f, Target.Alpha);
        set => Target.Alpha = value.A;
    }
}
