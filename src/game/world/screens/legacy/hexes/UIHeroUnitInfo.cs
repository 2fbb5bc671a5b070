namespace Hexhold.WorldScreens;

/// <summary>A card that orders a building on a given hex once the global store covers its cost.</summary>
public class UIHeroUnitInfo : Component
{
    internal Image _icon = null!;
    internal Label _labelName = null!;
    internal Template<UIResourceItem> _prefRes = null!;
    internal SceneObject _rootRes = null!;
    private List<UIResourceItem> _costs = [];
    private Hex _hex = null!;
    private BuildBase _buildBase = null!;

    public void Init(Hex hex, BuildBase buildBase)
    {
        _hex = hex;
        _buildBase = buildBase;
        var firstLevel = buildBase.levels[0];
        _icon.Sprite = firstLevel.image;
        _labelName.Text = buildBase.name;
        var costs = firstLevel.constructionResources.Where(cost => cost.baseID != ItemIds.Time);
        _costs = _prefRes.Refill(_rootRes, costs, (card, cost) => card.Init(cost));
    }

    public void ClickBuilding()
    {
        if (!_costs.TrueForAll(card => card.isReady))
            return;
        EventDispatcher.SendEvent(EventName.SetBuildOnHex, _hex, _buildBase.type, 1);
        GetInParent<PopupBase>()?.Close();
    }
}
