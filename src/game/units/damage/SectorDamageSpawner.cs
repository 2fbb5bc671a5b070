/*
 * Strikes the units of a sector while the projectile's object travels to a fixed point. Init
 * stores the shot and arms it, and the Attack routine starts at once if the object is active, or
 * else when it is enabled. Each frame the routine tests the units that the identifier lists at
 * that moment against the sector's angle and reach. Those it strikes go into a list that lasts
 * until the next Init, so a new shot needs a new Init.
 */
namespace Hexhold.Units;

/// <summary>Rides a projectile and hits each unit of a sector once, hardest on the centre line.</summary>
public sealed class SectorDamageSpawner : Component
{
    private readonly List<LiveToken> _damagedTokens = [];
    private CombatUnitIdentifier _identifier = null!;
    private Vector3 _mainTarget;
    private ICombatUnitPresenter _attacker = null!;
    private float _baseDamage;
    private float _angle;
    private float _radius;
    private float _damageCoefficient;
    private bool _isArmed;

    public static float GetAngleToPos(Vector3 targetPos, Vector3 attackerPos) =>
        MathF.Atan2(targetPos.Y - attackerPos.Y, targetPos.X - attackerPos.X) * Maths.Rad2Deg;

    public void Init(
        Vector3 mainTarget,
        ICombatUnitPresenter attacker,
        CombatUnitIdentifier identifier,
        float baseDamage,
        float angle,
        float radius,
        float damageCoefficient
    )
    {
        _mainTarget = mainTarget;
        _attacker = attacker;
        _identifier = identifier;
        _baseDamage = baseDamage;
        _angle = angle;
        _radius = radius;
        _damageCoefficient = damageCoefficient;
        _damagedTokens.Clear();
        _isArmed = true;
        if (IsActiveAndEnabled)
            StartIfArmed();
    }

    // A projectile is launched before its object is activated.
    protected override void OnEnable() => StartIfArmed();

    private void StartIfArmed()
    {
        // Disarming lets one Init start one routine; enabling the object again without a new Init
        // does nothing.
        if (!_isArmed)
            return;
        _isArmed = false;
        StopAllRoutines();
        StartRoutine(Attack());
    }

    private IEnumerator Attack()
    {
        // The bearing is fixed here, but HitIfInSector reads the attacker's position afresh: if
        // the attacker moves, the sector moves along without turning.
        var bearing = GetAngleToPos(_mainTarget, _attacker.logicalPosition);
        while (Position != _mainTarget)
        {
            var targets = _identifier.targets;
            for (var i = 0; i < targets.Count; i++)
                HitIfInSector(targets[i], bearing);
            yield return null;
        }
    }

    private void HitIfInSector(ICombatUnitPresenter target, float bearing)
    {
        if (WasHit(target) || _attacker.model is not { } attacker)
            return;

        var origin = _attacker.logicalPosition;
        var offAxis = MathF.Abs(Maths.DeltaAngle(bearing, GetAngleToPos(target.logicalPosition, origin)));
        // Measured to the body's edge like the search that halts the attacker, or a still target would never be hit.
        var distance = Vector3.Distance(origin, target.logicalPosition) - target.token.radius;
        // With an angle of 60, a unit exactly 30 degrees off the axis is out, whereas one exactly
        // at the distance limit is in.
        if (offAxis >= _angle / 2 || distance > _radius + CombatUnitRegistry.SearchMargin)
            return;

        _damagedTokens.Add(new LiveToken(target));
        // With a base of 100 and an angle of 60, a unit 15 degrees off the axis takes 50 at
        // coefficient 1 and 25 at coefficient 2. The angle check above keeps the base of the power
        // above zero.
        var damage = Maths.RoundToInt(_baseDamage * MathF.Pow(1 - 2 * offAxis / _angle, _damageCoefficient));
        target.model?.TakeHit(attacker, damage, isMeleeHit: false);
    }

    private bool WasHit(ICombatUnitPresenter target)
    {
        foreach (var hit in _damagedTokens)
        {
            if (hit.token == target.token)
                return true;
        }
        return false;
    }
}
