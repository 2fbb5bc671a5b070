/*
 * Reports a hex battle's start and end; the restart and quit flags mark the variants, and a battle
 * that was quit carries a victory flag too.
 */
namespace Hexhold.Backend;

/// <summary>Hears of battles over hexes.</summary>
public interface IHexBattleEventHandler
{
    void HexBattleStartOrRestartEvent(Vector2Int hexPosition, int difficulty, int playerHexes, bool restart);
    void HexBattleCompleteOrQuitEvent(
        Vector2Int hexPosition,
        int difficulty,
        int playerHexes,
        int battleTime,
        HexBattleStats stats,
        bool victory,
        bool quit
    );
}
