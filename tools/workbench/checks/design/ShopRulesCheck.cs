/*
 * Tests each offer by itself, then the lists and the layout that present the offers. OfferBreaches
 * and ProfitBreaches go through all shop items, SpecialBreaches through the two lists of kits, and
 * SectionBreaches through the sections of the shop page. Rules that span several offers use
 * Ordinary, which gathers what the sections show together with the kits that follow. The design
 * texts must be filled first, because one rule compares amounts with the wording of an offer.
 */
using static Hexhold.Shopping.ShopItem;
using static Hexhold.Shopping.ShopItemInfo;

namespace Hexhold.Workbench;

/// <summary>The offers can be shown and delivered, and no chain of purchases and sales makes a profit.</summary>
internal sealed class ShopRulesCheck : DesignCheck
{
    private static ShopSettings Shop => Data.shopSettings;

    /// <summary>
    /// Gathered anew at each access. An offer that is reached twice, from a column and as the next
    /// kit of another, is in the list twice and counts twice in the sum of random entries.
    /// </summary>
    private static List<ShopItem> Ordinary =>
        [.. Shop.sections.SelectMany(section => section.Columns).SelectMany(column => column).SelectMany(WithNextKits)];

    protected override IEnumerable<string> Breaches()
    {
        new GameLocalizationObject().UpdateLanguage();
        // The order of the squads matters: heroes[..1] below asks the other kits to suit the first
        // hero only, and needs at least one squad.
        var heroes = Data.userDefault.heroSquads.ConvertAll(squad => squad.heroData!.baseID);
        // The last section is taken for the coins section, so the order of the sections matters. A
        // free offer must stand in one of its columns itself; being the next kit of an offer there
        // is not enough.
        return
        [
            .. Data.shopItems.SelectMany(OfferBreaches),
            .. Data.shopItems.SelectMany(ProfitBreaches),
            .. SpecialBreaches("heroKits", Shop.heroKits, ItemShopType.full_kit, heroes),
            .. SpecialBreaches("otherKits", Shop.otherKits, ItemShopType.full_legendary, heroes[..1]),
            .. Shop.sections.SelectMany(SectionBreaches),
            .. Demand(
                "the ordinary offers",
                (
                    Ordinary.Sum(offer => offer.items.Count(entry => entry.IsDrawn)) <= 1,
                    "share one draw, so only one entry may be random"
                ),
                (
                    Ordinary.TrueForAll(offer => offer._itemTagStatus != ItemStatusTag.special),
                    "cannot be tagged special"
                ),
                (
                    Ordinary
                        .Where(offer => offer.info.IsFree)
                        .All(Shop.sections[^1].Columns.SelectMany(column => column).Contains),
                    "that are free belong in the coins section, where a player who cannot pay is sent"
                )
            ),
        ];
    }

    /// <summary>
    /// A chain A, B, C yields all three in that order. It has to end with a kit that has no next
    /// one, as a loop would recurse without end.
    /// </summary>
    private static IEnumerable<ShopItem> WithNextKits(ShopItem offer) =>
        offer.info.nextKit is { } next ? [offer, .. WithNextKits(next)] : [offer];

    private static IEnumerable<string> OfferBreaches(ShopItem offer)
    {
        var info = offer.info;
        // A display amount of 0 exempts an entry from the text rule. Otherwise some part between
        // semicolons must end with a space and the amount; thanks to the space, "Coins 150" does
        // not pass for 50.
        return Demand(
            $"offer {offer.ID}",
            (offer.items.Count is > 0 and <= MostEntries, $"needs 1 to {MostEntries} entries"),
            (info.IsFree == (info.price == 0) && info.price >= 0, "needs a price exactly when it is paid"),
            (offer.items.Count(entry => entry.IsDrawn) <= (info.IsFree ? 0 : 1), "has too many random entries"),
            (
                offer
                    .items.SelectMany(entry => entry.items)
                    .All(item => item.itemInfo.group is not (ItemGroup.Avatars or ItemGroup.Frames)),
                "gives an avatar or a frame, which would be dropped"
            ),
            (
                offer.items.TrueForAll(entry =>
                    entry.displayAmount == 0
                    || info.includesDesc.Split(';').Any(line => line.EndsWith($" {entry.displayAmount}"))
                ),
                "lists other amounts in text/design.csv than it gives"
            ),
            (
                info.nextKit is not { } next || (next.info.isHeroKit && next._itemShopType == offer._itemShopType),
                "must be followed by a hero kit of its own layout"
            )
        );
    }

    // Selling pays coins, and only offers give crystals for a price. So a chain can gain only if some offer gives
    // crystals, or if what coins buy sells for as much as it cost.
    private static IEnumerable<string> ProfitBreaches(ShopItem offer) =>
        Demand(
            $"offer {offer.ID}",
            (
                offer.info.IsFree || offer.items.TrueForAll(entry => entry.items.WithBaseID(ItemIds.Crystal) is null),
                "sells crystals"
            ),
            (
                offer.info.itemBuyType != ShopItemBuyType.coins
                    || offer.items.Sum(entry =>
                        entry.isOneRandomItem ? entry.items.Max(Resale) : entry.items.Sum(Resale)
                    ) < offer.info.price,
                "can be sold again for its price or more"
            )
        );

    /// <summary>
    /// The most coins an item can bring: money counts at face value, and equipment at the price of
    /// its rareness times the highest roll. ProfitBreaches takes the dearest item of a random
    /// entry, so one worth 30 or 80 counts as 80. With 20 coins beside it the offer yields 100, and
    /// a price of 100 is already a breach.
    /// </summary>
    private static float Resale(Item item) =>
        item.amount
        * (
            item.baseID == ItemIds.Money ? 1
            : item.itemInfo.group == ItemGroup.Equipment
                ? item.baseObj.GetParamValue(ParamType.SaleCost, item.rarenessType) * ItemBase.MaxRollFactor
            : item.baseObj.GetParamValue(ParamType.SaleCost, RarenessType.None)
        );

    /// <summary>
    /// Each pair of hero and level from 1 to Hero.MaxLevel needs a suitable kit, so a gap at a
    /// single level is a breach. One kit may cover many pairs.
    /// </summary>
    private static IEnumerable<string> SpecialBreaches(
        string list,
        List<ShopItem> kits,
        ItemShopType layout,
        List<int> heroes
    ) =>
        Demand(
            list,
            (
                heroes.TrueForAll(hero =>
                    Enumerable.Range(1, Hero.MaxLevel).All(level => kits.Exists(kit => kit.info.Suits(hero, level)))
                ),
                "needs a kit for each of its heroes at every level"
            ),
            (
                kits.TrueForAll(kit => kit._itemShopType == layout && kit.mainScreenSpecialPanel is not null),
                $"may hold only offers tagged special, of the layout {layout}"
            ),
            (
                kits.TrueForAll(kit =>
                    kit.info
                        is { isOneTimeBuy: false, IsFree: false }
                            and ({ isShowUntilNextDay: true } or { timerSeconds: > 0 })
                ),
                "may hold only paid offers that end in time and can come again"
            )
        );

    private static IEnumerable<string> SectionBreaches(ShopSettings.Section section)
    {
        // Gaps lie only between offers, so the last one is taken off again: two offers of 300 with
        // a gap of 20 extend over 620.
        static float Extent(IEnumerable<ShopItem> offers, int axis) =>
            offers.Sum(offer => UIShopItemPanel.SizeOf(offer._itemShopType)[axis] + UIShopItemPanel.Gap)
            - UIShopItemPanel.Gap;

        // Axis 0 is the width and axis 1 the height. A column's width is that of its first offer,
        // so no column may be empty. The match must be exact; a section that is too small is
        // refused like one that is too large.
        return Demand(
            section.TitleKey,
            (
                Extent(section.Columns.Select(column => column[0]), 0) == UIShopItemPanel.FullWidth
                    && section.Columns.TrueForAll(column => Extent(column, 1) == UIShopItemPanel.FullHeight),
                "is not filled exactly by its offers"
            )
        );
    }
}
