/*
 * Draws one loot card from a UICardModel. SetModel first switches off the parts that depend on the
 * kind of card, then lights those for a video offer or for the item's rareness, so one view can be
 * given model after model. The rareness lists are read by position, so their order must follow the
 * values of RarenessType.
 */
namespace Hexhold.Campaigns;

/// <summary>The look of a loot card.</summary>
public sealed class UICardView : Component
{
    internal Image _shine = null!;
    internal Color _adsShineColor;

    // One for each rareness, from Normal upward.
    internal List<Image> _backIcons = [];
    internal List<SceneObject> _rareFX = [];

    internal Image _adsIcon = null!;
    internal SceneObject _adsFX = null!;
    internal Image _iconItem = null!;
    internal Label _itemName = null!;
    internal Label _itemAmount = null!;

    public void SetModel(UICardModel model)
    {
        ResetCard();
        SetBackIcon(model);
        SetItemView(model);
        SetShineColor(model);
        SetFX(model);
    }

    /// <summary>
    /// Rareness 1 takes entry 0. An index outside the list, negative ones included, gives null, and
    /// the callers then light nothing.
    /// </summary>
    private static T? ByRareness<T>(List<T> list, UICardModel model) =>
        list.ElementAtOrDefault((int)(model.item?.rarenessType ?? RarenessType.None) - 1);

    private void ResetCard()
    {
        foreach (var part in _backIcons.Append(_adsIcon).Select(icon => icon.Object).Concat(_rareFX).Append(_adsFX))
            part.SetActive(false);
    }

    private void SetBackIcon(UICardModel model) =>
        (model.isAds ? _adsIcon : ByRareness(_backIcons, model))?.Object.SetActive(true);

    private void SetItemView(UICardModel model)
    {
        if (model.item is not { } item)
            return;
        _itemName.Text = item.itemInfo.name;
        _itemAmount.Text = item.amount >= 2 ? Numerals.Of(item.amount) : "";
        _iconItem.Sprite = item.itemInfo.icon;
    }

    private void SetShineColor(UICardModel model)
    {
        // The three groups form one pattern; a card without an item matches none of them and
        // shines only as a video offer.
        _shine.Enabled =
            model.isAds
            || model.item?.itemInfo.group is ItemGroup.Equipment or ItemGroup.Materials or ItemGroup.Abilities;
        _shine.Color = model.item is { } item ? GameSettings.GetCellColorRare(item.rarenessType) : _adsShineColor;
    }

    private void SetFX(UICardModel model) => (model.isAds ? _adsFX : ByRareness(_rareFX, model))?.SetActive(true);
}
