namespace Hexhold.Storage;

/// <summary>The clocks of the earlier save scheme.</summary>
public sealed class GameData
{
    public int globalTimer;
    public string serverTime = "";
}
