/*
 * Shows one warrior type's avatar with its total, which Init counts anew from the list it is
 * given.
 */
namespace Hexhold.WorldScreens;

/// <summary>The recruits of one kind in all forts.</summary>
public sealed class UIGarrisonItem : Component
{
    private WarriorType _unitType;
    private IconAmount _view;

    public static UIGarrisonItem AddTo(RectObject parent, WarriorType unitType)
    {
        var view = IconAmount.Build($"{unitType}");
        view.Root.SetParent(parent, false);
        return view.Root.Add(new UIGarrisonItem { _unitType = unitType, _view = view });
    }

    /// <summary>
    /// Entries of 3 and 4 that map to this type show 7; with no match the sum is 0.
    /// </summary>
    public void Init(List<ItemDataView> recruits) =>
        _view.Show(
            DataManager.GetUnitBase(_unitType)?.avatar,
            recruits.Where(entry => DataManager.GetWarriorType(entry.baseID) == _unitType).Sum(entry => entry.amount)
        );
}
