namespace Hexhold.Backend;

/// <summary>A player's name.</summary>
public sealed class UIPlayerName : Component
{
    /// <summary>The current player's name, for the HUD.</summary>
    public static UIPlayerName AddTo(RectObject parent, TextStyle style, float width) =>
        parent.AddValue("Name", "", style, width, Align.Left).Object.Add<UIPlayerName>();
}
