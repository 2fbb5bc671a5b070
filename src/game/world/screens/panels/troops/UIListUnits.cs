namespace Hexhold.WorldScreens;

/// <summary>A row of unit kinds with their numbers.</summary>
public sealed class UIListUnits : Component
{
    /// <summary>Shows the whole squads that a hero leads.</summary>
    public void Init(Squad squad)
    {
        var squadSize = Math.Max(1, (int)(squad.hero?.GetHeroParamValue(ParamType.SquadSize) ?? 1));
        UIUnitView.Template.Refill(Object, squad.units, (view, unit) => view.Init(unit, unit.amount / squadSize));
    }

    /// <summary>Shows recruits, each kind summed over its levels.</summary>
    public void Init(List<Item> items) =>
        UIUnitView.Template.Refill(
            Object,
            Enumerable.Range(0, ItemIds.UnitKinds),
            (view, kind) =>
                view.Init(kind + 1, items.Where(item => ItemIds.UnitBand(item.baseID) == kind).Sum(item => item.amount))
        );

    public static UIListUnits AddTo(RectObject parent, float spacing) =>
        parent.AddRow("Units", spacing, 64).Add<UIListUnits>();
}
