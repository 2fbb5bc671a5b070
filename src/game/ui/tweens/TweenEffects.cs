/*
 * Numbers each effect as the base value of its component plus a small offset. TweenProperty.Find
 * clears the low 16 bits to get the component back, so UI_Rect + 10 leads to UI_Rect, and the full
 * value then tells the effects apart. A new offset must therefore stay below 65536 and differ from
 * the others of its component.
 */
namespace Hexhold.UI;

/// <summary>The property that a tween entry animates.</summary>
public enum TweenEffects
{
    None = 0,
    Transform_Move = TweenComponents.Transform,
    Transform_LocalMove = TweenComponents.Transform + 10,
    Transform_Rotate = TweenComponents.Transform + 20,
    Transform_LocalRotate = TweenComponents.Transform + 30,
    Transform_Scale = TweenComponents.Transform + 40,
    SpriteRenderer_Color = TweenComponents.SpriteRenderer,
    SpriteRenderer_Fade = TweenComponents.SpriteRenderer + 1,
    UI_Rect_AnchorMin = TweenComponents.UI_Rect + 4,
    UI_Rect_AnchorMax = TweenComponents.UI_Rect + 5,
    UI_Rect_AnchorPos = TweenComponents.UI_Rect + 10,
    UI_Rect_Pivot = TweenComponents.UI_Rect + 20,
    UI_Rect_SizeDeltaNorm = TweenComponents.UI_Rect + 30,
    UI_Scroll_NormalizedPos = TweenComponents.UI_Scroll + 10,
    UI_Scroll_HorizNormPos = TweenComponents.UI_Scroll + 20,
    UI_Scroll_VertNormPos = TweenComponents.UI_Scroll + 30,
    UI_CanvasGroup_Fade = TweenComponents.UI_CanvasGroup,
    UI_Graphic_Color = TweenComponents.UI_Graphic,
    UI_Graphic_Fade = TweenComponents.UI_Graphic + 1,
    Text_MaxCharacters = TweenComponents.Text,
}
