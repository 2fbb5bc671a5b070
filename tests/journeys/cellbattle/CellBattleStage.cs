/*
 * Sets up a battle's server and client on one scene object and feeds them armies of a chosen size.
 * Open comes first, then OpenAssault; when an assault starts, Prepare turns the armies into a log
 * and starts both ends, and Conclude adds the outcome to Results.
 */
using Hexhold.CellBattle;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What the game leaves open about a cell battle: it raises the armies, starts the fight and hears the result.</summary>
internal sealed class CellBattleStage : Component
{
    /// <summary>
    /// The popup opened last. Prepare takes the armies from it at the start of the battle, so
    /// changes made with the sliders count.
    /// </summary>
    private PopupBattleMapInfo _assault = null!;

    public BattleServer Server => Require<BattleServer>();
    public BattleClient Client => Require<BattleClient>();
    public List<(Vector2Int Cell, int Winner)> Results { get; } = [];

    public static CellBattleStage Open()
    {
        MapSteps.StartOnMap();
        var root = SceneObject.Create("CellBattle");
        root.Add<BattleServer>();
        root.Add<BattleClient>();
        return root.Add<CellBattleStage>();
    }

    public PopupBattleMapInfo OpenAssault(int own, int enemy)
    {
        _assault = PopupManager.ShowPopup<PopupBattleMapInfo>();
        (_assault.army, _assault.armyEnemy) = (Raise(1, own), Raise(2, enemy));
        _assault.Init(MapSteps.HexAt(MapSteps.EnemyForest));
        return _assault;
    }

    public void WaitForResult()
    {
        // Counts from the moment of the call, so a result that has already arrived does not end
        // the wait.
        var before = Results.Count;
        WaitUntil(() => Results.Count > before, "the battle to end", seconds: 900);
    }

    protected override void OnCreate()
    {
        CellBattleEvents.BattlePrepare.Subscribe(Prepare);
        CellBattleEvents.CellBattleEnd.Subscribe(Conclude);
    }

    private static Army Raise(int side, int soldiers)
    {
        var army = new Army { side = side, maxUnits = soldiers };
        // The units must exist before their values are set, and the amounts are worked out last,
        // from the finished army.
        army.Create();
        foreach (var kind in ArmyKinds.Fixtures)
            army.GetUnit(kind)!.value = 0.6f;
        army.SetInfluence(0.456f);
        army.UpdateUnitAmounts();
        return army;
    }

    private void Prepare(Hex hex)
    {
        var cell = hex.position;
        var log = new BattleLog { cellPosX = cell.X, cellPosY = cell.Y };
        log.AddStartUnit(_assault.army);
        log.AddStartUnit(_assault.armyEnemy);
        // The client gets its own copy, so the two logs fill separately and can be compared
        // afterwards.
        Client.StartBattle(log.Copy());
        Server.StartBattle(log);
    }

    private void Conclude(int x, int y, int winner) => Results.Add((new(x, y), winner));
}
