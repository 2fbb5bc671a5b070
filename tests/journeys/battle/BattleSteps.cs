using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Steps that the journeys of battles share.</summary>
public static class BattleSteps
{
    public static BattleManager Battle => BattleManager.instance;
    public static BattleState Field => Battle.battleState;
    public static PlayerModel Human => ModelOf(Player.Player1);
    public static bool IsDecided => Battle.battleStatusController.battleEnds;

    /// <summary>The battle's clock, in seconds.</summary>
    public static double Elapsed => Battle.battleStatusController.elapsedTime.TotalSeconds;

    /// <summary>The hex that the last planned battle was fought for.</summary>
    public static Vector2Int ContestedHex { get; private set; }

    public static bool IsWorldReady => WorldStatic.instance is { isInitialized: true } world && world.IsAlive();

    /// <summary>Gets to the world map: starts the game, or walks out of a battle.</summary>
    public static void ReachWorld()
    {
        if (!CoreManager.HasInstance)
            MapSteps.StartOnMap();
        else if (Battle.IsAlive())
        {
            PopupManager.CloseAll();
            SceneLoader.LoadWorldScene(true, null);
            WaitUntil(() => !Battle.IsAlive(), "the battle to close");
            MapSteps.WaitForMap();
        }
    }

    /// <summary>Starts the battle that the world itself holds for the enemy hex nearest to the town, with whoever leads.</summary>
    public static void StartBattleNearHome()
    {
        ReachWorld();
        var hex = NearestEnemyHex();
        ContestedHex = hex.position;
        WorldEvents.SceneBattleLoad.Send(hex, null);
        WaitForBattle();
    }

    /// <summary>Starts the planned battle, from the world map or from another battle.</summary>
    public static void StartBattle(BattlePlan plan)
    {
        ReachWorld();
        ContestedHex = NearestEnemyHex().position;
        HexBattleRunner.Run(
            plan.Generate(ContestedHex),
            DataManager.GetCurrentHero(),
            null,
            rewardModifier: 1,
            isRestart: false
        );
        WaitForBattle();
    }

    public static Hex NearestEnemyHex() =>
        WorldStatic
            .GetHexes(MapLayers.World)
            .Where(hex => hex.data.playerID == Owners.Enemy && DataManager.battleTilemap.IsBattleTile(hex.position))
            .MinBy(hex => Vector3.Distance(hex.Position, WorldStatic.GetRootHex()!.Position))!;

    /// <summary>Waits until a battle other than the given one runs and the loading screen has gone.</summary>
    public static void WaitForBattle(BattleManager? previous = null)
    {
        WaitUntil(() => Battle is { isInitialized: true } && Battle != previous, "the battle to start");
        PlaceOf("ResponsiveUICanvas/Pause");
    }

    public static PlayerModel ModelOf(Player player) => Battle.battleRepository.playerModels[player];

    public static List<BuildingPresenterProxy> BuildingsOf(Player player) =>
        Field.Buildings.FindAll(building => building.controller.player == player);

    public static List<SquadPresenter> SquadsOf(Player player) =>
        Field.SquadsOnField.FindAll(squad => squad.controller.player == player);

    public static BuildingPresenterProxy BuildingAt(float x, float y) =>
        Field.Buildings.Single(building => Vector2.Distance(building.Position.XY, new Vector2(x, y)) < 1);

    public static Vector2 ScreenOf(Vector2 point) => Battle.mainCamera.WorldToScreenPoint(point.ToVector3()).XY;

    public static Vector2 ScreenOf(Component unit) => ScreenOf(unit.Position.XY);

    /// <summary>Drags the garrison of one building to another.</summary>
    public static void Send(BuildingPresenterProxy from, BuildingPresenterProxy to) =>
        Drag(ScreenOf(from), ScreenOf(to));

    /// <summary>Stages a situation: puts warriors into a building without producing them.</summary>
    public static void Reinforce(
        BuildingPresenterProxy building,
        int count,
        WarriorType type = WarriorType.Swordsman
    ) => building.concreteModel.IncreaseSquadUnits(type, count);

    /// <summary>Gives the battle up through the pause menu.</summary>
    public static void Retreat()
    {
        Click("ResponsiveUICanvas/Pause");
        Click("PopupOptionsBattle/Exit");
        Click("PopupAcceptable/Accept");
    }

    /// <summary>Waits for the finish screen and tells whether it celebrates a victory.</summary>
    public static bool WaitForFinish(float seconds = 30)
    {
        WaitFor<PopupBattleFinish>(seconds);
        WaitUntil(() => IsShown("Victory/Continue") || IsShown("Defeat/Continue"), "the finish screen's buttons");
        return IsShown("Victory/Continue");
    }

    /// <summary>Clicks through the finish screen and back to the world map.</summary>
    public static void LeaveFinishScreen()
    {
        Click(WaitForFinish() ? "Victory/Continue" : "Defeat/Continue");
        if (TryWaitUntil(() => IsShown("Rewards/Collect"), 5))
            Click("Rewards/Collect");
        WaitUntil(() => IsWorldReady && !PopupManager.IsAnyPopupOpen(), "the world map");
    }
}
