namespace Hexhold.Animation;

/// <summary>Grows the projectile beside it over its flight.</summary>
public sealed class AAScaledProjectile : Component
{
    internal float _growth;

    private Vector3 _scale;
    private AASpawnedProjectile _projectile = null!;

    protected override void OnCreate()
    {
        _scale = Object.LocalScale;
        _projectile = Require<AASpawnedProjectile>();
    }

    protected override void OnEnable() => Object.LocalScale = _scale;

    protected override void FixedUpdate() =>
        Object.LocalScale =
            _scale * (1 + _growth * _projectile.ProjectileTrajectory.GetNormalizedTime(_projectile.Time));
}
