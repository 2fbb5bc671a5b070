namespace Hexhold.Items;

/// <summary>The parameter rows of an item, a hero, a recipe or a building.</summary>
public sealed class UIListParams : Component
{
    private Template<UIParamView> _rowTemplate = UIParamView.Template;
    private float _rowHeight = UIParamView.RowHeight;

    public void Init(List<ItemParam> listParams) =>
        Fill(listParams.Where(param => param.paramType != ParamType.Rareness), (row, param) => row.Init(param));

    public void Init(Item item) => Init(item.data.listParams);

    public void Init(Hero hero) => Init(hero.GetHeroParams().Values.ToList());

    /// <summary>Shows the range of a recipe's result, from its weakest roll to its strongest.</summary>
    public void Init(ItemBase itemBase) => InitMinMax(itemBase.GetListMinParams(), itemBase.GetListMaxParams());

    public void InitMinMax(List<ItemParam> listMin, List<ItemParam> listMax) =>
        Fill(listMax, (row, max) => row.InitMinMax(listMin.OfType(max.paramType), max));

    /// <summary>Compares the building with its next level, or else with the buffs that act on it.</summary>
    public void Init(BuildMap buildMap, bool showNext)
    {
        var type = buildMap.buildData.type;
        var current = FiguresOf(type, buildMap.buildData.buildLevel);
        if (showNext)
            InitUpgrade(
                current,
                FiguresOf(type, buildMap.buildData.buildBase.GetBuildByLevel(buildMap.level + 1)),
                false
            );
        else if (buildMap.buffs is { Count: > 0 } buffs)
            InitUpgrade(current, buffs, true);
        else
            Init(current);
    }

    /// <summary>Compares the level being built with the one before it.</summary>
    public void InitUpgrade(BuildMap buildMap)
    {
        var current = buildMap.buildData.buildLevel;
        var type = buildMap.buildData.type;
        var previous = DataManager.GetBuildingLevel(type, buildMap.level - 1) ?? current;
        InitUpgrade(FiguresOf(type, previous), FiguresOf(type, current), false);
    }

    public void InitUpgrade(List<ItemParam> listParams, List<ItemParam> listParamsNext, bool isBuffs)
    {
        var merged = new List<ItemParam>();
        foreach (var param in listParamsNext)
        {
            if (merged.OfType(param.paramType) is { } same && same.isPercent == param.isPercent)
                same.value += param.value;
            else
                merged.Add(new ItemParam(param));
        }
        Fill(listParams, (row, param) => row.InitUpgrade(param, merged.OfType(param.paramType), isBuffs));
    }

    /// <summary>A level's parameters. The Town's own capacity is only a share of what its Store of that level holds.</summary>
    private static List<ItemParam> FiguresOf(BuildType type, BuildLevel? level)
    {
        var figures = level?.listParams ?? [];
        if (type != BuildType.Town || DataManager.GetBuildingLevel(BuildType.Store, level?.level ?? 1) is not { } store)
            return figures;
        return figures.ConvertAll(param =>
            param.paramType == ParamType.StoreCapacity
                ? new ItemParam(param) { value = param.value * store.GetParamValue(ParamType.StoreCapacity) / 100 }
                : param
        );
    }

    private void Fill(IEnumerable<ItemParam> parameters, Action<UIParamView, ItemParam> fill)
    {
        var shown = parameters.Where(param => param.baseParam is { hidden: false });
        _rowTemplate.Refill(
            Object,
            shown,
            (row, param) =>
            {
                fill(row, param);
                HintAgent.SetText(row, param.baseParam!.name);
                row.Sized(row.Rect.SizeDelta.X, _rowHeight);
            }
        );
    }

    /// <summary>A grid of tiles for a navy plate, as tall as its rows.</summary>
    public static UIListParams AddTiles(RectObject parent, int columns)
    {
        var root = parent.AddRect("Params").Sized(UIParamView.TileSize.X * columns, 0);
        root.Add(new GridLayout { CellSize = UIParamView.TileSize, Columns = columns });
        root.Add(new SizeFitter { Vertical = true });
        return root.Add(
            new UIListParams { _rowTemplate = UIParamView.TileTemplate, _rowHeight = UIParamView.TileSize.Y }
        );
    }

    /// <summary>A list that is as tall as its rows.</summary>
    public static UIListParams AddTo(
        RectObject parent,
        float width = MapKit.PageWidth,
        float rowHeight = UIParamView.RowHeight
    )
    {
        var root = parent.AddColumn("Params", 3, width);
        root.Require<ColumnLayout>().ControlWidth = true;
        return root.Add(new UIListParams { _rowHeight = rowHeight });
    }
}
