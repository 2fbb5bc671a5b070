/*
 * Bakes an ellipse around its object into the fog grid at each update while its subscription is
 * enabled. Enable and Disable switch it by hand, or _autoEraseOnEnable starts it with the
 * component and stops it after _erasingDuration.
 */
namespace Hexhold.BattleCore;

/// <summary>Clears the fog around its object: while switched on, or for a while after each enabling.</summary>
public sealed class FogOfWarAreaEraser : Component
{
    public bool _autoEraseOnEnable;
    public float _erasingDuration;
    public EllipseArea _ellipseArea = null!;

    /// <summary>
    /// Stays null until Init runs in a battle with fog, so Enable and Disable do nothing without
    /// fog.
    /// </summary>
    private UpdateToken? _update;
    private IncrementalTimer _erasingTimer;

    public void Init()
    {
        // Each Enable starts the duration afresh, but the subscription is made only once.
        _erasingTimer.Reset();
        if (BattleManager.fogOfWarGrid.enabled)
            _update ??= BattleManager.updater.ActiveSubscribe(UpdateRank.FogOfWarAreaEraser, UpdateState);
    }

    public void Enable()
    {
        Init();
        _update?.enabled = true;
    }

    public void Disable() => _update?.enabled = false;

    protected override void OnEnable()
    {
        if (_autoEraseOnEnable)
            Enable();
    }

    protected override void OnDisable() => Disable();

    protected override void OnDestroy() => _update?.Destroy();

    private void UpdateState(UpdateToken update)
    {
        // Baking comes before the time check, so a duration of 0 still clears the fog for one
        // update. Without _autoEraseOnEnable the duration is ignored.
        BattleManager.fogOfWarGrid.BakeEllipseArea(Position.XY, _ellipseArea.Radius);
        if (
            _autoEraseOnEnable
            && (_erasingDuration <= 0f || _erasingTimer.IsTriggered(_erasingDuration, update.deltaTime))
        )
            Disable();
    }
}
