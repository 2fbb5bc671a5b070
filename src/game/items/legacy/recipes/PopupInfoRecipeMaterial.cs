/*
 * Shows a material's icon beside a column of lines, one for each step in rareness. Init refills
 * that column through the line template and hands each line its step number, from which the line
 * picks its own colours.
 */
namespace Hexhold.Items;

/// <summary>How a material climbs from one rareness to the next.</summary>
public sealed class PopupInfoRecipeMaterial : PopupBase
{
    public static readonly Template<PopupInfoRecipeMaterial> Template = new(Build);

    private Image _imageItem = null!;
    private Label _labelName = null!;
    private SceneObject _rootLines = null!;

    public void Init(Item item)
    {
        (_imageItem.Sprite, _labelName.Text) = (item.itemInfo.icon, item.itemInfo.name);
        // Stops one short of Legendary because each line also shows the step above its own: if
        // Legendary were 4, the steps would be 0 to 3.
        var steps = Enumerable.Range(0, (int)RarenessType.Legendary);
        UIInfoMaterialRecipeLine.Template.Refill(
            _rootLines,
            steps,
            (line, step) => line.SetData(item.itemInfo.icon, step)
        );
    }

    private static PopupInfoRecipeMaterial Build()
    {
        // The title starts empty because its label is kept as _labelName, which Init fills.
        var window = PopupWindow.Framed<PopupInfoRecipeMaterial>("", 900, 680);
        var (popup, _, body) = window;
        (var plate, _, popup._imageItem) = body.AddShowcase(340);
        plate.Anchor(Align.Left).At(10, 0);
        (popup._labelName, popup._rootLines) = (window.Title, body.AddColumn("Lines", 8, 380).Anchor(Align.Right));
        return popup;
    }
}
