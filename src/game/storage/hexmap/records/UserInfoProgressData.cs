/*
 * Holds the VIP flag and the win rate, a struct copied in by value, so later changes to the
 * caller's own do not reach the record.
 */
namespace Hexhold.Storage;

/// <summary>The player's standing, as saved.</summary>
public sealed class UserInfoProgressData
{
    public bool vip;
    public WinRateProgressData winRate;

    public UserInfoProgressData SetValues(bool vip, WinRateProgressData winRate)
    {
        this.vip = vip;
        this.winRate = winRate;
        return this;
    }

    public UserInfoProgressData Clear() => SetValues(false, default);
}
