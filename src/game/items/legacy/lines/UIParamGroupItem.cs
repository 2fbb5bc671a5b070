/*
 * Shows an icon and a translated heading over a row of short parameter lines. SetData fills the
 * heading and schedules the row's layout, and AddParam appends one line at a time to that row. The
 * layout is built disabled, so without a SetData call it is not switched on here.
 */
namespace Hexhold.Items;

/// <summary>A heading with a row of short parameter lines under it.</summary>
public sealed class UIParamGroupItem : Component
{
    private const float LayoutDelay = 0.01f;

    public static readonly Template<UIParamGroupItem> Template = new(Build);

    private Image _icon = null!;
    private Label _labelName = null!;
    private RowLayout _lines = null!;

    public void SetData(Sprite groupIcon, string groupName)
    {
        (_icon.Sprite, _labelName.Key) = (groupIcon, $"ParamGroup.{groupName}");
        // Lines added straight after SetData are already in the row when the layout comes on, so
        // it can arrange them together.
        this.After(LayoutDelay, () => _lines.Enabled = true);
    }

    /// <summary>
    /// Appends without clearing: adding the same parameter twice gives two lines.
    /// </summary>
    public void AddParam(ItemParam data) => UIParamItem.ShortTemplate.Instantiate(_lines.Object).SetData(data);

    private static UIParamGroupItem Build()
    {
        var root = new RectObject("Group").Sized(MapKit.PageWidth, 100);
        return root.Add(
            new UIParamGroupItem
            {
                _icon = root.AddIcon("Icon", null, 44).Anchor(Align.TopLeft),
                _labelName = root.AddText("Name", "", TextStyle.Body, 520, Align.Left).Anchor(Align.TopLeft).At(56, -2),
                _lines = root.AddRect("Lines")
                    .Sized(MapKit.PageWidth, 46)
                    .Anchor(Align.Bottom)
                    .Add(
                        new RowLayout
                        {
                            Spacing = 8,
                            Alignment = Align.Left,
                            Enabled = false,
                        }
                    ),
            }
        );
    }
}
