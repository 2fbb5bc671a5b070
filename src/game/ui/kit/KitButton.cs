namespace Hexhold.UI;

/// <summary>
/// A button of the kit: swells and brightens under the pointer, sinks when pressed, greys when disabled.
/// </summary>
public sealed class KitButton : ImprovedButton
{
    private const float MostSwell = 0.05f;
    private const float MostSwellPixels = 12f;
    private const float ScalePerSecond = 1.1f;

    private bool _wasInteractable = true;

    public Image Background { get; internal set; } = null!;

    /// <summary>The part that moves; put extra contents here.</summary>
    public RectObject Face => Background.Rect;

    /// <summary>Of wide and round buttons.</summary>
    public Label Label { get; internal set; } = null!;

    /// <summary>Of round and price buttons.</summary>
    public Image Icon { get; internal set; } = null!;

    /// <summary>Of price buttons.</summary>
    public Label Price { get; internal set; } = null!;

    /// <summary>Of wide buttons: changes their colour and text.</summary>
    public UIButton View => Object.Require<UIButton>();

    protected override void Update()
    {
        base.Update();
        if (Interactable != _wasInteractable)
            SetActive(_wasInteractable = Interactable);

        var swell = MathF.Min(MostSwell, MostSwellPixels / Rect.Size.X);
        var (scale, look) = State switch
        {
            SelectableState.Hovered => (1f + swell, Highlights.Hovered),
            SelectableState.Pressed => (1f - swell, Highlights.Pressed),
            _ => (1f, null),
        };
        Background.Material = look;
        if (Face.LocalScale.X != scale)
            Face.LocalScale = new Vector3(
                Maths.MoveTowards(Face.LocalScale.X, scale, Time.UnscaledDelta * ScalePerSecond)
            );
    }
}
