using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Taking enemy land with the mouse.</summary>
public static class ConquestSteps
{
    private const float LongestBattle = 480;

    /// <summary>Drags the map until a hex lies in the middle of the screen.</summary>
    public static void LookAt(Vector2Int cell)
    {
        const float closeEnough = 250;
        const float longestDrag = 300;
        var middle = Screen.Rect.Center;
        WaitForCamera();
        for (var drags = 0; Vector2.Distance(ScreenPointOf(cell), middle) > closeEnough; drags++)
        {
            Assert.True(drags < 20, $"The map does not pan to {cell}.");
            var grip = Enumerable
                .Range(0, 8)
                .Select(step => middle + new Vector2(90 * step, -40 * step))
                .First(IsBareGround);
            Drag(grip, grip + Vector2.Zero.MoveTowards(middle - ScreenPointOf(cell), longestDrag));
            WaitForCamera();
        }
    }

    /// <summary>Walks the hero onto an enemy hex, and leaves its popup open at the attack button.</summary>
    public static void MarchTo(Vector2Int cell)
    {
        LookAt(cell);
        SelectHex(cell);
        if (!TryWaitUntil(() => IsShown("PopupHexEnemy"), 1))
            Click("HUDHexInfo/Info");
        if (User.CurrentHero!.position != cell)
            Click("PopupHexEnemy/Action");
        WaitUntil(() => User.CurrentHero is { isMoved: false } hero && hero.position == cell, "the hero to arrive");
    }

    /// <summary>Marches to a hex and starts its battle.</summary>
    public static void Attack(Vector2Int cell)
    {
        MarchTo(cell);
        var previous = Battle;
        Click("PopupHexEnemy/Action");
        WaitForBattle(previous);
    }

    /// <summary>Fights for a hex, returns to the map and tells whether it was won.</summary>
    public static bool Fight(Vector2Int cell)
    {
        Attack(cell);
        ArmyBot.Play(LongestBattle);
        LeaveFinishScreen();
        WaitForMap();
        return HexAt(cell).IsBelongToHuman();
    }

    private static bool IsBareGround(Vector2 point) =>
        Pointer.Raycast(point) is null && !Physics.Raycast(MapCamera.ScreenPointToRay(point), out _, 1);
}
