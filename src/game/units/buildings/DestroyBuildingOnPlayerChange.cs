namespace Hexhold.Units;

/// <summary>Turns a building that dies into a ruin.</summary>
public sealed class DestroyBuildingOnPlayerChange : Component
{
    internal float _fxLifeTimeSeconds = 2;
    private PoolRepository _poolRepository = null!;

    public void Init(
        BuildingModel buildingModel,
        PoolRepository poolRepository,
        CompositeDisposable subscriptions,
        IBattleEventListener battleEventListener
    )
    {
        _poolRepository = poolRepository;
        var factory = Object.Require<BuildingFactory>();

        // The building is refilled at once and may be beaten again before the ruin replaces it next frame.
        buildingModel.isDead.Skip(1).Where(dead => dead).Take(1).Subscribe(_ => Raze()).AddTo(subscriptions);

        void Raze()
        {
            battleEventListener.OnBuildingDestroyedByPlayer(
                buildingModel.buildingType,
                buildingModel.owner.Value.player
            );
            PlayFx();
            factory.ConstructBuilding(BuildType.Ruin);
        }
    }

    public void PlayFx() => _poolRepository.destroyBuildingFXPool.PlayEffect(Position, _fxLifeTimeSeconds);
}
