namespace Hexhold.BattleCore;

/// <summary>Names the goal that the conditions beside it make up, for the interface to tell.</summary>
public sealed class BattleGoal : Component
{
    public WinCondition winCondition { get; init; }

    /// <summary>The text that tells a goal. An enemy with a boss is not beaten before that has fallen, so it is named.</summary>
    public static string Describe(WinCondition goal, string? sceneName)
    {
        var boss = BattleScenes.FieldOf(sceneName)?.lairs.Find(lair => lair.owner == Player.Player2);
        var isBossNamed = goal == WinCondition.KillAll && boss is not null;
        return Texts.Get("Battle.Goal." + (isBossNamed ? boss!.creature.ToString() : goal.ToString()));
    }
}
