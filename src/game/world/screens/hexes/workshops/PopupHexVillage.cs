/*
 * Fills the title and parameters once from the village's building, and subscribes to no event that
 * would renew them.
 */
namespace Hexhold.WorldScreens;

/// <summary>A village and what it gives its neighbours.</summary>
public sealed partial class PopupHexVillage : PopupHex
{
    private UIPanelTitleProtect _panelTitle = null!;
    private UIListParams _listParams = null!;

    public override void Init(Hex hex, bool showStore)
    {
        Open(hex, HexFraming.Village, showStore);
        _panelTitle.Init(Numerals.Level(Built.level), null);
        _listParams.Init(Built, false);
    }
}
