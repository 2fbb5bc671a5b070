/*
 * Shows a building's picture, name and first-level costs, and orders it when they are all covered.
 * Init keeps the cost cards, and ClickBuilding asks each one again whether the player has enough.
 * BuildCard is generic so that a derived card gets the same layout.
 */
namespace Hexhold.WorldScreens;

/// <summary>A card that orders a building on a given hex once the player can cover its cost.</summary>
public class UIHeroUnitInfo : Component
{
    public static readonly Template<UIHeroUnitInfo> Template = new(BuildCard<UIHeroUnitInfo>);

    private Image _icon = null!;
    private Label _labelName = null!;
    private SceneObject _rootRes = null!;
    private List<UIResourceItem> _costs = [];
    private Hex _hex = null!;
    private BuildBase _buildBase = null!;

    public void Init(Hex hex, BuildBase buildBase)
    {
        _hex = hex;
        _buildBase = buildBase;
        // The building needs at least one level, or this fails.
        var firstLevel = buildBase.levels[0];
        _icon.Sprite = firstLevel.image;
        _labelName.Text = buildBase.name;
        // Time gets no card, so it cannot hold back the order.
        var costs = firstLevel.constructionResources.Where(cost => cost.baseID != ItemIds.Time);
        _costs = UIResourceItem.Template.Refill(_rootRes, costs, (card, cost) => card.InitAsCost(cost));
    }

    public void ClickBuilding()
    {
        // True for an empty list too, so a building without costs can be ordered at once.
        if (!_costs.TrueForAll(card => card.isReady))
            return;
        BuildingEvents.SetBuildOnHex.Send(_hex, _buildBase.type, 1);
        GetInParent<PopupBase>()?.Close();
    }

    private protected static T BuildCard<T>()
        where T : UIHeroUnitInfo, new()
    {
        var root = new RectObject("BuildingCard").Sized(400, 500).Solid();
        var view = root.Add<T>();
        // Private fields cannot be reached through a type parameter, hence the variable of the
        // base type.
        UIHeroUnitInfo card = view;
        root.AddImage("Card", "ui/card").Stretch();
        card._labelName = root.AddValue("Name", "", TextStyle.Heading, 360).Anchor(Align.Top).At(0, -20);
        card._icon = root.AddIcon("Picture", null, 180).At(0, 90);
        card._rootRes = root.AddRow("Costs", 8, 130).At(0, -70);
        root.AddButton("Build", "Map.Build", card.ClickBuilding, UIColor.Green, 280, 80).Anchor(Align.Bottom).At(0, 22);
        return view;
    }
}
