namespace Hexhold.Bosses;

/// <summary>Puts one boss where it stands. The boss does not come back.</summary>
public sealed class BossTemplateSpawnPoint : SpawnPoint
{
    public SceneObjectPool bossPool = null!;
    public WarriorType warriorsTypeIntoBoss;

    /// <summary>The garrison by which the computer weighs the boss; without one it could not die.</summary>
    public int warriorsIntoBoss = 10;
    public ParametersBlackboard parametersBlackboard = null!;
    public HeroTTX buildingTTX = null!;

    public override void Init(
        PlayerController playerController,
        BattleState battleState,
        DamageManager damageManager,
        PoolRepository poolRepository,
        IBattleEventListener battleEventListener
    )
    {
        var model = new BossModel(playerController.playerModel, buildingTTX);
        model.IncreaseSquadUnits(warriorsTypeIntoBoss, warriorsIntoBoss);
        var factory = new PooledSceneObjectFactory<BossPresenter>(bossPool);
        BossPresenter.Create(
            model,
            playerController,
            Position.XY,
            factory,
            battleState,
            damageManager,
            parametersBlackboard
        );
    }
}
