namespace Hexhold.DevTools;

/// <summary>A page of the <see cref="CheatMode"/>.</summary>
public class CheatPanel : Component
{
    public CheatPanelType panelType;
    internal AlphaGroup? _canvasGroup;
}
