/*
 * Shows a level number on a badge above a row of award cells. Build creates the badge and the
 * empty row and stores them in the popup's fields, which Init then fills.
 */
namespace Hexhold.UI;

/// <summary>Announces a new level and what it brings.</summary>
public sealed class PopupNewLevel : PopupBase
{
    public static readonly Template<PopupNewLevel> Template = new(Build);

    /// <summary>
    /// Both bounds are themselves hidden: awards with base ids 500 and 1001 get a cell, those with
    /// 501 and 1000 don't.
    /// </summary>
    private const int FirstHiddenBaseId = 501;
    private const int LastHiddenBaseId = 1000;

    private readonly Template<UIInventoryCell> _prefCell = UIInventoryCell.Template;
    private Label _labelLevel = null!;
    private RectObject _rootCells = null!;

    public void Init(int level, List<Item> listAwards)
    {
        _labelLevel.Text = level.ToString();
        // Cells are added and none removed, so a second call would append to the first call's
        // awards.
        foreach (var award in listAwards.Where(item => item.baseID is < FirstHiddenBaseId or > LastHiddenBaseId))
            _prefCell.Instantiate(_rootCells).SetData(award, null);
    }

    private static PopupNewLevel Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupNewLevel>("Popup.NewLevel.Title", 960f, 640f);
        var badge = body.AddIcon("Badge", "ui/badge_level", 200f).Anchor(Align.Top).Rect;
        popup._labelLevel = badge.AddValue("Level", "", TextStyle.Title with { Size = 68f }, 110f);
        popup._rootCells = body.AddRow("Awards", 14f, 130f).At(0f, -45f);
        body.AddButton("Ok", "Button.Ok", popup.Close).Anchor(Align.Bottom);
        return popup;
    }
}
