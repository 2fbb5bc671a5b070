/*
 * Lays out and colours the parts of a health bar: the badge with its level, the panel, the two
 * sliders and the digits. The poses and colours saved during Initialize are the reference for
 * everything later, since sliders and panel are scaled from the saved pose and not from the
 * current one. Slide turns a value into a slider's length, and ShowPanel turns the width chosen by
 * the bar's state into the panel's scale and the position of the whole bar.
 */
namespace Hexhold.Animation;

public sealed partial class AAHealthBar
{
    private const float RestAlpha = 0.5f;

    public SceneObject Elements = null!;
    public SpriteText Level = null!;
    public SpriteText? Digits;
    public SceneObject Panel = null!;
    public SpriteRenderer HealthSlider = null!;
    public SpriteRenderer? ShieldSlider;

    /// <summary>The right end of the panel.</summary>
    public SpriteRenderer? Border;

    /// <summary>The level's text follows the badge's colour.</summary>
    public bool HighlightLevel;

    private readonly List<SpriteRenderer> _sortingRenderers = [];
    private readonly List<SpriteText> _sortingSpriteTexts = [];
    private readonly Dictionary<SceneObject, (Vector3 Position, Vector3 Scale)> _originalPoses = [];
    private readonly Dictionary<SpriteRenderer, Color> _originalColors = [];
    private readonly Dictionary<SpriteText, Color> _originalTextColors = [];
    private SpriteRenderer _markerSprite = null!;
    private float _widthOfPanel;

    /// <summary>Where the middle of the bar lies in its parent.</summary>
    public Vector3 basePosition { get; set; }

    public int sortingOrder
    {
        get;
        set
        {
            field = value;
            UpdateSortingOrder();
        }
    }

    /// <summary>
    /// Parts added to the bar after this call keep their own sorting order until the lists are
    /// filled again.
    /// </summary>
    public void FindComponentsWithSortingOrder(SceneObject root)
    {
        root.GetAllInChildren(_sortingRenderers, includeInactive: true);
        root.GetAllInChildren(_sortingSpriteTexts, includeInactive: true);
    }

    public void UpdateSortingOrder()
    {
        foreach (var renderer in _sortingRenderers)
            renderer.SortingOrder = sortingOrder;
        foreach (var text in _sortingSpriteTexts)
            text.sortingOrder = sortingOrder;
    }

    /// <summary>
    /// Must run while the parts stand in their unscaled poses. Initialize therefore restores the
    /// old poses first; otherwise a bar initialized again in mid-fold would take its shrunken panel
    /// for the original.
    /// </summary>
    public void SaveOriginalTransforms()
    {
        foreach (var part in new[] { Elements, Panel, HealthSlider.Object, ShieldSlider?.Object, Digits?.Object })
            if (part != null)
                _originalPoses[part] = (part.LocalPosition, part.LocalScale);
    }

    public void RestoreOriginalTransforms()
    {
        Object.LocalPosition = basePosition;
        foreach (var (part, pose) in _originalPoses)
            (part.LocalPosition, part.LocalScale) = pose;
    }

    public void SaveOriginalColors()
    {
        // OfType drops the parts that are null. The saved alpha is not used, because restoring
        // replaces it with RestAlpha.
        foreach (var renderer in new[] { _markerSprite, HealthSlider, ShieldSlider }.OfType<SpriteRenderer>())
            _originalColors[renderer] = renderer.Color;
        foreach (var text in new[] { HighlightLevel ? Level : null, Digits }.OfType<SpriteText>())
            _originalTextColors[text] = text.color;
    }

    /// <summary>A bar at rest is half transparent.</summary>
    public void RestoreOriginalColors()
    {
        foreach (var (renderer, color) in _originalColors)
            renderer.Color = color.WithAlpha(RestAlpha);
        foreach (var (text, color) in _originalTextColors)
            text.color = color.WithAlpha(RestAlpha);
    }

    /// <summary>
    /// Level may still be null here, as Initialize resets the bar before it checks the parts.
    /// </summary>
    public void SetLevelText() => Level?.text = (Values?.Level ?? 1).ToString();

    public void UpdateHealthSlider() => Slide(HealthSlider, Values?.ActualHealth ?? 0, Values?.MaxHealth ?? 0);

    public void UpdateShieldSlider() => Slide(ShieldSlider, Values?.ActualShield ?? 0, Values?.MaxShield ?? 0);

    public void UpdateDigits()
    {
        if (Values is not { } values)
            return;
        // A shield that is up takes the digits over from health. Fractions are cut off, so 7.9
        // shows as 7, but anything between 0 and 1 shows as 1, so that 0 appears only when nothing
        // is left.
        var value = ShieldSlider != null && values.ActualShield > 0 ? values.ActualShield : values.ActualHealth;
        Digits?.text = (value is > 0 and < 1 ? 1 : (int)value).ToString();
    }

    /// <summary>
    /// Also fetches _markerSprite, so it has to run before the colours are saved and the widths
    /// measured.
    /// </summary>
    private string? FindMissingPart()
    {
        _markerSprite = Get<SpriteRenderer>()!;
        return Elements == null ? "Elements not specified."
            : Level == null ? "Level not specified."
            : Panel == null ? "Elastic Panel not specified."
            : HealthSlider == null ? "Health Slider not specified."
            : _markerSprite == null ? "SpriteRenderer component not found on main gameobject."
            : null;
    }

    /// <summary>
    /// Needs the level's text to be set, because without a badge sprite the text's own extent
    /// serves as the badge and is centred on the origin. The panel's width counts from the badge's
    /// right edge: with a panel scale of 1, a panel position of 0.5, an end at 2 and a badge edge
    /// at 0.4, it is 2.1.
    /// </summary>
    private void MeasureWidths()
    {
        var textScale = Level.Object.LocalScale.X;
        var badgeRight = _markerSprite.Sprite?.Bounds.Max.X ?? Level.maxX * textScale;
        if (_markerSprite.Sprite == null)
            Elements.LocalPosition -= new Vector3((Level.minX + Level.maxX) * textScale / 2, 0, 0);

        var end = Border ?? HealthSlider;
        var endRight = (end.Sprite?.Bounds.Max.X ?? 0) * end.Object.LocalScale.X + end.Object.LocalPosition.X;
        _widthOfPanel = Panel.LocalScale.X * endRight + Panel.LocalPosition.X - badgeRight;
    }

    /// <summary>Shrinks a slider toward its left end.</summary>
    private void Slide(SpriteRenderer? slider, float value, float max)
    {
        if (slider == null)
            return;
        var (position, scale) = _originalPoses[slider.Object];
        // A maximum of 0 gives an empty slider instead of a division by zero.
        var share = max > 0 ? value / max : 0;
        var width = (slider.Sprite?.WorldSize.X ?? 0) * scale.X * _originalPoses[Panel].Scale.X;
        slider.Object.LocalScale = new(share * scale.X, scale.Y, 1);
        // Scaling shrinks the slider about its middle, so it moves left by half of the lost width.
        // At a width of 2 and a share of 0.25 it moves by 0.75, which leaves its left end where it
        // was.
        slider.Object.LocalPosition = position - new Vector3((1 - share) * width / 2, 0, 0);
    }

    /// <summary>The panel grows to the right, while the bar as a whole stays centred on its base.</summary>
    private void ShowPanel(float width)
    {
        // Exceeds 1 while the unfolding panel overshoots.
        var share = width / _widthOfPanel;
        var scale = _originalPoses[Panel].Scale;
        Object.LocalPosition = basePosition - new Vector3(width / 2, 0, 0);
        Panel.SetActive(hbState != HBStates.MARKER);
        Panel.LocalScale = new(scale.X * share, scale.Y, 1);
        if (Digits == null)
            return;
        Digits.Object.SetActive(hbState != HBStates.MARKER);
        Digits.Object.LocalScale = _originalPoses[Digits.Object].Scale * share;
        Digits.color = Digits.color.WithAlpha(RestAlpha * share);
    }
}
