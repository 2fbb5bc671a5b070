namespace Hexhold.WorldMap;

/// <summary>Who the player is. Only the VIP flag and the win rate are saved.</summary>
public sealed class UserInfo
{
    public int ID;
    public string idFB = "";
    public string idGC = "";
    public string name = "";
    public Sprite? avatar;
    public bool vip;
    public WinRate winRate = new();

    public UserInfo Clone()
    {
        var copy = (UserInfo)MemberwiseClone();
        copy.winRate = new WinRate(winRate.GetProgress());
        return copy;
    }
}
