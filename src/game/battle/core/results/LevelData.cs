namespace Hexhold.BattleCore;

/// <summary>A hero's level and experience as an end screen shows them.</summary>
public record struct LevelData(
    int level,
    int expValue,
    int expChanges,
    int barExpValue,
    int barExpMax,
    bool isMaxLevel
);
