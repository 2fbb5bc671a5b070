namespace Hexhold.Workbench;

/// <summary>Plays an effect that is made anew, or one from a battle's pool, to compare the two.</summary>
internal sealed class FXTest : Component
{
    private const float PooledSeconds = 10;

    public required PoolRepository _poolRepository;
    public required Template<ParticleSystem> _fxTemplate;

    public void PlayInstantiatedFX() => _fxTemplate.Instantiate(Position).Play();

    public void PlayFxFromPool() => _poolRepository.destroyBuildingFXPool.PlayEffect(Position, PooledSeconds);
}
