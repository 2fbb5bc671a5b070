/*
 * Builds the bubble: four panels, two arrows and an animator that fades them through one alpha
 * group. Init picks panels and arrows by index, so the order in both arrays must match its
 * arithmetic. Setting the show parameter fades the bubble in; clearing it fades the bubble out and
 * then calls OnClose, which destroys it.
 */
namespace Hexhold.UI;

public sealed partial class UIHint
{
    public static readonly Template<UIHint> Template = new(Build);

    private const float ArrowReach = 19f;

    /// <summary>How far the bubble reaches past its arrow, towards the nearer edge of the screen.</summary>
    private const float Overhang = 54f;

    private static UIHint Build()
    {
        var root = new RectObject(nameof(UIHint)).Sized(0f, 0f);
        var group = root.Add(new AlphaGroup { Alpha = 0f });
        var hint = root.Add<UIHint>();
        // Init adds 0 for below or 2 for above, and 0 for left or 1 for right. A control at the
        // top right gives 0 + 1 = 1, the second panel.
        hint._panels =
        [
            AddBubble(root, Align.TopLeft, -1f, -1f),
            AddBubble(root, Align.TopRight, 1f, -1f),
            AddBubble(root, Align.BottomLeft, -1f, 1f),
            AddBubble(root, Align.BottomRight, 1f, 1f),
        ];
        // Index 0 is used when the bubble is below its control, index 1 when it is above.
        hint._arrows =
        [
            root.AddImage("ArrowUp", "ui/bubble_arrow_up").Anchor(Align.Top).Object,
            root.AddImage("ArrowDown", "ui/bubble_arrow").Anchor(Align.Bottom).Object,
        ];

        hint._animator = root.Add(new Animator { Unscaled = true });
        hint._animator.AddState("show", () => group.TweenAlpha(1f, 0.15f));
        // OnClose comes after the fade in the sequence, or the bubble would vanish before fading.
        hint._animator.AddState(
            "hide",
            () => Tween.Sequence().Append(group.TweenAlpha(0f, 0.2f)).AppendCallback(hint.OnClose)
        );
        hint._animator.OnBool(ShowParameter, whenTrue: "show", whenFalse: "hide");
        return hint;
    }

    /// <summary>
    /// The side is -1 for left and 1 for right. On the left, the 600-wide panel starts 54 before
    /// the arrow and reaches 546 past it. The direction moves it clear of the arrow, down for -1
    /// and up for 1.
    /// </summary>
    private static RectObject AddBubble(RectObject root, Align corner, float side, float direction)
    {
        var panel = root.AddPanel("Bubble" + corner, "ui/bubble", PanelWidth, 96f)
            .Anchor(corner)
            .At(side * Overhang, direction * ArrowReach);
        // The upper and lower margins, 12 and 18, add up to twice TextPadding, the amount Fill
        // adds to the text's height. Change them together.
        var text = panel
            .AddParagraph("Text", "", TextStyle.Body with { Size = 26f }, 0f, 0f)
            .Stretch(28f, TextPadding - 4f, 28f, TextPadding + 2f);
        // Keeps the text from shrinking to fit; Fill makes the panel taller instead.
        text.MinFontSize = text.FontSize;
        return panel.Hidden();
    }
}
