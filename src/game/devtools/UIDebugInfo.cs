namespace Hexhold.DevTools;

/// <summary>
/// The window that a developer opens on a battle unit. The game ships no template for it, so players never see it.
/// </summary>
public sealed class UIDebugInfo : Component
{
    public Component? Shown { get; private set; }

    public void SetData(Component unit) => Shown = unit;

    public void Close() => HUDBattle.Close<UIDebugInfo>();
}
