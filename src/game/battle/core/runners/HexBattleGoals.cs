namespace Hexhold.BattleCore;

/// <summary>Builds each goal of a battle out of conditions and point emitters.</summary>
public static class HexBattleGoals
{
    private const int StartPoints = 1;

    /// <summary>More than the whole goal, so that taking the castle wins on the spot.</summary>
    private const int CaptureSurplus = 10;

    /// <summary>Replaces the scene's own conditions. A time limit is a race for points at one a second.</summary>
    public static void Install(WinCondition winCondition, float missionMinutes)
    {
        if (winCondition == WinCondition.None)
            return;

        foreach (
            var old in Scenes.FindAll<BattleCondition>().Concat<Component>(Scenes.FindAll<PointsEmitter>()).ToList()
        )
            old.DestroyNow();

        AddTo(
            SceneObject.Create("WinConditions.HexBattle"),
            winCondition,
            missionMinutes,
            BattleManager.instance.buildings
        );
    }

    public static bool IsAboutCastles(WinCondition winCondition) =>
        winCondition
            is WinCondition.HoldCastleForTime
                or WinCondition.SeizeCastleForTime
                or WinCondition.SeizeCastleOrKillAll;

    /// <summary>Puts the goal's conditions on the root, and its emitters on the castles among the buildings.</summary>
    public static void AddTo(
        SceneObject root,
        WinCondition winCondition,
        float missionMinutes,
        IEnumerable<BuildingPresenterImplementation> buildings
    )
    {
        var points = (int)(missionMinutes * 60f);
        var castles = buildings.Where(building => building.buildingType == BuildType.Castle);
        root.Add(new BattleGoal { winCondition = winCondition });
        if (IsAboutCastles(winCondition))
            root.Add(new GoalsLevelContainer { _goals = [.. castles] });

        switch (winCondition)
        {
            case WinCondition.KillAll:
                AddElimination(root);
                break;
            case WinCondition.KillAllInTime:
                AddClock(root, points, Player.Player2);
                AddElimination(root);
                break;
            case WinCondition.SurviveForTime:
                AddClock(root, points, Player.Player1);
                AddElimination(root);
                break;
            case WinCondition.HoldCastleForTime:
                AddClock(root, points, Player.Player1);

                // Winning a beaten castle back is no victory: the defender must still hold out.
                foreach (var castle in castles)
                    castle
                        .Object.Add<CombatUnitActionEmitter>()
                        .Set(points + CaptureSurplus, ActionStrategy.Capture, unpaid: Player.Player1);
                break;
            case WinCondition.SeizeCastleForTime:
                AddHolding(root, points, castles);
                AddElimination(root, Player.Player2);
                break;
            case WinCondition.SeizeCastleOrKillAll:
                AddHolding(root, points, castles);
                AddElimination(root);
                break;
            default:
                throw new NotImplementedException($"{nameof(winCondition)}={winCondition}");
        }
    }

    private static void AddElimination(SceneObject root, params List<Player> nonLosingPlayers) =>
        root.Add<DefaultBattleCondition>().Set(nonLosingPlayers);

    private static void AddClock(SceneObject root, int points, Player winnerOnTime)
    {
        root.Add<WinByPointsCondition>().Set(points, StartPoints);
        root.Add<PointsAddInTimeEmitter>().Set(winnerOnTime, seconds: 1f, amount: 1);
    }

    private static void AddHolding(SceneObject root, int points, IEnumerable<BuildingPresenterImplementation> castles)
    {
        root.Add<WinByPointsCondition>().Set(points, StartPoints);
        foreach (var castle in castles)
            castle.Object.Add<HoldingCombatUnitEmitter>().Set(pointsToAdd: 1, secondsToAdd: 1f);
    }
}
