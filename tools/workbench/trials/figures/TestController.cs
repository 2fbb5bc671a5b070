/*
 * Prepares the animator once in OnCreate, initialising it before setting its place, a fixed aim
 * and the projectile's flight time, so that Update only has to trigger attacks.
 */
namespace Hexhold.Workbench;

/// <summary>Makes a figure attack once for each press of Space.</summary>
internal sealed class TestController : Component
{
    public required AtlasAnimator atlasAnimator;

    protected override void OnCreate()
    {
        atlasAnimator.Initialize();
        atlasAnimator.logicalPosition = Position;
        atlasAnimator.SetAttackTarget(Vector3.One);
        atlasAnimator.SetProjectileFlyTime(1);
    }

    protected override void Update()
    {
        if (Input.KeyDown(Key.Space))
            atlasAnimator.PlayAttackOnce();
    }
}
