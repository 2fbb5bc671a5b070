/*
 * Shows what an unbuilt hex could yield and any goods that lie on it, and leads to the list of
 * buildings. Init sets every widget from the hex, and Building runs on the button's click.
 */
namespace Hexhold.WorldScreens;

/// <summary>A hex without a building: what could be made here, and the way to build.</summary>
public sealed partial class PopupHexFree : PopupHex
{
    private UIPanelTitleProtect _panelTitleProtect = null!;
    private SceneObject _panelResEmpty = null!;
    private StoreGauge _panelResPresent = null!;
    private SceneObject _textOverflow = null!;
    private UIListResources _panelMinedResources = null!;
    private UIButton _buttonBuilding = null!;

    public override void Init(Hex hex, bool showStore)
    {
        Open(hex, HexFraming.Near, showStore);
        var canBuild = hex.IsBelongToHuman() && !hex.data.isImpassable;
        _ribbon.color = canBuild ? UIColor.Blue : UIColor.Red;
        _buttonBuilding.Object.SetActive(canBuild);
        _panelTitleProtect.Init(Texts.Get("Popup.10"), null);

        // With 0 stored only the advice appears; from 1 upwards the gauge replaces it.
        var isLittered = hex.storeAmount > 0;
        _panelResEmpty.SetActive(!isLittered);
        _panelResPresent.Object.SetActive(isLittered);
        _panelResPresent.Show(DataManager.GetItemBase(ItemIds.BoxItems), hex.storeAmount, hex.storeMax);
        // Read after Show, which has just given the gauge this hex's amounts.
        _textOverflow.SetActive(isLittered && _panelResPresent.IsFull);
        _panelMinedResources.InitProduceOnHex(hex);
    }

    public void Building()
    {
        // Nothing opens unless RequireCleared agrees.
        if (HexRules.RequireCleared(_hex))
            PopupManager.ShowPopup<PopupBuildingList>().Init(_hex, (int)BuildingGroup.Economics);
    }
}
