namespace Hexhold.BattleCore;

/// <summary>Starts a battle in a scene that was opened on its own during development.</summary>
public sealed class SingleSceneRunner : DefaultBattleRunner
{
    public static bool TryRun(string sceneName)
    {
        if (!BattleManager.instance.IsAlive())
            return false;
        var config = ConfigBuilderUtility.CreateBattleConfigFromDefault();
        BattleManager.instance.Init(
            null,
            new BattleMissionModel(new MissionModelObject(), config, new SingleSceneRunner())
        );
        return true;
    }
}
