/*
 * Init ties a shot to its attacker and target and subscribes a recurring check of whether the
 * human sees either of them. That check sets the hiders and leaves its verdict in
 * _mustRevealTarget, which OnTargetReached reads on arrival to decide whether to bake a clear area
 * into the fog grid. Init may be called again for another shot: the subscription is made once,
 * paused on disable, resumed by Init and destroyed with the component.
 */
using Visibility = Hexhold.BattleCore.FogOfWarGrid.Visibility;

namespace Hexhold.BattleCore;

/// <summary>Shows a shot only when the human sees one of its ends, and lets its impact reveal the target.</summary>
public sealed class FogOfWarProjectile : Component
{
    public AASpawnedProjectile _projectile = null!;
    public List<FogOfWarObjectHider> _objectHiders = [];
    public FogEraseType _fogEraseType;
    public float _fixedEraseRadius;

    private ICombatUnitPresenter _attacker = null!;
    private ICombatUnitPresenter _target = null!;
    private Template? _cachedSpawnOnEnd;
    private UpdateToken? _update;
    private bool _mustRevealTarget;

    public enum FogEraseType
    {
        DoNotErase = 0,
        UseFixedEraseRadius = 1,
        UseTargetRevealRadius = 2,
    }

    public void Init(ICombatUnitPresenter attacker, ICombatUnitPresenter target)
    {
        (_attacker, _target) = (attacker, target);
        // Has to come before the subscription below, because a null _update is what tells the
        // hiders that this is their first time.
        foreach (var hider in _objectHiders)
            hider.OrNull()?.Init(_update == null);

        // The end template is cached on the first Init only, as UpdateState may since have set
        // SpawnOnEnd to null, and caching that would lose the template.
        if (_update == null)
        {
            _update = BattleManager.updater.ActiveSubscribe(UpdateRank.FogOfWarProjectile, UpdateState);
            _cachedSpawnOnEnd = _projectile.SpawnOnEnd;
        }
        _update.enabled = true;
        _projectile.eventTargetReached.Add(OnTargetReached);
    }

    protected override void OnDisable() => _update?.enabled = false;

    protected override void OnDestroy() => _update?.Destroy();

    private void UpdateState(UpdateToken update)
    {
        var seesAttacker = _attacker.token.visibilityForHuman == Visibility.Visible;
        var seesTarget = _target.token.visibilityForHuman == Visibility.Visible;

        // The enemy's shots into the fog are seen leaving, but do the human no scouting.
        _mustRevealTarget = seesTarget || (seesAttacker && _attacker.controller.isLocalHuman);
        // Rewritten from the cache on each update, so a target that comes into view in mid-flight
        // gets its end effect back. Dimmed ends count as unseen here.
        _projectile.SpawnOnEnd = _mustRevealTarget ? _cachedSpawnOnEnd : null;
        foreach (var hider in _objectHiders)
            hider.OrNull()?.SetImmediately(seesAttacker || seesTarget ? Visibility.Visible : Visibility.Hidden);
    }

    private void OnTargetReached()
    {
        if (!_mustRevealTarget || _fogEraseType == FogEraseType.DoNotErase)
            return;
        var radius =
            _fogEraseType == FogEraseType.UseFixedEraseRadius
                ? _fixedEraseRadius
                : _target.token.fowRevealRadius_READONLY;
        BattleManager.fogOfWarGrid.BakeEllipseArea(_target.token.position, radius);
    }
}
