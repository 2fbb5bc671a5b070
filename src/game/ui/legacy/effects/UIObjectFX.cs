namespace Hexhold.UI;

/// <summary>An effect that removes itself.</summary>
public sealed class UIObjectFX : Component
{
    public SceneObject SetData(float timer)
    {
        Object.Destroy(timer);
        return Object;
    }
}
