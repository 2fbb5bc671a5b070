namespace Hexhold.Campaigns;

/// <summary>The description of a mission.</summary>
public sealed class MissionDataBase
{
    public int ID;
    public string name = "";
    public string desc = "";
    public Sprite? spriteInfo;
    public Sprite? spriteBattle;
}
