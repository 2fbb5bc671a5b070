namespace Hexhold.Items;

/// <summary>Asks which hero is to wear an item.</summary>
public sealed class PopupHeroInventoryItemSelectHero : PopupBase
{
    private const int MostHeroes = 3;

    public static readonly Template<PopupHeroInventoryItemSelectHero> Template = new(Build);

    private List<UIHeroSelectionButton> _heroButtons = [];
    private Item? _item;
    private Hero? _itemOwner;

    /// <summary>Offers nobody until <see cref="ShowHeroes"/>.</summary>
    public void Init(Item item, Hero? hero)
    {
        (_item, _itemOwner) = (item, hero);
        _heroButtons.ForEach(button => button.Object.SetActive(false));
    }

    /// <summary>Offers the hired heroes whom the item fits.</summary>
    public void ShowHeroes()
    {
        var squads = GameManager.User.heroSquads.FindAll(squad =>
            squad.data.isActive
            && (_item is null || _item.baseObj.GetTemplateSet(squad.hero.heroBase.heroType) is not null)
        );
        foreach (var (i, button) in _heroButtons.Index())
        {
            button.Object.SetActive(i < squads.Count);
            if (i >= squads.Count)
                continue;
            button.SetHero(squads[i]);
            button.InitButton(squads[i].hero, () => EquipItem(squads[i].hero, _item), i, isChangeSprite: true);
        }
    }

    public void EquipItem(Hero hero, Item? item)
    {
        if (item is not null)
        {
            // Heroes dress from the arsenal, so what is worn goes there first, and arrives as a copy.
            if (_itemOwner?.equipments.Contains(item) == true)
            {
                HeroEvents.UnequipItem.Send(_itemOwner, item);
                item = WorldStatic.GetArsenalStore()[^1];
            }
            HeroEvents.EquipItem.Send(hero, item);
        }
        PopupManager.ClosePopups<PopupHeroInventoryItemSelectHero>();
        PopupManager.ClosePopups<PopupItemInfo>();
    }

    protected override void OnCreate() => ShowHeroes();

    private static PopupHeroInventoryItemSelectHero Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupHeroInventoryItemSelectHero>("Bag.ChooseHero", 900, 400);
        var row = body.AddRow("Heroes", 40, 200);

        // What a click does is bound along with the hero.
        popup._heroButtons =
        [
            .. Enumerable.Range(0, MostHeroes).Select(i => UIHeroSelectionButton.AddTo(row, $"Hero{i}", 200, _ => { })),
        ];
        return popup;
    }
}
