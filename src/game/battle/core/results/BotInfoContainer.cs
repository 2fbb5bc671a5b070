namespace Hexhold.BattleCore;

/// <summary>The name and face of a computer opponent.</summary>
public sealed class BotInfoContainer
{
    public string name = "";
    public Sprite? avatar;
}
