/*
 * Fills the shared item card for things that are not worn: ShowItem sets the title and picture,
 * and Init adds the item's own description and a general note chosen by group and ID.
 */
namespace Hexhold.Items;

/// <summary>Describes goods and other things that are not worn.</summary>
public sealed class PopupInfoMaterial : PopupItemCard
{
    public static readonly Template<PopupInfoMaterial> Template = new(Build);

    private const int FirstShardID = 1000;

    private Label _labelInfo = null!;
    private Label _labelDesc = null!;

    public void Init(Item item)
    {
        var rareness = ShowItem(item);
        var isMaterial = item.itemInfo.group == ItemGroup.Materials;
        _labelRare.Text = isMaterial ? $"{Texts.Get("Rare")}: {rareness}" : "";
        // The first matching arm wins. A material with ID 999 gets AboutMaterial and one with 1000
        // gets AboutOskolki, so the chest and money arms are reached only by items of other
        // groups.
        _labelInfo.Text = item.baseID switch
        {
            < FirstShardID when isMaterial => Texts.Get("Popup.InfoMaterial.AboutMaterial"),
            _ when isMaterial => Texts.Get("Popup.InfoMaterial.AboutOskolki"),
            (int)BaseItem.Chest => Texts.Get("Popup.InfoMaterial.ChestInfo"),
            ItemIds.Money => Texts.Get("Popup.InfoMaterial.MoneyInfo"),
            _ => "",
        };
        _labelDesc.Text = item.itemInfo.desc;
    }

    private static PopupInfoMaterial Build()
    {
        var (popup, column) = BuildCard<PopupInfoMaterial>();
        popup._labelDesc = column.AddParagraph("Description", "", TextStyle.Body, 530, 130);
        popup._labelInfo = column.AddParagraph("Info", "", TextStyle.Small, 530, 90);
        return popup;
    }
}
