namespace Hexhold.BattleCore;

/// <summary>How the computer plays an <see cref="AuthoredBattle"/>. What is left out is as in a battle for a hex.</summary>
public sealed class AuthoredComputer
{
    /// <summary>Off, it does nothing until <see cref="BattleManager.DisableAI"/> wakes it.</summary>
    public bool enabled = true;

    /// <summary>The least and the most seconds between two of its decisions.</summary>
    public Vector2? thinkSeconds;

    public float? firstAttackSeconds;

    /// <summary>How many times it may use an ability in the whole battle, its hero included.</summary>
    public int abilityUses;

    public bool attacks = true;
    public bool defends = true;
    public bool counterAttacks = true;
    public bool gathers = true;
    public bool buffs = true;

    internal void ApplyTo(AIBuildingSelector mind)
    {
        mind.disableAI = !enabled;
        if (thinkSeconds is { } seconds)
            (mind.FSM_UPDATE_MS_MIN, mind.FSM_UPDATE_MS_MAX) = (seconds.X * 1000f, seconds.Y * 1000f);
        if (firstAttackSeconds is { } start)
            mind.aiParameters = mind.aiParameters.AttackingFrom(start);
        mind._canAttack = attacks;
        mind._canDefend = defends;
        mind._canCounterAttack = counterAttacks;
        mind._canUseAccumulation = gathers;
        mind._canUseBuffs = buffs;
    }
}
