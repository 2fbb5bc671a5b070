/*
 * Gathers Obj components from two bus events into one list per kind, which GetMapObjs and
 * SelectorBuilds read through GetObjs. Init finds the scene's label template, hides it and
 * subscribes; the handlers then give each object its ObjData before listing it. Callers receive
 * the live list, so it can change after they got it.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Lists the buildings and squads that are announced on the event bus.</summary>
public sealed class Map : GraphNode
{
    private readonly List<Obj> builds = [];
    private readonly List<Obj> units = [];
    private readonly List<Obj> empty = [];
    private AIBuildInfo? _buildInfo;

    public override void Init(Obj? obj)
    {
        base.Init(obj);
        _buildInfo = Scenes
            .Roots.Select(root => root.GetInChildren<AIBuildInfo>(includeInactive: true))
            .FirstOrDefault(label => label != null);
        _buildInfo?.Object.SetActive(false);

        BattleEvents.MapAddBuild.Subscribe(MapAddBuild);
        BattleEvents.MapAddUnit.Subscribe(MapAddUnit);

        // The bus lets go of dead components by itself, but a node is none.
        if (obj != null)
            Disposable.Create(Unsubscribe).AddTo(obj);
    }

    public List<Obj> GetObjs(ObjType type)
    {
        if (type != ObjType.Unit)
            return type == ObjType.Build ? builds : empty;
        // Squads are pruned on reading, so an index can shift between calls; a pooled squad that
        // is announced again is listed anew.
        units.RemoveAll(static unit => unit.IsDestroyed || unit.data!.unitData!.squadModel is null);
        return units;
    }

    public int GetObjsCount(ObjType type) => GetObjs(type).Count;

    public Obj? GetObj(ObjType type, int index) => GetObjs(type).ElementAtOrDefault(index);

    private void MapAddBuild(Obj building)
    {
        // Another graph's map may have filled in the data already; only the one that does so
        // copies the label, so the building gets a single label.
        if (building.data is null)
        {
            building.data = new ObjData(building.GetInParent<BuildingPresenterProxy>()!);
            _buildInfo.OrNull()?.CopyUnder(building.Object).SetData(building.data);
        }
        if (!builds.Contains(building))
            builds.Add(building);
    }

    private void MapAddUnit(Obj squad)
    {
        squad.data ??= new ObjData(squad.Require<SquadPresenter>());
        if (!units.Contains(squad))
            units.Add(squad);
    }

    private void Unsubscribe()
    {
        BattleEvents.MapAddBuild.Unsubscribe(MapAddBuild);
        BattleEvents.MapAddUnit.Unsubscribe(MapAddUnit);
    }
}
