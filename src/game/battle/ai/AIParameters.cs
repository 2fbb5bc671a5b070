namespace Hexhold.BattleAI;

/// <summary>The numbers by which the computer opponent judges roads and times its first attack.</summary>
public sealed class AIParameters
{
    /// <summary>A sending's chance is multiplied by this for each unit of the way.</summary>
    public float DistanceBase = 0.9f;

    /// <summary>A sending's chance is multiplied by this for each foreign building along the way.</summary>
    public float EnemyBuildingsOnPathBase = 0.5f;

    public float MinSuccessRate = 0.06f;
    public float EnemyHeroTriggerRadius = 10f;
    public float BotActivityCycleUpdateSec = 5f;
    public float AddedPercentOfBotPower = 0.15f;
    public float AttackStartSec = 15f;

    public AIParameters AttackingFrom(float seconds)
    {
        var copy = (AIParameters)MemberwiseClone();
        copy.AttackStartSec = seconds;
        return copy;
    }
}
