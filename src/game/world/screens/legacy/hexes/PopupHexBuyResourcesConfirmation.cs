namespace Hexhold.WorldScreens;

/// <summary>Lists the goods that would be bought for a hex.</summary>
public sealed class PopupHexBuyResourcesConfirmation : PopupBase
{
    internal List<UIPopupResource> _resourcesIcons = [];

    public void Init(Hex hex, List<Item> resources, List<int> amounts)
    {
        foreach (var icon in _resourcesIcons)
            icon.Object.SetActive(false);
        foreach (var (icon, resource) in _resourcesIcons.Zip(resources))
            icon.Init(resource);
    }

    public void CancelButtonClick() => Close();
}
