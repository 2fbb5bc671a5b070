namespace Hexhold.BattleInterface;

/// <summary>The defeat panel of the battle's effect window.</summary>
public sealed class PopupBattleLose : Component
{
    internal Label? _loseText;

    /// <summary>The panel reads the same after every mission, so there is nothing to set.</summary>
    public void SetLose(bool isWin, int campaignIndex, int missionIndex) { }
}
