/*
 * Passes the gestures that ClickableUnit reports to the building's proxy, and tells the battle
 * listener which buildings were picked. Both the battle state and the listener have to be injected
 * before use, as CreateParentProxy does.
 */
namespace Hexhold.Units;

/// <summary>Turns gestures on a building into orders: a tap selects it, a swipe sends its garrison.</summary>
public sealed class ClickableBuilding : ClickableUnit, IDependencyReceiver<IBattleEventListener>
{
    private IBattleEventListener _battleEventListener = null!;

    /// <summary>
    /// The cast throws if the unit is anything but a proxy.
    /// </summary>
    public BuildingPresenterProxy buildingUnit => (BuildingPresenterProxy)unit;
    public override Collider2D sizeCollider => buildingUnit.enterCollider;
    public override Vector2 enterPoint => buildingUnit.enterPoint;

    public void Inject(IBattleEventListener battleEventListener) => _battleEventListener = battleEventListener;

    public override void OnSelect(Player selectorsPlayer)
    {
        // The listener hears of the selection before Focus changes the view and sends its own
        // event.
        _battleEventListener.OnBuildingSelected(buildingUnit, selectorsPlayer);
        buildingUnit.Focus();
    }

    public override void OnDeselect(Player selectorsPlayer) => buildingUnit.UnFocus();

    public override void OnClick(Player selectorsPlayer) => buildingUnit.OnClick();

    public override bool OnSwipeTo(Vector2 position, Player selectorsPlayer) =>
        buildingUnit.TrySendSquadsTo(position, selectorsPlayer);

    public override bool OnSwipeTo(ClickableUnit clickable, Player selectorsPlayer)
    {
        // A swipe also reports its target building as selected, without focusing it and whether or
        // not squads then leave.
        if (clickable is ClickableBuilding target)
            _battleEventListener.OnBuildingSelected(target.buildingUnit, selectorsPlayer);
        return buildingUnit.TrySendSquadsTo(clickable, selectorsPlayer);
    }
}
