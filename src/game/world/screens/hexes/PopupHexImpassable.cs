/*
 * Opens the sheet on the terrain alone, without store or building, and repeats its picture and
 * description on the main page.
 */
namespace Hexhold.WorldScreens;

/// <summary>Names and describes terrain that nobody can enter.</summary>
public sealed partial class PopupHexImpassable : HexSheet
{
    private Image _picture = null!;
    private Label _labelHexDesc = null!;

    public void Init(Hex hex)
    {
        Open(hex, HexFraming.Near, showStore: false, isOwn: false);
        _picture.Sprite = hex.hexBase.image?.Cropped();
        _labelHexDesc.Text = hex.hexBase.desc;
    }
}
