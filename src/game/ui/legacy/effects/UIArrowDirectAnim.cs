namespace Hexhold.UI;

/// <summary>A pointing arrow that is shown for a few seconds.</summary>
public sealed class UIArrowDirectAnim : Component
{
    private const float LifeTime = 3f;

    protected override void OnStart() => Object.Destroy(LifeTime);
}
