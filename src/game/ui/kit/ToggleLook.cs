namespace Hexhold.UI;

/// <summary>Shows a toggle's state by one of two sprites, and by the style of a tab's label.</summary>
public sealed class ToggleLook : Component
{
    public required Toggle Toggle { get; init; }
    public required Image Image { get; init; }
    public required Sprite On { get; init; }
    public required Sprite Off { get; init; }
    public Label? Label { get; set; }

    protected override void LateUpdate()
    {
        var isOn = Toggle.IsOn;
        Image.Sprite = isOn ? On : Off;
        Image.Material = Toggle.State == SelectableState.Hovered ? Highlights.Hovered : null;
        Label?.Color = isOn ? Theme.Cream : Theme.Ink;
        Label?.Outline = isOn ? TextStyle.Light.Outline : 0f;
    }
}
