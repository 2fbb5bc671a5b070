/*
 * Builds the shop: its offers, the links from one offer to the next, and the sections that show
 * them. ReadShop first turns each entry into an offer through ReadOffer, which leaves the contents
 * to ReadOfferEntry. It then links offers by key and lays out the kits and sections, which works
 * only once the offers are registered. Heroes, items and equipment lines must have been read
 * earlier, because offers refer to them.
 */
using static Hexhold.Shopping.ShopItemInfo;

namespace Hexhold.App;

// The shop's offers, and where they stand.
internal sealed partial class DesignLoader
{
    private const int SecondsPerHour = 3600;

    /// <summary>
    /// Finds offers by their key in the file, for links and layout; the list in _data holds the
    /// same objects, told apart by numeric ID.
    /// </summary>
    private readonly Catalog<ShopItem> _offers = new("offer");

    private void ReadShop(DataNode root)
    {
        var entries = root["offers"].Members;
        foreach (var entry in entries)
        {
            var offer = ReadOffer(entry);
            // Keys and numeric IDs are separate, so two different keys could still carry one ID.
            // The check runs before the offer is added, so an offer is not compared with itself.
            if (_data.shopItems.Exists(other => other.ID == offer.ID))
                throw entry.Error($"the offer id {offer.ID} is taken");
            _offers.Add(entry, offer);
            _data.shopItems.Add(offer);
        }
        // Linking needs a second pass, because an offer may name one that stands further down the
        // file.
        foreach (var entry in entries)
            if (entry.Optional("next") is { } next)
                (_offers.ByKey(entry).info.nextKit, _offers.ByKey(entry).info.endStep) = (
                    _offers[next],
                    ShopItemEndStep.nextKit
                );

        _data.shopSettings = new ShopSettings
        {
            heroKits = _offers.All(root["heroKits"]),
            otherKits = _offers.All(root["otherKits"]),
            sections = root["sections"]
                .Members.ConvertAll(section => new ShopSettings.Section(
                    $"Shop.Section.{section.Key}",
                    section.Items.ConvertAll(_offers.All)
                )),
        };
    }

    private ShopItem ReadOffer(DataNode node)
    {
        bool Flag(string name) => node.Optional(name)?.Bool ?? false;

        // The presence of "sale" puts the offer on sale, even if its number is 0. Hours become
        // seconds, so 24 gives 86400, and an absent value gives 0.
        var info = new ShopItemInfo
        {
            ID = node["id"].Int,
            image = Sprites.Get($"shop/offer_{node["id"].Int}"),
            itemBuyType = node["pay"].Enum<ShopItemBuyType>(),
            price = node.Optional("price")?.Int ?? 0,
            isOnSale = node.Optional("sale") is not null,
            salePercent = node.Optional("sale")?.Float ?? 0,
            isOneTimeBuy = Flag("once"),
            specialChangeStatus = Flag("once"),
            isShowUntilNextDay = Flag("untilMidnight"),
            timerSeconds = (node.Optional("hours")?.Int ?? 0) * SecondsPerHour,
        };
        // A hero offer must also give "levels"; other offers leave these three fields at their
        // defaults.
        if (node.Optional("hero") is { } hero)
            (info.isHeroKit, info.hero, info.levelRange) = (true, _heroes[hero], node["levels"].Cell);

        var offer = new ShopItem
        {
            info = info,
            items = node["gives"].Items.ConvertAll(ReadOfferEntry),
            hasInfoPanel = Flag("info"),
            _itemShopType = node["layout"].Enum<ShopItem.ItemShopType>(),
            _itemTagStatus = node.Optional("tag")?.Enum<ShopItem.ItemStatusTag>() ?? default,
        };
        // The panel borrows the icon of the first item in the first entry, so a special offer
        // needs at least one entry, and that item needs an icon.
        if (offer._itemTagStatus == ShopItem.ItemStatusTag.special)
            offer.mainScreenSpecialPanel = SpecialOfferButton.Of(
                offer.items[0].items[0].itemInfo.icon!,
                info.isShowUntilNextDay ? UIColor.Red : UIColor.Purple
            );
        return offer;
    }

    private ShopDisplayItem ReadOfferEntry(DataNode node)
    {
        // An entry takes one of two forms: pieces of equipment if it has "gear", otherwise plain
        // item stacks.
        if (node.Optional("gear") is not { } lines)
        {
            // The first stack sets the colour and the first member the amount shown, so the order
            // in the file matters when an entry holds several items.
            var stacks = ReadStacks(node);
            return new ShopDisplayItem
            {
                items = stacks,
                displayAmount = node.Members[0].Int,
                specialColor = stacks[0].itemInfo.group switch
                {
                    ItemGroup.Abilities => ShopDisplayItem.SpecialColor.specialRed,
                    ItemGroup.Progress => ShopDisplayItem.SpecialColor.specialYellow,
                    _ => ShopDisplayItem.SpecialColor.specialBlue,
                },
                addAlphaToColor = true,
            };
        }

        var rareness = node["rareness"].Enum<RarenessType>();
        // Tiers count from 1, so tier 3 takes index 2 of each line. Each line gives one piece;
        // with more than one, the entry is marked below as a single random item.
        var pieces = _equipmentLines.All(lines).ConvertAll(line => Stack(line[node["tier"].Int - 1], 1));
        pieces.ForEach(piece => piece.data.SetRareness(rareness));
        return new ShopDisplayItem
        {
            items = pieces,
            isOneRandomItem = pieces.Count > 1,
            isEquipmentItem = true,
            rarenessType = rareness,
        };
    }
}
