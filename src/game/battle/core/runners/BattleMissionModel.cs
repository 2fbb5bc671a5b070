/*
 * Carries what a battle scene needs from the code that starts a battle to the scene, and back in
 * again on a mission restart.
 */
namespace Hexhold.BattleCore;

/// <summary>What a battle scene is loaded with.</summary>
public sealed class BattleMissionModel(
    MissionModelObject? mission,
    BattleConfig battleConfig,
    IBattleRunner battleRunner,
    string? cutSceneName = null
)
{
    public MissionModelObject? mission { get; } = mission;
    public BattleConfig battleConfig { get; } = battleConfig;
    public IBattleRunner battleRunner { get; } = battleRunner;
    public string? cutSceneName { get; } = cutSceneName;
    /// <summary>
    /// Asked of the runner, so the two can't disagree.
    /// </summary>
    public BattleType battleType => battleRunner.battleType;
}
