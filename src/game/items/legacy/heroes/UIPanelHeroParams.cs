/*
 * Lists a hero's parameters and rebuilds the list from him on each InventoryUpdate event, as well
 * as at once in Init.
 */
namespace Hexhold.Items;

/// <summary>A line for each visible parameter of a hero with his equipment on.</summary>
public sealed class UIPanelHeroParams : Component
{
    private Hero? _hero;

    public static UIPanelHeroParams AddTo(RectObject parent) =>
        parent.AddColumn("Params", 4, MapKit.PageWidth).Add<UIPanelHeroParams>();

    public void Init(Hero hero)
    {
        _hero = hero;
        InventoryUpdate();
    }

    public void InventoryUpdate()
    {
        // The subscription is made in OnCreate, so an event may arrive before Init has named a
        // hero.
        if (_hero is null)
            return;
        // The pattern also drops a parameter whose baseParam is null.
        var visible = _hero.GetHeroParams().Values.Where(param => param.baseParam is { hidden: false });
        UIParamItem.Template.Refill(Object, visible, (line, param) => line.SetData(param));
    }

    protected override void OnCreate() => InventoryEvents.InventoryUpdate.Subscribe(InventoryUpdate);
}
