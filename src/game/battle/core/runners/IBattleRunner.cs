namespace Hexhold.BattleCore;

/// <summary>Knows which kind of battle is fought. The battle calls it at fixed points of its life.</summary>
public interface IBattleRunner
{
    BattleType battleType { get; }

    void InitBuildings();

    void SetBattleConditions();

    void SetSquadWaveSpawnPoints();

    void OnBattleInitialized();

    void FinalizeBattle(bool isVictory);

    /// <summary>Asks whether to give up, and if so runs <paramref name="beforeExit"/> and ends the battle as a defeat.</summary>
    void TryExitBattle(Action? beforeExit);

    void RestartBattle();

    void OnTeardown();
}
