namespace Hexhold.BattleCore;

/// <summary>What a side starts with when its army says nothing else.</summary>
public sealed class PlayerControllerSettings
{
    public int initFood;
    public int initGold;
}
