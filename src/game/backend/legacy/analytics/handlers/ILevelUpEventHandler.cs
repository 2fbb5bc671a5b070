namespace Hexhold.Backend;

/// <summary>Hears of crowns being reset.</summary>
public interface ILevelUpEventHandler
{
    void CrownResetEvent(int totalCrowns, int currentMaxMission, int campaign, int gold);
}
