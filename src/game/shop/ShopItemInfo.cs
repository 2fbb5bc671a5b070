namespace Hexhold.Shopping;

/// <summary>The terms of an offer.</summary>
public sealed class ShopItemInfo
{
    public int id;
    public string name = "";
    public string fullDesc = "";
    public string includesDesc = "";

    /// <summary>Whether the offer stands until midnight rather than for <see cref="timerSeconds"/>.</summary>
    public bool isShowUntilNextDay;
    public float timerSeconds;
}
