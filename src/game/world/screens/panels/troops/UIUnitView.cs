/*
 * Shows a unit's avatar and a number, with each Init overload reduced to a unit ID and an amount.
 */
namespace Hexhold.WorldScreens;

/// <summary>One unit kind and a number.</summary>
public sealed class UIUnitView : Component
{
    public static readonly Template<UIUnitView> Template = new(() => Build());

    private IconAmount _view;

    public void Init(Unit unit, int amount) => Init(unit.baseID, amount);

    /// <summary>
    /// Bands count from 0 and unit IDs from 1, so band 0 becomes unit 1.
    /// </summary>
    public void Init(Item item) => Init(ItemIds.UnitBand(item.baseID) + 1, item.amount);

    public void Init(int baseID, int amount) => _view.Show(DataManager.GetUnitBase(baseID)?.avatar, amount);

    private static UIUnitView Build()
    {
        var view = IconAmount.Build("Unit");
        return view.Root.Add(new UIUnitView { _view = view });
    }
}
