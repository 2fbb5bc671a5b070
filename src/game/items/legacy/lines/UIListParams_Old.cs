/*
 * Refills a column with one line for each entry of the first list, handing each line the second
 * list's entry at the same index. Both lists must therefore share one order.
 */
namespace Hexhold.Items;

/// <summary>Compares two lists place by place; an entry without a partner shows no change.</summary>
public sealed class UIListParams_Old : Component
{
    public static UIListParams_Old AddTo(RectObject parent, string name = "Params") =>
        parent.AddColumn(name, 4, MapKit.PageWidth).Add<UIListParams_Old>();

    /// <summary>
    /// With three current parameters and two next ones, the third line receives null and its change
    /// stays blank; surplus next parameters get no line.
    /// </summary>
    public void SetData(List<ItemParam> listParams, List<ItemParam> listNextParams) =>
        UIParamItem.Template.Refill(
            Object,
            listParams.Index(),
            (line, entry) => line.SetData(entry.Item, listNextParams.ElementAtOrDefault(entry.Index))
        );

    public void SetData(List<ItemBuff> listBuffs, List<ItemBuff> listNextBuffs) =>
        UIParamItem.Template.Refill(
            Object,
            listBuffs.Index(),
            (line, entry) => line.SetData(entry.Item, listNextBuffs.ElementAtOrDefault(entry.Index))
        );
}
