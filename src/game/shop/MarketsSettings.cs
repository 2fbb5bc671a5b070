namespace Hexhold.Shopping;

/// <summary>The markets that ship with the game.</summary>
public sealed class MarketsSettings
{
    /// <summary>These markets replace the backend's.</summary>
    public bool getLocalData;
    public MarketsGameData markets = new();

    public string GetMarketJson() => Lib.ObjectToJson(markets);
}
