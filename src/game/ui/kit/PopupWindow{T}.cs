namespace Hexhold.UI;

/// <summary>
/// The pieces of a popup under construction. Its template fills <see cref="Body"/> and returns <see cref="Popup"/>.
/// </summary>
public sealed record PopupWindow<T>(T Popup, RectObject Root, RectObject Body)
    where T : PopupBase
{
    /// <summary>Of framed windows that have a title.</summary>
    public UIRibbon Ribbon { get; init; } = null!;
    public Label Title => Ribbon._label!;

    /// <summary>Of framed windows.</summary>
    public KitButton CloseButton { get; init; } = null!;
}
