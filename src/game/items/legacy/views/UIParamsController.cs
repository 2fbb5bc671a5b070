/*
 * Fills a column from a list of parameters, keeping created rows in _cacheParam for the next call.
 * The two forms that compare hide the cached rows, then let ShowRow and Row turn on as many as
 * they need. The form for settings discards the rows and builds new ones.
 */
namespace Hexhold.Items;

/// <summary>A column of compared parameters that reuses its rows.</summary>
public sealed class UIParamsController : Component
{
    private const int RowsInBrief = 2;

    private readonly List<UIParamView_Old> _cacheParam = [];

    public static UIParamsController AddTo(RectObject parent) =>
        parent.AddColumn("Params", 4, MapKit.PageWidth).Add<UIParamsController>();

    /// <summary>Shows the first two visible parameters.</summary>
    public void Init(List<ItemParam>? itemParams, List<ItemParam>? comparableItemParams)
    {
        // A null list leaves the column as it was, whereas an empty one goes on to hide the rows.
        if (itemParams is null)
            return;
        _cacheParam.ForEach(row => row.Object.SetActive(false));
        foreach (var (i, param) in Visible(itemParams).Take(RowsInBrief).Index())
            ShowRow(i, param, comparableItemParams);
    }

    public void Init(List<ItemParamSetting> itemParams)
    {
        // Objects and cache must be emptied together, or Row would hand out rows whose objects
        // have been removed.
        Lib.RemoveObjects(Object);
        _cacheParam.Clear();
        foreach (var (i, setting) in itemParams.Index())
            HintAgent.SetText(
                Row(i)
                    .SetData(
                        setting.baseParam!.name,
                        setting.valueRanges,
                        setting.baseParam.iconParam,
                        setting.isPercent
                    ),
                setting.baseParam.desc
            );
    }

    /// <summary>Shows all visible parameters and hides the rows left over.</summary>
    public void SetData(List<ItemParam>? itemParams, List<ItemParam>? comparableParams)
    {
        if (itemParams is null or [])
            return;
        _cacheParam.ForEach(row => row.Object.SetActive(false));
        foreach (var (i, param) in Visible(itemParams).Index())
            ShowRow(i, param, comparableParams);
    }

    /// <summary>
    /// Dropping parameters without a definition here is what lets ShowRow read baseParam without a
    /// null check.
    /// </summary>
    private static IEnumerable<ItemParam> Visible(List<ItemParam> parameters) =>
        parameters.Where(param => param.baseParam is { hidden: false });

    private void ShowRow(int index, ItemParam param, List<ItemParam>? comparable) =>
        HintAgent.SetText(Row(index).SetData(param, comparable?.OfType(param.paramType)), param.baseParam!.desc);

    private UIParamView_Old Row(int index)
    {
        // Callers count up from 0 without gaps, so at most one row is missing at a time; an index
        // beyond Count would throw below.
        if (index == _cacheParam.Count)
            _cacheParam.Add(UIParamView_Old.Template.Instantiate(Object));
        _cacheParam[index].Object.SetActive(true);
        return _cacheParam[index];
    }
}
