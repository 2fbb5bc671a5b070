/*
 * Hides the kind of object and value that a tween works on behind a getter and a setter that both
 * use Vector4. Find picks the component from the effect's number, then OfTransform, OfRect,
 * OfScroll and OfColor choose the member, and the Of overloads wrap its own type. The delegates
 * hold on to the object or component found at that time and read or write it at each call, so no
 * value is cached. Unused numbers are 0 when read and ignored when written.
 */
namespace Hexhold.UI;

/// <summary>One animated property of an object, read and written as up to four numbers.</summary>
internal sealed record TweenProperty(
    TweenProperty.Kinds Kind,
    Func<Vector4> Get,
    Action<Vector4> Set,
    bool Snaps = false
)
{
    /// <summary>Which of an entry's value fields the property uses.</summary>
    public enum Kinds
    {
        Float,
        Vector2,
        Vector3,
        Color,
    }

    /// <summary>
    /// The property that the effect animates on the object; null when the object lacks the component.
    /// </summary>
    public static TweenProperty? Find(TweenEffects effect, SceneObject o) =>
        (TweenComponents)((int)effect & ~0xFFFF) switch
        {
            TweenComponents.Transform => OfTransform(effect, o),
            TweenComponents.UI_Rect when o is RectObject rect => OfRect(effect, rect),
            TweenComponents.UI_Scroll when o.Get<ScrollView>() is { } scroll => OfScroll(effect, scroll),
            TweenComponents.UI_CanvasGroup when o.Get<AlphaGroup>() is { } group => Of(
                () => group.Alpha,
                a => group.Alpha = a
            ),
            TweenComponents.SpriteRenderer when o.Get<SpriteRenderer>() is { } sprite => OfColor(
                () => sprite.Color,
                c => sprite.Color = c,
                effect == TweenEffects.SpriteRenderer_Fade
            ),
            TweenComponents.UI_Graphic when o.Get<Graphic>() is { } graphic => OfColor(
                () => graphic.Color,
                c => graphic.Color = c,
                effect == TweenEffects.UI_Graphic_Fade
            ),
            TweenComponents.Text when o.Get<Label>() is { } label => Of(
                () => (float)label.MaxVisibleCharacters,
                n => label.MaxVisibleCharacters = (int)n
            ),
            _ => null,
        };

    /// <summary>
    /// Red, green, blue and alpha go to X, Y, Z and W; ToColor relies on the same order.
    /// </summary>
    public static Vector4 Pack(Color c) => new(c.R, c.G, c.B, c.A);

    public static Color ToColor(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>
    /// The last arm takes each Transform effect not named above it. Scale arrives that way, and a
    /// new effect without its own arm would animate the scale too.
    /// </summary>
    private static TweenProperty OfTransform(TweenEffects effect, SceneObject o) =>
        effect switch
        {
            TweenEffects.Transform_Move => Of(() => o.Position, v => o.Position = v) with { Snaps = true },
            TweenEffects.Transform_LocalMove => Of(() => o.LocalPosition, v => o.LocalPosition = v) with
            {
                Snaps = true,
            },
            TweenEffects.Transform_Rotate => Of(() => o.EulerAngles, v => o.EulerAngles = v),
            TweenEffects.Transform_LocalRotate => Of(() => o.LocalEulerAngles, v => o.LocalEulerAngles = v),
            _ => Of(() => o.LocalScale, v => o.LocalScale = v),
        };

    /// <summary>
    /// An effect without an arm falls to the size, as UI_Rect_SizeDeltaNorm does. Snaps is set for
    /// the anchors and the anchored position, not for pivot or size.
    /// </summary>
    private static TweenProperty OfRect(TweenEffects effect, RectObject r) =>
        effect switch
        {
            TweenEffects.UI_Rect_AnchorMin => Of(() => r.AnchorMin, v => r.AnchorMin = v) with { Snaps = true },
            TweenEffects.UI_Rect_AnchorMax => Of(() => r.AnchorMax, v => r.AnchorMax = v) with { Snaps = true },
            TweenEffects.UI_Rect_AnchorPos => Of(() => r.AnchoredPosition, v => r.AnchoredPosition = v) with
            {
                Snaps = true,
            },
            TweenEffects.UI_Rect_Pivot => Of(() => r.Pivot, v => r.Pivot = v),
            _ => Of(() => r.SizeDelta, v => r.SizeDelta = v),
        };

    private static TweenProperty OfScroll(TweenEffects effect, ScrollView s)
    {
        // The single-axis setters read the position again at each write and replace one
        // coordinate, so a horizontal and a vertical tween can run side by side without undoing
        // each other.
        var property = effect switch
        {
            TweenEffects.UI_Scroll_HorizNormPos => Of(
                () => s.NormalizedPosition.X,
                x => s.NormalizedPosition = s.NormalizedPosition with { X = x }
            ),
            TweenEffects.UI_Scroll_VertNormPos => Of(
                () => s.NormalizedPosition.Y,
                y => s.NormalizedPosition = s.NormalizedPosition with { Y = y }
            ),
            _ => Of(() => s.NormalizedPosition, v => s.NormalizedPosition = v),
        };
        return property with { Snaps = true };
    }

    /// <summary>
    /// A fade is a Float property. Its setter reads the current colour at each write and changes
    /// only the alpha, so a colour set meanwhile keeps its red, green and blue.
    /// </summary>
    private static TweenProperty OfColor(Func<Color> get, Action<Color> set, bool alphaOnly) =>
        alphaOnly
            ? Of(() => get().A, a => set(get().WithAlpha(a)))
            : new(Kinds.Color, () => Pack(get()), v => set(ToColor(v)));

    /// <summary>
    /// The number travels in X. The setter for the character count truncates it, so 3.9 shows 3
    /// characters.
    /// </summary>
    private static TweenProperty Of(Func<float> get, Action<float> set) =>
        new(Kinds.Float, () => new(get(), 0f, 0f, 0f), v => set(v.X));

    private static TweenProperty Of(Func<Vector2> get, Action<Vector2> set) =>
        new(Kinds.Vector2, () => get().AsVector4(), v => set(v.AsVector2()));

    private static TweenProperty Of(Func<Vector3> get, Action<Vector3> set) =>
        new(Kinds.Vector3, () => get().AsVector4(), v => set(v.AsVector3()));
}
