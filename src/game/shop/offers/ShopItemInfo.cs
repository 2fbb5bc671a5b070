namespace Hexhold.Shopping;

/// <summary>The terms of an offer.</summary>
public sealed class ShopItemInfo
{
    public int ID;
    public string name = "";
    public string fullDesc = "";

    /// <summary>The lines that list its contents, with semicolons between them.</summary>
    public string includesDesc = "";
    public Sprite? image;
    public Sprite? confirmationScreenImage;

    /// <summary>Shown in the confirmation window in place of a picture.</summary>
    public Template? confirmationScreenImageGO;
    public bool isOneTimeBuy;
    public int price;
    public ShopItemBuyType itemBuyType;
    public bool isOnSale;

    /// <summary>A fraction: 0.25 is a quarter off.</summary>
    public float salePercent;

    /// <summary>Whether the offer stands until midnight rather than for <see cref="timerSeconds"/>.</summary>
    public bool isShowUntilNextDay;
    public int timerSeconds;

    /// <summary>Meant for <see cref="hero"/> while their level lies in <see cref="levelRange"/>.</summary>
    public bool isHeroKit;
    public HeroBase? hero;
    public Vector2Int levelRange;

    /// <summary>After a purchase the panel follows <see cref="endStep"/>.</summary>
    public bool specialChangeStatus;
    public ShopItemEndStep endStep;
    public ShopItem? nextKit;

    public enum ShopItemBuyType
    {
        coins = 0,
        crystals = 1,
        ad = 2,
        dailyFree = 3,
    }

    public enum ShopItemEndStep
    {
        disable = 0,
        nextKit = 1,
    }

    /// <summary>It costs no currency, and can be had once a day.</summary>
    public bool IsFree => itemBuyType is ShopItemBuyType.ad or ShopItemBuyType.dailyFree;
    public string IncludesText => includesDesc.Replace(';', '\n');

    public bool Suits(int heroBaseID, int level) =>
        isHeroKit && hero?.ID == heroBaseID && level >= levelRange.X && level <= levelRange.Y;

    public bool Suits(Hero candidate) => Suits(candidate.heroBase.ID, candidate.level);

    /// <summary>
    /// Seconds until the show of a special offer ends; none or fewer once it has. One that begins later than now was begun
    /// before the clock was set back, and would last for as long as that.
    /// </summary>
    public double SecondsLeft(ShopItemProgress progress)
    {
        if (!progress.isShownEver || progress.startShowDT > ServerTime.now)
            return 0;
        return isShowUntilNextDay
            ? (progress.startShowDT.Date.AddDays(1) - ServerTime.now).TotalSeconds
            : timerSeconds - progress.timeSinceLastShow;
    }
}
