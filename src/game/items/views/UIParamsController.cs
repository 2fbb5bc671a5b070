/*
 * Fills a column with parameter rows, showing either values beside those of a compared list or the
 * ranges of settings. Each entry point numbers its rows from 0 and asks Row for them, which reuses
 * a cached row or instantiates the next. Rows are matched to parameters by position alone, so each
 * call writes their content anew.
 */
namespace Hexhold.Items;

/// <summary>A column of compared parameters that reuses its rows.</summary>
public sealed class UIParamsController : Component
{
    private const int RowsInBrief = 2;

    internal Template<UIParamView_Old> _prefParam = null!;

    private readonly List<UIParamView_Old> _cacheParam = [];

    /// <summary>Shows the first two visible parameters, with hints.</summary>
    public void Init(List<ItemParam>? itemParams, List<ItemParam>? comparableItemParams)
    {
        // Take counts after the filter, so a hidden parameter does not use up one of the two
        // places.
        foreach (var (i, param) in Visible(itemParams ?? []).Take(RowsInBrief).Index())
            HintAgent.SetText(
                Row(i).SetData(param, comparableItemParams?.OfType(param.paramType)),
                param.baseParam!.desc
            );
    }

    public void Init(List<ItemParamSetting> itemParams)
    {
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
        // Hiding comes first because Row switches on again what it hands out: with five cached
        // rows and three parameters, rows 3 and 4 stay hidden.
        _cacheParam.ForEach(row => row.Object.SetActive(false));
        foreach (var (i, param) in Visible(itemParams).Index())
            Row(i).SetData(param, comparableParams?.OfType(param.paramType));
    }

    /// <summary>
    /// The pattern also fails on null, so a type without a definition is dropped too; that is why
    /// callers can read baseParam without a check.
    /// </summary>
    private static IEnumerable<ItemParam> Visible(List<ItemParam> parameters) =>
        parameters.Where(param => param.baseParam is { hidden: false });

    /// <summary>
    /// The index may be at most the number of cached rows: equal to it appends one row, beyond it
    /// the list access throws. Callers therefore count up without gaps.
    /// </summary>
    private UIParamView_Old Row(int index)
    {
        if (index == _cacheParam.Count)
            _cacheParam.Add(_prefParam.Instantiate(Object));
        _cacheParam[index].Object.SetActive(true);
        return _cacheParam[index];
    }
}
