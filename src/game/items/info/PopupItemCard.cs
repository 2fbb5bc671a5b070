namespace Hexhold.Items;

/// <summary>What the plain information popups share: the item's name on a ribbon of its rareness, and its picture.</summary>
public abstract class PopupItemCard : PopupBase
{
    private protected Label _labelRare = null!;

    private UIRibbon _title = null!;
    private Image _imageItem = null!;
    private Image _imageGlowColor = null!;

    /// <summary>Builds the window and gives the column beside the picture, which begins with the rareness.</summary>
    private protected static (T Popup, RectObject Column) BuildCard<T>()
        where T : PopupItemCard, new()
    {
        var window = PopupWindow.Framed<T>("", 960, 500);
        (var plate, window.Popup._imageGlowColor, window.Popup._imageItem) = window.Body.AddShowcase(270);
        plate.Anchor(Align.Left).At(10, 0);
        var column = window.Body.AddColumn("Details", 8, 530).Anchor(Align.Right).At(-10, 0);
        window.Popup._title = window.Ribbon;
        window.Popup._labelRare = column.AddValue("Rareness", "", TextStyle.Body, 530);
        return (window.Popup, column);
    }

    /// <summary>Shows the item and gives the name of its rareness, in colour.</summary>
    private protected string ShowItem(Item item)
    {
        (_title.color, _title.text) = ((UIColor)item.rarenessType, item.itemInfo.name);
        (_imageItem.Sprite, _imageGlowColor.Color) = (
            item.itemInfo.icon,
            GameSettings.GetCellColorRare(item.rarenessType)
        );
        return Helper.TextToColor(Texts.Get($"RarenessType.{item.rarenessType}"), _imageGlowColor.Color);
    }
}
