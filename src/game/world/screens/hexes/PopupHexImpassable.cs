namespace Hexhold.WorldScreens;

/// <summary>Names and describes terrain that nobody can enter.</summary>
public sealed partial class PopupHexImpassable : HexSheet
{
    private Label _labelHexDesc = null!;

    public void Init(Hex hex)
    {
        Open(hex, HexFraming.Near, showStore: false, isOwn: false);
        _labelHexDesc.Text = hex.hexBase.desc;
    }
}
