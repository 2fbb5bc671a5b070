/*
 * Follows one buff on a building and flashes the renderer during the buff's last
 * _buffRemainingTime seconds. Init must supply the buff and the building first. LateUpdate then
 * waits, flashes, and ends the effect when the buff expires or the building's model dies.
 */
namespace Hexhold.Units;

/// <summary>Shows a building's buff, blinking ever faster as it runs out.</summary>
public sealed class BuildingBuffVisualizer : BuffVisualizer
{
    internal FlashingRenderer _flashingRenderer = null!;
    internal float _buffRemainingTime = 3;
    internal float _flashInDelay = 0.5f;
    internal float _flashInDuration = 0.2f;
    internal float _flashOutDelay;
    internal float _flashOutDuration = 0.2f;
    internal Template? _disappearFX;
    internal SpawnParams _disappearParams = SpawnParams.FromTemplate();
    private Buff _buff;
    private BuildingPresenterProxy _building = null!;
    private BuildingModel? _model;
    private float _flashCycleDuration;
    private float _nextFlashTime;

    public override void Init(Buff buff, object buffOwner)
    {
        _buff = buff;
        _building = (BuildingPresenterProxy)buffOwner;
        _model = _building.concreteModel;
        _flashCycleDuration = _flashInDelay + _flashInDuration + _flashOutDelay + _flashOutDuration;
        _nextFlashTime = buff.expirationTime - _buffRemainingTime;
    }

    protected override void LateUpdate()
    {
        // Null before Init and again after Disappear, so the effect is removed only once.
        if (_model is null)
            return;

        if (_buff.IsExpired() || _model.isDead.Value)
        {
            Disappear();
        }
        else if (_nextFlashTime <= Time.Now)
        {
            // The share of the final stretch still left scales the whole flash. With the defaults
            // a cycle is 0.9 s; at 1.5 s left the share is 0.5, so this flash takes 0.45 s and the
            // next starts that much later.
            var left = _buff.timeLeft / _buffRemainingTime;
            _nextFlashTime += left * _flashCycleDuration;
            _flashingRenderer.Flash(
                left * _flashInDelay,
                left * _flashInDuration,
                left * _flashOutDelay,
                left * _flashOutDuration
            );
        }
    }

    // A rebuilt building's view goes back to its pool, and must not come out again wearing this.
    protected override void OnDisable() => Object.Destroy();

    private void Disappear()
    {
        if (_disappearFX is not null && _building.token.visibilityForHuman == FogOfWarGrid.Visibility.Visible)
            AASpawnedObject.DoSpawn(null, _disappearFX, _disappearParams, true, Position, Object.Parent);
        _model = null;
        Object.Destroy();
    }
}
