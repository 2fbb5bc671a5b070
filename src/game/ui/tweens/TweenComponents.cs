namespace Hexhold.UI;

/// <summary>The kinds of component that a tween entry can animate: the upper 16 bits of its effect.</summary>
public enum TweenComponents
{
    None = 0,
    Transform = 10 << 16,
    SpriteRenderer = 20 << 16,
    UI_Rect = 50 << 16,
    UI_Scroll = 60 << 16,
    UI_CanvasGroup = 70 << 16,
    UI_Graphic = 80 << 16,
    Text = 200 << 16,
}
