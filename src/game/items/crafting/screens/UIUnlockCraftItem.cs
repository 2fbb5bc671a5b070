/*
 * Shows progress towards a recipe's unlocking: Init names the item to forge and fills the bar with
 * the crafted share of the amount in the ItemData.
 */
namespace Hexhold.Items;

/// <summary>How many of another item must still be forged before a recipe opens.</summary>
public sealed class UIUnlockCraftItem : Component
{
    private UIProgressBar _progress = null!;
    private Label _advice = null!;

    public static UIUnlockCraftItem AddTo(RectObject parent)
    {
        var root = parent.AddRect("Unlock").Sized(296, 140);
        return root.Add(
            new UIUnlockCraftItem
            {
                _advice = root.AddParagraph("Advice", "", TextStyle.Small, 296, 66).Anchor(Align.Top),
                _progress = root.AddColorBar("Progress", UIColor.Blue, 230, 42).At(16, -30),
            }
        );
    }

    public void Init(ItemData itemRes, int craftedAmount)
    {
        Object.SetActive(true);
        var needed = DataManager.GetItemBase(itemRes.baseID);
        // An unknown base ID gives a null name and icon, while the counts below still come from
        // itemRes.
        _advice.Text = Texts.Format("Popup.Craft.Unlock", needed?.name);
        _progress.icon = needed?.icon;
        _progress.value = Numerals.Share(craftedAmount, itemRes.GetAmount());
        // Not capped: 12 forged of 10 reads "12 / 10".
        _progress.text = $"{craftedAmount} / {itemRes.GetAmount()}";
    }
}
